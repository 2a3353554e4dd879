using Engine.Assets;
using Game.Location;

namespace Game.Expedition;

public class ExpeditionAssetsConfig : LocationAssetsConfig
{
    private readonly TextAsset? _content;

    /// <summary>The objects that stand on the map at first, as JSON.</summary>
    public TextAsset? Content => _content;
}
