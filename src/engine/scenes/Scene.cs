namespace Engine.Scenes;

/// <summary>A set of objects that live and end together.</summary>
public sealed class Scene(string name, bool isAsleep = false)
{
    /// <summary>While a scene sleeps, nothing on its objects runs, so that they can be built and injected in peace.</summary>
    public bool IsAsleep { get; private set; } = isAsleep;

    /// <summary>The scene's name or address.</summary>
    public string Name { get; } = name;

    /// <summary>The objects at the top, in drawing order.</summary>
    public IReadOnlyList<Transform> Roots => RootList;

    internal List<Transform> RootList { get; } = [];

    /// <summary>Gives an object, with all below it, to this scene. Its components begin to run, unless it is inactive.</summary>
    public SceneObject Add(SceneObject root)
    {
        if (root.Transform.Parent is not null)
        {
            throw new InvalidOperationException($"{root.Name} has a parent, so it is no root.");
        }

        if (!ReferenceEquals(root.Scene, this))
        {
            root.Scene?.RootList.Remove(root.Transform);
            RootList.Add(root.Transform);
            root.Join(this);
            root.RefreshActivity();
            root.TellOrderChange();
        }

        return root;
    }

    /// <summary>Makes an empty object of the map in this scene.</summary>
    public SceneObject Create(string name) => Add(new SceneObject(name));

    /// <summary>The first matching component of the scene. In a scene that sleeps, all are inactive.</summary>
    public T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in RootList)
        {
            if (root.SceneObject.GetInChildren<T>(includeInactive) is { } match)
            {
                return match;
            }
        }

        return null;
    }

    /// <summary>Adds every matching component of the scene to the list.</summary>
    public void FindAll<T>(ICollection<T> found, bool includeInactive = false)
        where T : class
    {
        foreach (var root in RootList)
        {
            root.SceneObject.GetAllInChildren(found, includeInactive);
        }
    }

    /// <summary>Lets the scene's objects run.</summary>
    public void Wake()
    {
        IsAsleep = false;
        foreach (var root in RootList.ToArray())
        {
            root.SceneObject.RefreshActivity();
        }
    }

    /// <summary>Destroys all objects of the scene.</summary>
    public void Clear()
    {
        foreach (var root in RootList.ToArray())
        {
            root.SceneObject.Destroy();
        }
    }
}
