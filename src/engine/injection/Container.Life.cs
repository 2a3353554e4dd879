using Engine.Loop;

namespace Engine.Injection;

public sealed partial class Container
{
    private readonly List<Binding> _lookedAfter = [];
    private GameLoop? _loop;
    private Phase _phase;

    private enum Phase
    {
        Open,
        Started,
        Ending,
        Ended,
    }

    internal bool IsStarted => _phase == Phase.Started;

    /// <summary>
    /// Makes the eager services and those with work of their own (initialize, tick), in binding order; then initializes
    /// all in binding order. From then on the loop ticks them.
    /// </summary>
    public void Start()
    {
        if (_phase != Phase.Open)
        {
            return;
        }

        for (var i = 0; i < _bindings.Count; i++)
        {
            if (_bindings[i] is { Instance: null } binding && (binding.IsEager || HasWork(binding)))
            {
                Provide(binding);
            }
        }

        _phase = Phase.Started;
        _loop = GameLoop.Current;
        foreach (var binding in _lookedAfter.OrderBy(_bindings.IndexOf).ToArray())
        {
            Begin(binding.Instance!);
        }
    }

    /// <summary>
    /// Ends the scopes below this one, then disposes its services, the last made first, then calls those that come
    /// after all others. Ending twice is harmless.
    /// </summary>
    public void Dispose()
    {
        if (_phase >= Phase.Ending)
        {
            return;
        }

        _phase = Phase.Ending;
        foreach (var child in _children.ToArray())
        {
            child.Dispose();
        }

        Parent?._children.Remove(this);
        var services = _lookedAfter.Select(binding => binding.Instance!).Reverse().ToArray();
        foreach (var service in services)
        {
            StopTicking(service);
        }

        End(services.OfType<IDisposable>(), static service => service.Dispose());
        End(services.OfType<ILateDispose>(), static service => service.LateDispose());
        _phase = Phase.Ended;
        Observer?.ScopeEnded(this);
    }

    private static bool HasWork(Binding binding) =>
        !binding.IsPerRequest
        && (binding.Type.IsAssignableTo(typeof(IInitialize))
            || binding.Type.IsAssignableTo(typeof(ITick))
            || binding.Type.IsAssignableTo(typeof(ILateTick)));

    // One service's fault must not keep the others from ending.
    private static void End<T>(IEnumerable<T> services, Action<T> end)
    {
        foreach (var service in services)
        {
            try
            {
                end(service);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    private void LookAfter(Binding binding)
    {
        if (!IsBoundElsewhere(binding))
        {
            _lookedAfter.Add(binding);
            if (IsStarted)
            {
                Begin(binding.Instance!);
            }
        }
    }

    // A factory may hand out a service that another binding holds; that one looks after it.
    private bool IsBoundElsewhere(Binding binding)
    {
        for (var scope = this; scope is not null; scope = scope.Parent)
        {
            if (scope._bindings.Exists(other => other != binding && ReferenceEquals(other.Instance, binding.Instance)))
            {
                return true;
            }
        }

        return false;
    }

    private void Begin(object service)
    {
        (service as IInitialize)?.Initialize();
        if (service is ITick tick)
        {
            _loop!.Ticks.Add(tick);
        }

        if (service is ILateTick lateTick)
        {
            _loop!.LateTicks.Add(lateTick);
        }
    }

    private void StopTicking(object service)
    {
        if (service is ITick tick)
        {
            _loop?.Ticks.Remove(tick);
        }

        if (service is ILateTick lateTick)
        {
            _loop?.LateTicks.Remove(lateTick);
        }
    }
}
