using Engine.Injection;
using Engine.Loop;

namespace Engine.Scenes;

/// <summary>The loaded scenes, and the calls that their components get in every frame.</summary>
public sealed class LoadedScenes
{
    private readonly Queue<Component> _starting = [];
    private readonly CallList<IUpdate> _updates = new();
    private readonly CallList<ILateUpdate> _lateUpdates = new();
    private readonly CallList<IBeforeDraw> _beforeDraws = new();

    /// <summary>The scenes of the running game.</summary>
    public static LoadedScenes Current => GameLoop.Current.Scenes;

    /// <summary>The scene that new objects join; replaced as a whole.</summary>
    public Scene Active { get; private set; } = new("Start");

    /// <summary>The services of the active scene, if it has any.</summary>
    public Container? Container { get; private set; }

    /// <summary>What outlives every change of scene.</summary>
    public Scene Persistent { get; } = new("Persistent");

    /// <summary>Another number whenever objects or components came, left, changed places or were switched on or off.</summary>
    public int Version { get; private set; }

    /// <summary>Raised when objects came, left or changed places, so that drawing orders must be worked out again.</summary>
    public event Action? OrderChanged;

    /// <summary>Destroys the active scene's objects and puts another scene in its place.</summary>
    public void Replace(Scene scene, Container? container = null)
    {
        var old = Active;
        (Active, Container) = (scene, container);
        old.Clear();
    }

    /// <summary>Destroys everything, so that nothing goes on listening when the game has ended.</summary>
    public void End()
    {
        Active.Clear();
        Persistent.Clear();
    }

    /// <summary>Every matching component of the loaded scenes, the persistent one first.</summary>
    public List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        Persistent.FindAll(found, includeInactive);
        Active.FindAll(found, includeInactive);
        return found;
    }

    /// <summary>The first matching component of the loaded scenes, the persistent one first.</summary>
    public T? Find<T>(bool includeInactive = false)
        where T : class => Persistent.Find<T>(includeInactive) ?? Active.Find<T>(includeInactive);

    internal bool IsLoaded(Scene scene) => ReferenceEquals(scene, Active) || ReferenceEquals(scene, Persistent);

    internal void Enter(Component component)
    {
        Version++;
        if (!component.IsStarted)
        {
            _starting.Enqueue(component);
        }

        if (component is IUpdate update)
        {
            _updates.Add(update);
        }

        if (component is ILateUpdate lateUpdate)
        {
            _lateUpdates.Add(lateUpdate);
        }

        if (component is IBeforeDraw beforeDraw)
        {
            _beforeDraws.Add(beforeDraw);
        }
    }

    internal void Leave(Component component)
    {
        Version++;
        if (component is IUpdate update)
        {
            _updates.Remove(update);
        }

        if (component is ILateUpdate lateUpdate)
        {
            _lateUpdates.Remove(lateUpdate);
        }

        if (component is IBeforeDraw beforeDraw)
        {
            _beforeDraws.Remove(beforeDraw);
        }
    }

    internal void TellSwitch() => Version++;

    internal void TellOrderChange()
    {
        Version++;
        OrderChanged?.Invoke();
    }

    /// <summary>Starts the components that are new since the last frame, and those that these bring along.</summary>
    internal void StartNew()
    {
        while (_starting.TryDequeue(out var component))
        {
            component.Start();
        }
    }

    internal void Update() => _updates.Each(static update => CallIfStarted(update, static u => u.Update()));

    internal void LateUpdate() => _lateUpdates.Each(static update => CallIfStarted(update, static u => u.LateUpdate()));

    internal void BeforeDraw() => _beforeDraws.Each(static component => component.BeforeDraw());

    // A component that came in this frame gets its start, and with it its first update, in the next one.
    private static void CallIfStarted<T>(T update, Action<T> call)
    {
        if (update is Component { IsStarted: true })
        {
            call(update);
        }
    }
}
