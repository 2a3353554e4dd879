namespace Game.Scenario;

public sealed class ScenarioStepSequenceGroupData : ScenarioStepData<ScenarioStepSequenceGroup>
{
    public IReadOnlyList<ScenarioStepData> ScenarioSteps { get; init; } = [];
}

/// <summary>Steps one after the other, as one step.</summary>
public sealed class ScenarioStepSequenceGroup(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ScenarioStepSequenceGroupData>(data, parameters)
{
    private Scenario? _scenario;

    public override void Execute(Action<ScenarioStep>? progress, Action? complete, Action? terminate)
    {
        base.Execute(progress, complete, terminate);
        _scenario = new Scenario(Data.ScenarioSteps, BaseParameters);
        _scenario.Execute(progress, base.Complete, base.Terminate);
    }

    public override void Complete() => _scenario?.Complete();

    public override void Terminate() => _scenario?.Terminate();

    protected override void OnDispose()
    {
        _scenario?.Dispose();
        if (_scenario is { Finished: false })
        {
            _scenario.Terminate();
        }
    }
}
