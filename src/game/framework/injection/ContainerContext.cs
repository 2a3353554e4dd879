namespace Core.Common;

/// <summary>
/// The container of the present state's scene, for objects that are made outside of any container: pooled views, hints,
/// models made during play.
/// </summary>
public sealed class ContainerContext
{
    private readonly WeakReference<Container?> _removed = new(null);

    public static ContainerContext Instance { get; } = new();

    /// <summary>None between two states.</summary>
    public Container? Container { get; set; }

    public bool IsValid => Container is not null;

    /// <summary>Whether something still holds the last scene's container, and with it the whole scene.</summary>
    public bool IsDirty => _removed.TryGetTarget(out _);

    /// <summary>Gives the object what it asks for and subscribes its handlers, until the scene ends.</summary>
    public void Inject(object target) => Container?.Inject(target);

    /// <summary>The same for every component of the object and of all below it.</summary>
    public void InjectSceneObject(SceneObject target) => Container?.InjectTree(target);

    public void Clear()
    {
        _removed.SetTarget(Container);
        Container = null;
    }
}
