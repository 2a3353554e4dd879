/*
 * Runs a list of steps as a nested Scenario that counts as one step of the outer scenario. The
 * inner one gets the outer parameters and progress, and its end is reported through the base
 * Complete or Terminate.
 */
namespace Game.Scenario;

public sealed class ScenarioStepSequenceGroupData : ScenarioStepData<ScenarioStepSequenceGroup>
{
    public IReadOnlyList<ScenarioStepData> ScenarioSteps { get; init; } = [];

    /// <summary>
    /// All is true for an empty list, so a group without steps counts as ending by itself.
    /// </summary>
    public override bool EndsByItself => ScenarioSteps.All(step => step.EndsByItself);
}

/// <summary>Steps one after the other, as one step.</summary>
public sealed class ScenarioStepSequenceGroup(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ScenarioStepSequenceGroupData>(data, parameters)
{
    private Scenario? _scenario;

    public override void Complete() => _scenario?.Complete();

    public override void Terminate() => _scenario?.Terminate();

    protected override void OnExecute()
    {
        _scenario = new Scenario(Data.ScenarioSteps, BaseParameters);
        // The base methods are passed because the overrides here would only call back into the
        // inner scenario.
        _scenario.Execute(Progress, base.Complete, base.Terminate);
    }

    protected override void OnDispose()
    {
        _scenario?.Dispose();
        if (_scenario is { Finished: false })
        {
            _scenario.Terminate();
        }
    }
}
