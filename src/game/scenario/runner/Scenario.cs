using Core.Common;

namespace Game.Scenario;

/// <summary>
/// Runs steps one after the other. When a step fails, the scenario ends there. It runs once. However it ends, all that its
/// steps have put into its <see cref="ScenarioHoldings"/> is given back; scenarios within others share theirs.
/// </summary>
public sealed class Scenario
{
    private readonly Queue<ScenarioStepData> _steps;
    private readonly IReadOnlyList<object> _parameters;
    private readonly ScenarioHoldings? _ownHoldings;
    private Action<ScenarioStep>? _progress;
    private Action? _complete;
    private Action? _terminate;
    private ScenarioStep? _step;

    public Scenario(IReadOnlyList<ScenarioStepData> steps, IReadOnlyList<object>? parameters = null)
    {
        _steps = new(steps);
        _parameters = parameters ?? [];
        if (!_parameters.OfType<ScenarioHoldings>().Any())
        {
            _ownHoldings = new ScenarioHoldings();
            _parameters = [.. _parameters, _ownHoldings];
        }
    }

    public Scenario(ScenarioData data, IReadOnlyList<object>? parameters = null)
        : this(data.ScenarioSteps, parameters)
    {
    }

    public bool Finished { get; private set; }

    /// <summary>How many steps aren't over, the running one included.</summary>
    public int StepsLeft => _steps.Count + (_step is null ? 0 : 1);

    /// <summary>Makes the step that the data describes, with all that it wants of the present scene.</summary>
    public static ScenarioStep Instantiate(ScenarioStepData data, IReadOnlyList<object> parameters) =>
        (ScenarioStep)ContainerContext.Instance.Container!.Create(data.GetScenarioStepType(), data, parameters);

    /// <param name="progress">Told of each step that begins.</param>
    /// <param name="complete">Told when all steps are done.</param>
    /// <param name="terminate">Told when a step fails.</param>
    public void Execute(Action<ScenarioStep>? progress, Action? complete, Action? terminate)
    {
        Finished = false;
        (_progress, _complete, _terminate) = (progress, complete, terminate);
        Next();
    }

    /// <summary>Ends the running step as done, and leaves the others out.</summary>
    public void Complete()
    {
        _steps.Clear();
        _step?.Complete();
        Finish(_complete);
    }

    public void Terminate()
    {
        _steps.Clear();
        _step?.Terminate();
        Finish(_terminate);
    }

    /// <summary>Ends the running step as done; the next one begins.</summary>
    public void CompleteStep() => _step?.Complete();

    public void TerminateStep() => _step?.Terminate();

    /// <summary>The scenario goes on, but nobody hears of its end.</summary>
    public void Dispose() => (_complete, _terminate) = (null, null);

    private void Next()
    {
        if (!_steps.TryDequeue(out var data))
        {
            Complete();
            return;
        }

        try
        {
            _step = Instantiate(data, _parameters);
            _step.Execute(
                _progress,
                () =>
                {
                    _step = null;
                    Next();
                },
                () =>
                {
                    _step = null;
                    Terminate();
                });
        }
        catch
        {
            // What the step has taken must not stay taken, and whoever waits for the scenario must not wait for ever.
            Terminate();
            throw;
        }
    }

    private void Finish(Action? callback)
    {
        Finished = true;
        (_complete, _terminate) = (null, null);
        _ownHoldings?.GiveBack();
        callback?.Invoke();
    }
}
