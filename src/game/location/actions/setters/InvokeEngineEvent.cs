/*
 * Calls a delegate synchronously within the run, so the next step of a sequence starts only after
 * it returns.
 */
using Engine.Assets;

namespace Game.Location.Actions;

/// <summary>Makes a call.</summary>
public sealed class InvokeEngineEvent : Action
{
    [field: Needed]
    public System.Action? Event { get; init; }

    protected override Flow OnExecute(Living context, CancellationToken token)
    {
        Event?.Invoke();
        return Flow.Completed;
    }
}
