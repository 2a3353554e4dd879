using Engine.Drawing;
using Game.Expedition;
using Game.Tutorial;

namespace Game.Merge.Configs;

public sealed class MergeExpeditionAssetsConfig : ExpeditionAssetsConfig
{
    private readonly bool _lockToTrashItems;
    private readonly Picture? _backgroundSprite;
    private readonly TutorialConfig? _tutorialConfig;

    /// <summary>Whether items of this board can't be thrown away.</summary>
    public bool LockToTrashItems => _lockToTrashItems;

    /// <summary>What lies behind the board.</summary>
    public Picture? BackgroundSprite => _backgroundSprite;

    /// <summary>What the player learns here.</summary>
    public TutorialConfig? TutorialConfig => _tutorialConfig;
}
