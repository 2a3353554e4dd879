namespace Engine.Scenes;

/// <summary>
/// A named thing in a scene: a place, a switch and components that make it what it is. A new object belongs to no
/// scene and none of its components runs; that begins when it is given to a scene or to a parent that has one.
/// </summary>
public sealed partial class SceneObject : Living
{
    /// <summary>Makes an object of the map.</summary>
    public SceneObject(string name)
        : this(name, static itself => new Transform(itself))
    {
    }

    private SceneObject(string name, Func<SceneObject, Transform> makePlace)
    {
        Name = name;
        Transform = makePlace(this);
    }

    /// <summary>What it is called, for people and for look-ups.</summary>
    public string Name { get; set; }

    /// <summary>The layer that cameras and point queries filter by.</summary>
    public Layer Layer { get; set; } = Layer.Default;

    /// <summary>Its place.</summary>
    public Transform Transform { get; }

    /// <summary>Its place as a rectangle of the canvas; only elements made by <see cref="ForCanvas"/> have one.</summary>
    public RectTransform Rect =>
        Transform as RectTransform ?? throw new InvalidOperationException($"{Name} is no canvas element.");

    /// <summary>The scene to which it belongs; none while it is only a template or being built.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>Its own switch, whatever its parents'.</summary>
    public bool IsActiveSelf { get; private set; } = true;

    /// <summary>True while it takes part: in a scene, switched on, and all its parents too.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Makes an element of the canvas.</summary>
    public static SceneObject ForCanvas(string name) => new(name, static itself => new RectTransform(itself)) { Layer = Layer.UI };

    /// <summary>Switches the object, and with it all below, on or off.</summary>
    public void SetActive(bool active)
    {
        if (IsActiveSelf != active)
        {
            IsActiveSelf = active;
            LoadedScenes.Current.TellSwitch();
            RefreshActivity();
        }
    }

    /// <summary>Destroys the object with all its components and everything below it, now.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }

        Die();
        Transform.Leave();
        LoadedScenes.Current.TellSwitch();
    }

    /// <inheritdoc/>
    public override string ToString() => Name;

    internal void Join(Scene? scene)
    {
        if (ReferenceEquals(Scene, scene))
        {
            return;
        }

        Scene = scene;
        foreach (var child in Transform.Children)
        {
            child.SceneObject.Join(scene);
        }
    }

    internal void ParentChanged()
    {
        if (Transform.Parent is { } parent)
        {
            Join(parent.SceneObject.Scene);
        }

        RefreshActivity();
        foreach (var component in _components.ToArray())
        {
            component.TellParentChange();
        }

        TellOrderChange();
    }

    internal void TellOrderChange()
    {
        if (Scene is not null)
        {
            LoadedScenes.Current.TellOrderChange();
        }
    }

    internal void RefreshActivity()
    {
        if (IsDestroyed)
        {
            return;
        }

        var active = IsActiveSelf && Scene is { IsAsleep: false } && (Transform.Parent?.SceneObject.IsActive ?? true);
        if (active == IsActive)
        {
            return;
        }

        IsActive = active;
        foreach (var component in _components.ToArray())
        {
            component.Refresh();
        }

        foreach (var child in Transform.Children.ToArray())
        {
            child.SceneObject.RefreshActivity();
        }
    }

    private void Die()
    {
        if (IsDestroyed)
        {
            return;
        }

        foreach (var child in Transform.Children.ToArray())
        {
            child.SceneObject.Die();
        }

        foreach (var component in _components.ToArray())
        {
            component.Die();
        }

        IsActive = false;
        MarkDestroyed();
    }
}
