namespace Game.TamselECS;

/// <summary>What all systems have: a filter, and a token for the work that they leave running.</summary>
public abstract class BaseSystem : ISystem
{
    private readonly CancellationTokenSource _cancellationTokenSource = new();

    protected BaseSystem() => CancellationToken = _cancellationTokenSource.Token;

    protected List<Entity> Buffer { get; } = [];

    protected Filter? Filter { get; private set; }

    protected World World { get; private set; } = null!;

    /// <summary>Cancelled when the system ends.</summary>
    protected CancellationToken CancellationToken { get; }

    public void InitializeFilter(World world)
    {
        Filter = GetFilter(world);
        World = world;
    }

    public virtual void Dispose()
    {
        Filter?.Dispose();
        if (!CancellationToken.IsCancellationRequested)
        {
            _cancellationTokenSource.Cancel();
            _cancellationTokenSource.Dispose();
        }

        GC.SuppressFinalize(this);
    }

    protected abstract Filter? GetFilter(World world);

    protected List<Entity> GetEntities()
    {
        Filter?.GetEntities(Buffer);
        return Buffer;
    }
}

public abstract class InitializeSystem : BaseSystem, IInitializeSystem
{
    public abstract void Initialize(World world);
}

public abstract class UpdateSystem : BaseSystem, IUpdateSystem
{
    public abstract void Execute(World world);
}

public abstract class CleanupSystem : BaseSystem, ICleanupSystem
{
    public abstract void Cleanup(World world);
}

/// <summary>Handles each entity of its filter that has changed since it last ran.</summary>
public abstract class ReactiveSystem : BaseSystem, IReactiveSystem
{
    public void Execute(World world)
    {
        if (Filter!.Dirty)
        {
            Filter.GetDirtyEntities(Buffer);
            Execute(Buffer);
        }
    }

    protected virtual void Execute(IReadOnlyList<Entity> entities)
    {
        for (var i = 0; i < entities.Count; i++)
        {
            // One object that fails must not take its neighbours' turn, nor that of the systems that follow.
            try
            {
                Execute(entities[i]);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    protected virtual void Execute(Entity entity)
    {
    }
}
