using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Engine.Drawing;

namespace Game.Profile;

/// <summary>What each level takes and gives. The entry of a level leads to the next one.</summary>
public sealed class LevelBalanceConfig : ConfigAsset
{
    [Needed]
    private readonly List<LevelConfig> _levelConfigs = [];

    public IReadOnlyList<LevelConfig> LevelConfigs => _levelConfigs;

    /// <summary>What the player needs for the next level; for one outside the table, as much as for the last.</summary>
    public int GetNextLevelExperience(int level) =>
        _levelConfigs[level >= 1 && level < _levelConfigs.Count ? level : ^1].Experience;
}

public sealed class LevelConfig
{
    [RangeLimit(0)]
    private readonly int _experience;
    private readonly List<ConsumablePack> _consumablePacks = [];
    private readonly List<PermanentReward> _permanentRewards = [];

    public int Experience => _experience;

    public IReadOnlyList<ConsumablePack> ConsumablePacks => _consumablePacks;

    /// <summary>What the level opens for good. They are only shown; whoever owns them asks for the level.</summary>
    public IReadOnlyList<PermanentReward> PermanentRewards => _permanentRewards;
}

public sealed class PermanentReward
{
    private readonly Picture? _icon;
    private readonly string _name = "";

    public Picture? Icon => _icon;

    public string Name => _name;
}
