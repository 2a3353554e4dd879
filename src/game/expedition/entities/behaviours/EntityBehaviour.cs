/*
 * Guards the life cycle with two flags, so that the On... hooks which subclasses override run only
 * when their step is due. Initialize pairs with release, and start with stop; each pair can be run
 * through again after it has been undone. The pairs are independent: releasing doesn't stop, and
 * starting doesn't check for initialization, so callers keep that order.
 */
namespace Game.Expedition.Entities.Behaviours;

/// <summary>Base of all behaviours: each step of its life happens once, in its turn.</summary>
public abstract class EntityBehaviour : Component, IEntityBehaviour
{
    private bool _initialized;

    public bool Started { get; private set; }

    public IEntity Entity => field ??= SceneObject.Get<Entity>()!;

    public int InstanceId => Entity.InstanceId;

    public virtual bool Active => SceneObject.IsActive;

    public async Flow InitializeAsync(CancellationToken token = default)
    {
        if (!_initialized)
        {
            await OnInitializeAsync(token);
            // Set only after the hook has finished, so one that throws can be tried again.
            _initialized = true;
        }
    }

    public async Flow StartAsync(CancellationToken token = default)
    {
        if (!Started)
        {
            await OnStartAsync(token);
            // A start that throws leaves this false, and StopAsync then skips OnStopAsync; an
            // override has to undo its own half-done work.
            Started = true;
        }
    }

    public Flow ReleaseAsync(CancellationToken token = default)
    {
        var wasInitialized = _initialized;
        // Cleared before the hook runs, so a second call in the meantime does nothing.
        _initialized = false;
        return wasInitialized ? OnReleaseAsync(token) : Flow.Completed;
    }

    public Flow StopAsync(CancellationToken token = default)
    {
        var wasStarted = Started;
        Started = false;
        try
        {
            return wasStarted ? OnStopAsync(token) : Flow.Completed;
        }
        catch (OperationCanceledException cancellation)
        {
            Log.Warning(cancellation.Message);
            return Flow.Completed;
        }
    }

    public virtual bool IsPossibleToSelect(IExpeditionContext context) => false;

    protected virtual Flow OnInitializeAsync(CancellationToken token) => Flow.Completed;

    protected virtual Flow OnReleaseAsync(CancellationToken token) => Flow.Completed;

    protected virtual Flow OnStartAsync(CancellationToken token) => Flow.Completed;

    protected virtual Flow OnStopAsync(CancellationToken token) => Flow.Completed;
}
