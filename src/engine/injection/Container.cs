using Engine.Scenes;

namespace Engine.Injection;

/// <summary>
/// Knows the services of a scope, such as the application or a scene, makes them when they are needed and gives them
/// to objects that ask with <see cref="InjectAttribute"/>. What it doesn't know it asks its parent. For one thread.
/// </summary>
public sealed partial class Container : IDisposable
{
    private readonly RequestChain _chain;
    private readonly List<Container> _children = [];
    private IInjectionObserver? _observer;

    /// <summary>Opens a scope, below another one or on its own.</summary>
    public Container(Container? parent = null)
    {
        Parent = parent;
        _chain = parent?._chain ?? new RequestChain();
        parent?._children.Add(this);
    }

    /// <summary>The scope around this one.</summary>
    public Container? Parent { get; }

    /// <summary>Told of every injection. A container without one of its own has its parent's.</summary>
    public IInjectionObserver? Observer
    {
        get => _observer ?? Parent?.Observer;
        set => _observer = value;
    }

    /// <summary>Makes an object: its constructor gets services and the extra arguments, then it is injected.</summary>
    public T Create<T>(params object?[] extra) => (T)Create(typeof(T), extra);

    /// <summary>Makes an object of a class that is known only now.</summary>
    public object Create(Type type, params object?[] extra)
    {
        ObjectDisposedException.ThrowIf(_phase == Phase.Ended, this);
        var plan = InjectionPlan.For(type);
        var arguments = ArgumentsFrom(extra);
        var binding = _chain.Binding;
        _chain.Enter(type);
        try
        {
            var made = plan.Construct(this, arguments);

            // From here on others can have the service, though its members are still missing. So two can hold each other.
            if (binding is { Instance: null, IsPerRequest: false } && binding.Type == type)
            {
                binding.Instance = made;
            }

            Fill(made, plan, arguments);
            return made;
        }
        finally
        {
            _chain.Leave();
        }
    }

    /// <summary>Gives an existing object all it asks for. May be repeated, for instance on each reuse from a pool.</summary>
    public void Inject(object target, params object?[] extra)
    {
        ObjectDisposedException.ThrowIf(_phase == Phase.Ended, this);
        (target as Component)?.Create();
        var type = target.GetType();
        _chain.Enter(type);
        try
        {
            Fill(target, InjectionPlan.For(type), ArgumentsFrom(extra));
        }
        finally
        {
            _chain.Leave();
        }
    }

    /// <summary>Injects every component of a scene object and of all below it, from the top down.</summary>
    public void InjectTree(SceneObject root)
    {
        root.EnsureCreated();
        var components = new List<Component>();
        root.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components)
        {
            if (component.IsAlive())
            {
                Inject(component);
            }
        }
    }

    private static Arguments? ArgumentsFrom(object?[]? extra) =>
        extra is { Length: 0 } ? null : new Arguments(extra ?? [null]);

    private void Fill(object target, InjectionPlan plan, Arguments? arguments)
    {
        plan.Fill(this, target, arguments);
        arguments?.CheckAllTaken(target.GetType());
        Observer?.Injected(this, target);
    }
}
