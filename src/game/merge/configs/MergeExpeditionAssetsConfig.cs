using Engine.Drawing;
using Game.Expedition;

namespace Game.Merge.Configs;

public sealed class MergeExpeditionAssetsConfig : ExpeditionAssetsConfig
{
    private readonly bool _lockToTrashItems;
    private readonly Picture? _backgroundSprite;

    /// <summary>Whether items of this board can't be thrown away.</summary>
    public bool LockToTrashItems => _lockToTrashItems;

    /// <summary>What lies behind the board.</summary>
    public Picture? BackgroundSprite => _backgroundSprite;
}
