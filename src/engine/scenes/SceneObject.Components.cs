namespace Engine.Scenes;

public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];

    /// <summary>All components, in the order in which they were added.</summary>
    public IReadOnlyList<Component> Components => _components;

    /// <summary>Adds a new component.</summary>
    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>Adds a component that was made elsewhere and belongs to no object yet.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (component.SceneObject is not null)
        {
            throw new InvalidOperationException($"{component.GetType().Name} is already on {component.SceneObject.Name}.");
        }

        component.SceneObject = this;
        _components.Add(component);
        component.Refresh();
        return component;
    }

    /// <summary>The first component that is a <typeparamref name="T"/>, class or interface; none when there is none.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
            {
                return match;
            }
        }

        return null;
    }

    /// <summary>The component, added when it is missing.</summary>
    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Adds every matching component of this object to the list.</summary>
    public void GetAll<T>(ICollection<T> found)
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
            {
                found.Add(match);
            }
        }
    }

    /// <summary>The nearest match on this object or one above it.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (var place = Transform; place is not null; place = place.Parent)
        {
            if (place.SceneObject.Get<T>() is { } match)
            {
                return match;
            }
        }

        return null;
    }

    /// <summary>The first match on this object or below it, from the top of the tree down.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (includeInactive || IsActive)
        {
            if (Get<T>() is { } match)
            {
                return match;
            }

            foreach (var child in Transform.Children)
            {
                if (child.SceneObject.GetInChildren<T>(includeInactive) is { } below)
                {
                    return below;
                }
            }
        }

        return null;
    }

    /// <summary>Adds every match on this object and below it to the list, from the top of the tree down.</summary>
    public void GetAllInChildren<T>(ICollection<T> found, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !IsActive)
        {
            return;
        }

        GetAll(found);
        foreach (var child in Transform.Children)
        {
            child.SceneObject.GetAllInChildren(found, includeInactive);
        }
    }

    /// <summary>
    /// Runs the created hook of every component on this object and below it that has not had it yet, also while the
    /// object is inactive. The container calls it before it injects.
    /// </summary>
    public void EnsureCreated()
    {
        for (var i = 0; i < _components.Count; i++)
        {
            _components[i].Create();
        }

        for (var i = 0; i < Transform.Children.Count; i++)
        {
            Transform.Children[i].SceneObject.EnsureCreated();
        }
    }

    internal void Remove(Component component)
    {
        if (_components.Remove(component))
        {
            component.Die();
        }
    }
}
