using Engine.Assets;

namespace Core.GDPR;

public sealed class GDPRConfig : ConfigAsset
{
    private readonly string _legalUrl = "";

    /// <summary>The page with the terms of service. Without one the player is not offered to read it.</summary>
    public string LegalUrl => _legalUrl;
}
