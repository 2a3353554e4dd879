namespace Game.TamselECS;

/// <summary>
/// Keeps the entities that have all of some components and none of others, and remembers which of them have changed.
/// It looks through the world once, when it is first read; from then on changes come to it.
/// </summary>
public sealed class Filter(World world) : IDisposable
{
    private readonly HashSet<Type> _includes = [];
    private readonly HashSet<Type> _excludes = [];
    private readonly HashSet<Entity> _entities = [];
    private readonly HashSet<Entity> _dirtyEntities = [];
    private bool _initialized;

    /// <summary>Whether a matching entity has changed since the changes were last taken.</summary>
    public bool Dirty => _dirtyEntities.Count > 0;

    public Filter Include(Type type)
    {
        _includes.Add(type);
        world.Subscribe(this, type);
        return this;
    }

    public Filter Include<T>()
        where T : class, IComponent => Include(typeof(T));

    public Filter Exclude<T>()
        where T : class, IComponent
    {
        _excludes.Add(typeof(T));
        world.Subscribe(this, typeof(T));
        return this;
    }

    public IReadOnlyCollection<Entity> GetEntities()
    {
        if (!_initialized)
        {
            _initialized = true;
            _entities.Clear();
            _entities.UnionWith(world.Entities.Values.Where(Validate));
        }

        return _entities;
    }

    public void GetEntities(List<Entity> list)
    {
        GetEntities();
        list.Clear();
        list.AddRange(_entities);
    }

    /// <summary>Hands over the changed entities; from then on they count as unchanged.</summary>
    public void GetDirtyEntities(List<Entity> list)
    {
        list.Clear();
        list.AddRange(_dirtyEntities);
        _dirtyEntities.Clear();
    }

    public void Reset() => _dirtyEntities.Clear();

    public bool Validate(Entity entity)
    {
        foreach (var type in _includes)
        {
            if (!entity.Has(type))
            {
                return false;
            }
        }

        foreach (var type in _excludes)
        {
            if (entity.Has(type))
            {
                return false;
            }
        }

        return true;
    }

    public void Dispose()
    {
        foreach (var type in _includes.Union(_excludes))
        {
            world.Unsubscribe(this, type);
        }

        _includes.Clear();
        _excludes.Clear();
        _entities.Clear();
        _dirtyEntities.Clear();
        _initialized = false;
    }

    internal void HandleEntityUpdateComponent(Entity entity)
    {
        if (Validate(entity))
        {
            _entities.Add(entity);
            _dirtyEntities.Add(entity);
        }
        else
        {
            RemoveEntity(entity);
        }
    }

    internal void RemoveEntity(Entity entity)
    {
        _entities.Remove(entity);
        _dirtyEntities.Remove(entity);
    }
}
