/*
 * Keeps entities by id and passes each component change on to the filters that subscribed to the
 * component's type. Filters made here are also listed as a whole, because deleting an entity and
 * disposing of the world must reach them whatever types they watch. The constructor makes one more
 * filter for each type marked for cleanup, and Cleanup goes through these to delete their entities
 * or take the component off them.
 */
using System.Reflection;

namespace Game.TamselECS;

/// <summary>Holds the entities and tells the filters of each change.</summary>
public sealed class World : IDisposable
{
    /// <summary>
    /// The search through the assembly runs once, when the first world is made; later worlds reuse
    /// its list.
    /// </summary>
    private static readonly Lazy<List<(Type Type, CleanupMode Mode)>> s_cleanups = new(FindCleanups);

    private readonly Dictionary<int, Entity> _entities = [];
    private readonly List<Filter> _filters = [];
    private readonly Dictionary<Type, List<Filter>> _filtersDependencies = [];
    private readonly List<(Filter Filter, Type Type, CleanupMode Mode)> _cleanupFilters = [];
    private readonly List<Entity> _buffer = [];
    /// <summary>
    /// Stays above the highest id used so far, so the id of a deleted entity isn't handed out again
    /// unless a caller names it. In a new world CreateEntity(7) makes this 8, and CreateEntity(3)
    /// after that leaves it at 8.
    /// </summary>
    private int _availableId;

    public World() =>
        _cleanupFilters.AddRange(s_cleanups.Value.Select(cleanup => (CreateFilter(cleanup.Type), cleanup.Type, cleanup.Mode)));

    public IReadOnlyDictionary<int, Entity> Entities => _entities;

    public Entity CreateEntity() => CreateEntity(_availableId);

    public Entity CreateEntity(int id)
    {
        if (_entities.ContainsKey(id))
        {
            throw new ArgumentException($"Entity with key {id} has been already added", nameof(id));
        }

        var entity = new Entity(id, this);
        _entities.Add(id, entity);
        _availableId = Math.Max(id + 1, _availableId);
        return entity;
    }

    public Entity GetEntity(int id) => _entities[id];

    /// <summary>The entity is gone for every filter. Nobody may change it afterwards.</summary>
    public void DeleteEntity(int id)
    {
        // An unknown id throws here, before any filter has been touched.
        var entity = _entities[id];
        foreach (var filter in _filters)
        {
            filter.RemoveEntity(entity);
        }

        _entities.Remove(id);
    }

    public Filter CreateFilter(Type type)
    {
        var filter = new Filter(this).Include(type);
        _filters.Add(filter);
        return filter;
    }

    public Filter CreateFilter<T>()
        where T : class, IComponent => CreateFilter(typeof(T));

    /// <summary>Ends the frame: takes away what lasts for one frame only.</summary>
    public void Cleanup()
    {
        foreach (var (filter, type, mode) in _cleanupFilters)
        {
            if (filter.GetEntities().Count == 0)
            {
                continue;
            }

            // The loop walks the buffer and not the filter, because deleting an entity or removing
            // its component changes what the filter holds.
            filter.GetEntities(_buffer);
            foreach (var entity in _buffer)
            {
                if (mode == CleanupMode.Entity)
                {
                    DeleteEntity(entity);
                }
                else
                {
                    entity.Remove(type);
                }
            }
        }

        _buffer.Clear();
    }

    public void Dispose()
    {
        // With the entities gone first, a component change that arrives while the filters are
        // disposed finds no entity and is dropped.
        _entities.Clear();
        foreach (var filter in _filters)
        {
            filter.Dispose();
        }

        _filters.Clear();
        _filtersDependencies.Clear();
        _cleanupFilters.Clear();
        _buffer.Clear();
    }

    internal void Subscribe(Filter filter, Type type)
    {
        if (!_filtersDependencies.TryGetValue(type, out var filters))
        {
            _filtersDependencies.Add(type, filters = []);
        }

        // A filter that names the same type twice still hears of each change once.
        if (!filters.Contains(filter))
        {
            filters.Add(filter);
        }
    }

    internal void Unsubscribe(Filter filter, Type type)
    {
        if (_filtersDependencies.TryGetValue(type, out var filters))
        {
            filters.Remove(filter);
        }
    }

    /// <summary>
    /// The entity itself is compared, not just its id, since a deleted entity's id may belong to a
    /// new one by now. Handlers must not subscribe or unsubscribe filters for this type during the
    /// loop, or the enumeration throws.
    /// </summary>
    internal void HandleUpdateComponent(Entity entity, Type type)
    {
        // An entity that was deleted must not find its way back into the filters.
        if (!_filtersDependencies.TryGetValue(type, out var filters) || _entities.GetValueOrDefault(entity.Id) != entity)
        {
            return;
        }

        foreach (var filter in filters)
        {
            filter.HandleEntityUpdateComponent(entity);
        }
    }

    private static List<(Type Type, CleanupMode Mode)> FindCleanups() =>
    [
        .. from type in typeof(World).Assembly.GetTypes()
           let cleanup = type.GetCustomAttribute<CleanupAttribute>()
           where cleanup is not null
           select (type, cleanup.Mode),
    ];
}
