/*
 * Runs a scenario from separate data as one step. The end can come from either side: the inner
 * scenario calls back Complete or Terminate here, while a call from outside first ends the inner
 * one if it is unfinished. Before execution there is no inner scenario, and the step simply ends.
 */
using Engine.Assets;

namespace Game.Scenario.ScenarioSteps;

public sealed class RunSubScenarioScenarioStepData : ScenarioStepData<RunSubScenarioScenarioStep>
{
    [field: Needed]
    public ScenarioData ScenarioData { get; init; } = null!;
}

/// <summary>Runs a scenario that has an asset of its own. It doesn't know what this one was given.</summary>
public sealed class RunSubScenarioScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<RunSubScenarioScenarioStepData>(data, parameters)
{
    private Scenario? _scenario;

    public override void Complete()
    {
        if (_scenario is { Finished: false })
        {
            _scenario.Complete();
        }

        base.Complete();
    }

    public override void Terminate()
    {
        if (_scenario is { Finished: false })
        {
            _scenario.Terminate();
        }

        base.Terminate();
    }

    protected override void OnExecute()
    {
        // Only the holdings are handed on, not the other parameters, and they must be among those
        // of this step.
        _scenario = new Scenario(Data.ScenarioData, [GetParameter<ScenarioHoldings>()!]);
        _scenario.Execute(Progress, Complete, Terminate);
    }
}
