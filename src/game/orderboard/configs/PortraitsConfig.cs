using Engine.Assets;
using Engine.Drawing;

namespace Game.OrderBoard.Configs;

/// <summary>The faces of those who order.</summary>
public sealed class PortraitsConfig : ConfigAsset
{
    [Needed]
    private readonly List<Picture> _portraits = [];

    public IReadOnlyList<Picture> Portraits => _portraits;
}
