using Engine.Assets;
using Game.Location;
using Game.Quests;
using Game.Requirements;
using Game.Scenario;

namespace Game.Tutorial.Scripts;

public sealed class QuestScenarioTutorialConfig : TutorialScriptConfig
{
    /// <summary>The scenario begins when all of these hold.</summary>
    public IReadOnlyList<IRequirement> StartRequirements { get; init; } = [];

    /// <summary>The lesson is passed when all of these hold, however far the scenario is.</summary>
    public IReadOnlyList<IRequirement> FinishRequirements { get; init; } = [];

    [field: Needed]
    public ScenarioData ScenarioData { get; init; } = null!;

    public override Type ScriptType => typeof(QuestScenarioTutorialScript);
}

/// <summary>Plays a scenario between two moments of a quest, again in each visit until the second one has come.</summary>
public sealed class QuestScenarioTutorialScript : TutorialScript<QuestScenarioTutorialConfig>
{
    private readonly FlowSource _completion = new();

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private ScenarioManager ScenarioManager { get; set; } = null!;

    private bool IsOver => RequirementChecker.Check(Config.FinishRequirements);

    /// <summary>What has begun in an earlier visit may have come to its end since.</summary>
    protected override void OnTrigger()
    {
        if (TutorialProfile.ScriptsRecord.Find(Descriptor.Reference) is not null && IsOver)
        {
            Complete();
        }
    }

    protected override bool CanRun() => RequirementChecker.Check(Config.StartRequirements);

    protected override IEnumerable<TutorialStepData> GetSteps() => [(Step1, "Step1")];

    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(LocationEvent.ENTERED)]
    private void OnTriggerEvent()
    {
        Trigger();
        if (IsRunning && IsOver)
        {
            _completion.TrySetResult();
        }
    }

    private Flow Step1()
    {
        ScenarioManager.Execute(
            new Scenario.Scenario(Config.ScenarioData, []), progress: null, complete: null, terminate: () => _completion.TrySetCanceled());

        // The end may have come while the lesson waited for its turn.
        if (IsOver)
        {
            _completion.TrySetResult();
        }

        return _completion.Flow.AttachToken(EndToken);
    }
}
