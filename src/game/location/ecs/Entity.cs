using System.Diagnostics.CodeAnalysis;

namespace Game.TamselECS;

/// <summary>Something of the world with its components. Each change is told to the filters at once.</summary>
public sealed class Entity
{
    private readonly Dictionary<Type, IComponent> _components = [];
    private readonly WeakReference<World> _world;

    internal Entity(int id, World world)
    {
        Id = id;
        _world = new WeakReference<World>(world);
    }

    public int Id { get; }

    public static implicit operator int(Entity entity) => entity.Id;

    /// <summary>Puts a component under its type, in the place of the one that was there. That counts as a change too.</summary>
    public IComponent Add(Type type, IComponent component)
    {
        _components[type] = component;
        Tell(type);
        return component;
    }

    public T Add<T>(T component)
        where T : class, IComponent => (T)Add(typeof(T), component);

    public T Add<T>()
        where T : class, IComponent, new() => Add(new T());

    public void Remove(Type type)
    {
        if (_components.Remove(type))
        {
            Tell(type);
        }
    }

    public void Remove<T>()
        where T : class, IComponent => Remove(typeof(T));

    public bool Has(Type type) => _components.ContainsKey(type);

    public bool Has<T>()
        where T : class, IComponent => Has(typeof(T));

    public T Get<T>()
        where T : class, IComponent => (T)_components[typeof(T)];

    public bool TryGet<T>([NotNullWhen(true)] out T? component)
        where T : class, IComponent
    {
        component = (T?)_components.GetValueOrDefault(typeof(T));
        return component is not null;
    }

    /// <summary>The first component that is a T, also by base class or interface.</summary>
    public T? GetAny<T>()
        where T : class
    {
        foreach (var component in _components.Values)
        {
            if (component is T wanted)
            {
                return wanted;
            }
        }

        return null;
    }

    public bool HasAny<T>()
        where T : class => GetAny<T>() is not null;

    /// <summary>What the entity consists of, for a reader of the log.</summary>
    public string DumpEntities() => string.Join('|', _components.Values.Select(component => component.GetType().Name));

    public override string ToString() => $"{Id}: {DumpEntities()}";

    private void Tell(Type type)
    {
        if (_world.TryGetTarget(out var world))
        {
            world.HandleUpdateComponent(this, type);
        }
    }
}
