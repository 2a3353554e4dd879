using Core.Common.Collections;
using Core.Items;
using Core.Localization;
using Engine.Assets;
using Engine.Drawing;

namespace Game.DailyTasks.Config;

/// <summary>A task that can stand on a day's list.</summary>
public sealed class DailyTaskConfig
{
    private readonly DailyTaskType _dailyTaskType;
    private readonly bool _expeditionTask;
    [RangeLimit(1)]
    private readonly RangeInt _amountRange = new(1, 1);
    [RangeLimit(0)]
    private readonly int _step;
    [Needed]
    private readonly ConsumablePack _reward = null!;
    [Needed]
    private readonly Picture _icon = null!;
    [Needed, LocalizationKey]
    private readonly string _description = "";

    public DailyTaskType DailyTaskType => _dailyTaskType;

    /// <summary>Whether it counts on islands only.</summary>
    public bool ExpeditionTask => _expeditionTask;

    /// <summary>Between which amounts chance decides.</summary>
    public RangeInt AmountRange => _amountRange;

    /// <summary>From one possible amount to the next; 0 allows any.</summary>
    public int Step => _step;

    public ConsumablePack Reward => _reward;

    public Picture Icon => _icon;

    /// <summary>The key of what it asks for. {0} is the amount.</summary>
    public string Description => _description;
}

/// <summary>What a completed day of the streak brings.</summary>
public sealed class DailyTaskStreakRewardConfig
{
    [Needed]
    private readonly List<ConsumablePack> _rewards = [];

    public IReadOnlyList<ConsumablePack> Rewards => _rewards;
}
