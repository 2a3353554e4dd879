using Core.Common.Addressable;
using Engine.Assets;
using Game.Scenario;

namespace Game.Quests;

public enum QuestType
{
    MainQuest = 0,
    SideQuest = 1,
}

/// <summary>
/// One task, and what happens around it: initiation and activation steps when the quest begins, completion and
/// conclusion steps when the task is done.
/// </summary>
public sealed class QuestConfig : AddressableConfigAsset<QuestReference>, IScenarioContainer
{
    private readonly QuestType _type;
    [Needed]
    private readonly QuestTaskConfig _task = null!;
    private readonly List<QuestStepConfig> _initiationSteps = [];
    private readonly List<QuestStepConfig> _activationSteps = [];
    private readonly List<QuestStepConfig> _completionSteps = [];
    private readonly List<QuestStepConfig> _conclusionSteps = [];

    public QuestType Type => _type;

    public QuestTaskConfig Task => _task;

    public IReadOnlyList<QuestStepConfig> InitiationSteps => _initiationSteps;

    public IReadOnlyList<QuestStepConfig> ActivationSteps => _activationSteps;

    public IReadOnlyList<QuestStepConfig> CompletionSteps => _completionSteps;

    public IReadOnlyList<QuestStepConfig> ConclusionSteps => _conclusionSteps;

    /// <summary>Those of its whole life, in their order.</summary>
    public IEnumerable<QuestStepConfig> Steps => [.. _initiationSteps, .. _activationSteps, .. _completionSteps, .. _conclusionSteps];

    public override string ToString() => $"[QuestConfig '{AssetName}']";
}
