using Core.Admin.Cheat;

namespace Game.Scenario;

/// <summary>Runs scenarios, one at a time: a new one ends the one before.</summary>
public sealed class ScenarioManager : ICheatProvider, IEventListener, IDisposable
{
    private Scenario? _scenario;
    private bool _disposed;

    public bool IsRunning => _scenario is not null;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    public IEnumerable<CheatList> Cheats =>
    [
        new("Scenario", new CheatItem.GroupH(
            new CheatItem.Text("Active Scenario:"),
            new CheatItem.Button("Complete", () => Complete()),
            new CheatItem.Button("Terminate", Terminate))),
    ];

    public bool IsExecuting(Scenario scenario) => ReferenceEquals(_scenario, scenario);

    public void Execute(Scenario scenario, Action<ScenarioStep>? progress, Action? complete, Action? terminate)
    {
        _scenario?.Terminate();
        _scenario = scenario;
        scenario.Execute(progress, () => End(complete), () => End(terminate));

        // Whoever is told of the end finds the manager free for the next scenario.
        void End(Action? callback)
        {
            if (ReferenceEquals(_scenario, scenario))
            {
                _scenario = null;
            }

            callback?.Invoke();
        }
    }

    /// <summary>Ends the running step as done. True when no scenario is left.</summary>
    public bool Complete()
    {
        _scenario?.CompleteStep();
        return _scenario is null;
    }

    /// <summary>Ends the scenario as if all that it waits for had been done. Steps that take their time to end go on.</summary>
    public void Skip()
    {
        if (_scenario is { } scenario)
        {
            for (var steps = scenario.StepsLeft; steps > 0 && IsExecuting(scenario); steps--)
            {
                scenario.CompleteStep();
            }
        }
    }

    public void Terminate() => _scenario?.TerminateStep();

    /// <summary>A scenario ends with its scene, and gives back all that it has locked.</summary>
    public void Dispose()
    {
        _disposed = true;
        _scenario?.Terminate();
    }
}
