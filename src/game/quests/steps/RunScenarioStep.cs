/*
 * Runs a list of scenario steps as a single quest step. The configs differ only in where the list
 * comes from, and the model reads it through Steps without knowing which one it has. It starts the
 * scenario and turns its callbacks into a Flow that the quest can wait for.
 */
using Engine.Assets;
using Game.Location;
using Game.Quests;
using Game.Scenario;
using Game.Tutorial;

namespace Game.Expedition.Quests;

/// <summary>A step that is a scenario.</summary>
public abstract class ScenarioStepConfig : QuestStepConfig
{
    /// <summary>
    /// Inherited by both configs, so another source of steps needs only its own Steps.
    /// </summary>
    public override Type ModelType => typeof(RunScenarioStepModel);

    public abstract IReadOnlyList<ScenarioStepData> Steps { get; }
}

/// <summary>The scenario has an asset of its own.</summary>
public sealed class RunScenarioStepConfig : ScenarioStepConfig
{
    [Needed]
    private readonly ScenarioData _scenarioData = null!;

    public ScenarioData ScenarioData => _scenarioData;

    public override IReadOnlyList<ScenarioStepData> Steps => _scenarioData.ScenarioSteps;
}

/// <summary>The scenario stands in the quest.</summary>
public sealed class RunScenarioDataStepConfig : ScenarioStepConfig
{
    private readonly List<ScenarioStepData> _scenarioSteps = [];

    public IReadOnlyList<ScenarioStepData> ScenarioSteps => _scenarioSteps;

    public override IReadOnlyList<ScenarioStepData> Steps => _scenarioSteps;
}

public sealed class RunScenarioStepModel(ScenarioStepConfig config, QuestStepRecord record)
    : QuestStepModel<ScenarioStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private ScenarioManager ScenarioManager { get; set; } = null!;

    [Inject]
    private ILocationContext Context { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    public override Flow Execute(CancellationToken cancellation)
    {
        // Completed by the scenario's end callback or cancelled by its cancel callback, whichever
        // comes first.
        var end = new FlowSource();
        ScenarioManager.Execute(
            new Scenario.Scenario(Config.Steps, [Config]), step => TutorialTracker.Track(step.ID), () => end.TrySetResult(), () => end.TrySetCanceled());
        // The wait is also tied to the location's token, so its source must exist by the time the
        // step runs.
        return end.Flow.AttachToken(Context.CancellationTokenSource!.Token);
    }
}
