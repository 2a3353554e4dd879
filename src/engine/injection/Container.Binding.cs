using Engine.Scenes;

namespace Engine.Injection;

public sealed partial class Container
{
    private readonly List<Binding> _bindings = [];
    private readonly Dictionary<Type, List<Binding>> _byContract = [];

    /// <summary>Binds a class of which the container makes one shared object, on the first request.</summary>
    public Binding Add<T>(As contracts = As.SelfAndInterfaces)
        where T : class => Add(typeof(T), contracts);

    /// <summary>Binds a class that is known only now.</summary>
    public Binding Add(Type type, As contracts = As.SelfAndInterfaces) => Add(new Binding(this, type), contracts);

    /// <summary>Binds a service that the function makes, on the first request; the function injects it, if need be.</summary>
    public Binding AddFactory<T>(Func<Container, T> make, As contracts = As.SelfAndInterfaces)
        where T : class => Add(new Binding(this, typeof(T), make), contracts);

    /// <summary>
    /// Binds an object that is there already; binding it again changes nothing. It keeps its own life: the container
    /// neither injects nor ticks nor disposes it. A scene object or component is bound until it is destroyed.
    /// </summary>
    public Binding AddInstance(object instance, As contracts = As.SelfAndInterfaces)
    {
        foreach (var gone in _bindings.FindAll(binding => binding.Instance is Living { IsDestroyed: true }))
        {
            Withdraw(gone);
        }

        var binding = _bindings.Find(binding => ReferenceEquals(binding.Instance, instance));
        return Add(binding ?? new Binding(this, instance.GetType()) { Instance = instance }, contracts);
    }

    /// <summary>Injects an installer and lets it add its bindings.</summary>
    public void Install(Installer installer) => installer.InstallInto(this);

    /// <summary>Makes an installer and lets it add its bindings.</summary>
    public void Install<T>()
        where T : Installer, new() => Install(new T());

    internal bool HasAnother(Binding binding)
    {
        for (var scope = this; scope is not null; scope = scope.Parent)
        {
            if (scope._byContract.TryGetValue(binding.Type, out var bound)
                && bound.Exists(other => other != binding && other.Answers(binding.Id, consumer: null)))
            {
                return true;
            }
        }

        return false;
    }

    internal void Withdraw(Binding binding)
    {
        _bindings.Remove(binding);
        foreach (var bound in _byContract.Values)
        {
            bound.Remove(binding);
        }
    }

    private static IEnumerable<Type> ContractsOf(Type type, As contracts)
    {
        if (contracts.HasFlag(As.Self))
        {
            yield return type;
        }

        if (contracts.HasFlag(As.Base) && type.BaseType is { } baseType)
        {
            yield return baseType;
        }

        if (contracts.HasFlag(As.Interfaces))
        {
            foreach (var contract in type.GetInterfaces())
            {
                yield return contract;
            }
        }
    }

    private Binding Add(Binding binding, As contracts)
    {
        AddOnce(_bindings, binding);
        foreach (var contract in ContractsOf(binding.Type, contracts))
        {
            if (!_byContract.TryGetValue(contract, out var bound))
            {
                _byContract.Add(contract, bound = []);
            }

            AddOnce(bound, binding);
        }

        return binding;
    }

    private static void AddOnce(List<Binding> bindings, Binding binding)
    {
        if (!bindings.Contains(binding))
        {
            bindings.Add(binding);
        }
    }
}
