namespace Engine.Scenes;

/// <summary>
/// A piece of behaviour or data on a scene object. For a call in every frame, implement
/// <see cref="IUpdate"/> or <see cref="ILateUpdate"/>.
/// </summary>
public abstract class Component : Living
{
    private bool _isEnabled = true;
    private bool _created;
    private bool _running;

    /// <summary>The object that carries this component.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;

    /// <summary>Place and children of the object that carries this component.</summary>
    public Transform Transform => SceneObject.Transform;

    /// <summary>The component's own switch.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            Refresh();
        }
    }

    /// <summary>True while the component takes part: enabled, on an object that is active with all its parents.</summary>
    public bool IsActiveAndEnabled => !IsDestroyed && _isEnabled && SceneObject.IsActive;

    internal bool IsStarted { get; private set; }

    /// <summary>
    /// Once in a life, before anything else: when its object first becomes active, or just before its first injection.
    /// </summary>
    protected virtual void OnCreate()
    {
    }

    /// <summary>Each time the component becomes active and enabled.</summary>
    protected virtual void OnEnable()
    {
    }

    /// <summary>Once, before its first update, when the whole scene around it stands.</summary>
    protected virtual void OnStart()
    {
    }

    /// <summary>Each time the component stops being active and enabled, also when it is destroyed.</summary>
    protected virtual void OnDisable()
    {
    }

    /// <summary>Once, at the end of its life, if it was ever created.</summary>
    protected virtual void OnDestroy()
    {
    }

    /// <summary>The object got another parent.</summary>
    protected virtual void OnParentChange()
    {
    }

    /// <summary>Destroys this component alone.</summary>
    public void Destroy() => SceneObject.Remove(this);

    internal void Create()
    {
        if (!_created && !IsDestroyed)
        {
            _created = true;
            Guard(static component => component.OnCreate());
        }
    }

    internal void Start()
    {
        if (!IsStarted && IsActiveAndEnabled)
        {
            IsStarted = true;
            Guard(static component => component.OnStart());
        }
    }

    internal void TellParentChange()
    {
        if (_created)
        {
            Guard(static component => component.OnParentChange());
        }
    }

    internal void Refresh()
    {
        if (IsActiveAndEnabled && !_running)
        {
            // It may switch itself off here, or destroy its object.
            Create();
        }

        var runs = IsActiveAndEnabled;
        if (runs == _running)
        {
            return;
        }

        _running = runs;
        if (runs)
        {
            LoadedScenes.Current.Enter(this);
            Guard(static component => component.OnEnable());
        }
        else
        {
            LoadedScenes.Current.Leave(this);
            Guard(static component => component.OnDisable());
        }
    }

    internal void Die()
    {
        if (IsDestroyed)
        {
            return;
        }

        if (_running)
        {
            _running = false;
            LoadedScenes.Current.Leave(this);
            Guard(static component => component.OnDisable());
        }

        MarkDestroyed();
        if (_created)
        {
            Guard(static component => component.OnDestroy());
        }
    }

    // One component's fault must not leave the objects around it half switched on or half destroyed.
    private void Guard(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
