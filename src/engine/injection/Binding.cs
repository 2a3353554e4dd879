using Engine.Scenes;

namespace Engine.Injection;

/// <summary>
/// How a container comes by one service: made when somebody first asks for it, then shared. Its methods change that
/// and can be chained.
/// </summary>
public sealed class Binding
{
    private readonly Container _container;
    private readonly Func<Container, object>? _make;
    private Type? _consumer;
    private object?[] _arguments = [];

    internal Binding(Container container, Type type, Func<Container, object>? make = null)
    {
        _container = container;
        Type = type;
        _make = make;
    }

    internal Type Type { get; }

    internal string? Id { get; private set; }

    internal object? Instance { get; set; }

    internal bool IsEager { get; private set; }

    internal bool IsPerRequest { get; private set; }

    /// <summary>Makes the service when the container starts; after the start at once, so say this last.</summary>
    public Binding Eager()
    {
        IsEager = true;
        if (_container.IsStarted)
        {
            _container.Provide(this);
        }

        return this;
    }

    /// <summary>Gives the service only to those who ask for this id; a blank one changes nothing.</summary>
    public Binding WithId(string? id)
    {
        Id = string.IsNullOrWhiteSpace(id) ? null : id.Trim();
        return this;
    }

    /// <summary>Gives the service only to objects of this class; nobody else sees it.</summary>
    public Binding OnlyFor<TConsumer>()
    {
        _consumer = typeof(TConsumer);
        return this;
    }

    /// <summary>Withdraws the binding if its class can be had already, here or from a parent.</summary>
    public Binding UnlessBound()
    {
        if (_container.HasAnother(this))
        {
            _container.Withdraw(this);
        }

        return this;
    }

    /// <summary>Makes a new object for everyone who asks. The container doesn't tick or dispose these.</summary>
    public Binding PerRequest()
    {
        IsPerRequest = true;
        return this;
    }

    /// <summary>Adds arguments that the container can't give itself, matched by type.</summary>
    public Binding With(params object?[] arguments)
    {
        _arguments = arguments;
        return this;
    }

    internal bool Answers(string? id, Type? consumer) =>
        Id == id
        && (_consumer is null || _consumer.IsAssignableFrom(consumer))
        && Instance is not Living { IsDestroyed: true };

    internal object Make() =>
        _make is null ? _container.Create(Type, _arguments) : _make(_container);
}
