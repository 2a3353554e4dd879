/*
 * Runs several steps at once as a single scenario step. OnExecute starts the children in order,
 * and their callbacks remove them from the shared list and decide whether the group ends.
 * Whichever way it ends, EndChildren first marks the group as over, so callbacks from children
 * ended there are ignored.
 */
namespace Game.Scenario;

public enum ScenarioParallelStepFinishType
{
    AtLeastOne = 0,
    WhenAll = 1,
}

public sealed class ScenarioStepParallelGroupData : ScenarioStepData<ScenarioStepParallelGroup>
{
    public ScenarioParallelStepFinishType FinishType { get; init; }

    public IReadOnlyList<ScenarioStepData> ScenarioSteps { get; init; } = [];

    /// <summary>
    /// With one child that ends by itself and one that doesn't, AtLeastOne gives true and WhenAll
    /// false. An empty group gives false either way; All alone would give true for it.
    /// </summary>
    public override bool EndsByItself => FinishType == ScenarioParallelStepFinishType.AtLeastOne
        ? ScenarioSteps.Any(step => step.EndsByItself)
        : ScenarioSteps.Count > 0 && ScenarioSteps.All(step => step.EndsByItself);
}

/// <summary>
/// Steps side by side, as one step. It is done when one of them is, or all; those that still run then count as done too.
/// One that fails ends them all.
/// </summary>
public sealed class ScenarioStepParallelGroup(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ScenarioStepParallelGroupData>(data, parameters)
{
    private readonly List<ScenarioStep> _steps = [];
    private bool _disposed;
    /// <summary>
    /// Without this, a first child that completes at once would empty the list and end a WhenAll
    /// group before the second has started.
    /// </summary>
    private bool _allStarted;

    public override void Complete()
    {
        // Children end before the base call, because that call lets the scenario begin its next
        // step.
        EndChildren(static step => step.Complete());
        base.Complete();
    }

    public override void Terminate()
    {
        EndChildren(static step => step.Terminate());
        base.Terminate();
    }

    protected override void OnExecute()
    {
        foreach (var data in Data.ScenarioSteps)
        {
            // A child may end the group from within its own Execute; the remaining ones are then
            // never made.
            if (_disposed)
            {
                return;
            }

            var step = Scenario.Instantiate(data, BaseParameters);
            _steps.Add(step);
            step.Execute(Progress, () => OnChildComplete(step), () => OnChildTerminate(step));
        }

        _allStarted = true;
        // Catches children that all completed during the loop, when OnChildComplete still held
        // back.
        if (Data is { FinishType: ScenarioParallelStepFinishType.WhenAll, ScenarioSteps.Count: > 0 } && _steps.Count == 0)
        {
            Complete();
        }
    }

    /// <summary>
    /// Matters for a plain Dispose, which bypasses the overrides above; after them the list is
    /// already empty.
    /// </summary>
    protected override void OnDispose() => EndChildren(static step => step.Dispose());

    private void OnChildComplete(ScenarioStep step)
    {
        if (!_disposed)
        {
            // The child is still inside its own End and not yet disposed, so it must leave the
            // list or EndChildren would end it again.
            _steps.Remove(step);
            if (Data.FinishType != ScenarioParallelStepFinishType.WhenAll || (_allStarted && _steps.Count == 0))
            {
                Complete();
            }
        }
    }

    private void OnChildTerminate(ScenarioStep step)
    {
        if (!_disposed)
        {
            _steps.Remove(step);
            Terminate();
        }
    }

    private void EndChildren(Action<ScenarioStep> end)
    {
        _disposed = true;
        // Copied and cleared first, so that a nested call finds nothing left to end.
        var steps = _steps.ToArray();
        _steps.Clear();
        foreach (var step in steps)
        {
            end(step);
        }
    }
}
