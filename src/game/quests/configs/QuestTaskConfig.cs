using Core.Items;
using Core.Localization;
using Engine.Assets;
using Engine.Drawing;

namespace Game.Quests;

/// <summary>What the player has to do. A new kind of task is a class of these and its <see cref="QuestTaskModel{TConfig, TRecord}"/>.</summary>
public abstract class QuestTaskConfig
{
    [Needed]
    private readonly Picture? _icon;
    private readonly Picture? _tooltipIcon;
    [Needed]
    [LocalizationKey]
    private readonly string _name = "";
    private readonly int _priority;
    private readonly List<IPack> _rewards = [];
    private readonly bool _hidden;
    private readonly bool _showActivation = true;
    private readonly bool _showCompletion = true;

    public Picture? Icon => _icon;

    public Picture? TooltipIcon => _tooltipIcon;

    /// <summary>The localization key of the title.</summary>
    public string Name => _name;

    /// <summary>Of quests of one type, the lowest stands at the top.</summary>
    public int Priority => _priority;

    public IReadOnlyList<IPack> Rewards => _rewards;

    /// <summary>Whether the player isn't told of it.</summary>
    public bool Hidden => _hidden;

    public bool ShowActivation => _showActivation;

    public bool ShowCompletion => _showCompletion;

    /// <summary>The class that watches over the task.</summary>
    public abstract Type ModelType { get; }
}
