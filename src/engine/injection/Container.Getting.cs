/*
 * Answers requests for services by type and id, searching this container and then its parents.
 * Get, Find and TryGive share the private Find, which takes the nearest scope where Choose finds a
 * match and lets that scope Provide it, while GetAll gathers from the whole line of scopes.
 * Provide makes a shared service once and keeps it in its binding. The request chain, shared with
 * the parents, tells Choose who is asking and shows Provide when a service is needed for its own
 * making.
 */
using System.Collections;

namespace Engine.Injection;

public sealed partial class Container
{
    /// <summary>The service; an error if nobody provides it.</summary>
    public T Get<T>(string? id = null)
        where T : class => (T)(Find(typeof(T), id) ?? throw Missing(typeof(T), id));

    /// <summary>The service, or null if nobody provides it.</summary>
    public T? Find<T>(string? id = null)
        where T : class => (T?)Find(typeof(T), id);

    /// <summary>All services bound under the type, in binding order: this container's first, then its parents'.</summary>
    public IReadOnlyList<T> GetAll<T>()
        where T : class
    {
        var all = new List<T>();
        AddAll(typeof(T), all);
        return all;
    }

    /// <summary>Finds what a class asks for. False if it isn't there and needn't be.</summary>
    internal bool TryGive(Need need, Arguments? arguments, out object? value)
    {
        // An argument that fits the type wins over a bound service. A null argument fits no type,
        // so it is used up only when no service is found, but still before a list or default is
        // tried.
        if (arguments is not null && arguments.TryTake(need.Type, out value))
        {
            return true;
        }

        value = Find(need.Type, need.Id);
        if (value is not null || (arguments is not null && arguments.TryTakeNull()))
        {
            return true;
        }

        // Reached when nobody bound the list type itself. The list may stay empty, so such a need
        // never counts as missing.
        if (need.ListType is { } listType)
        {
            var all = (IList)Activator.CreateInstance(listType)!;
            AddAll(listType.GetGenericArguments()[0], all);
            value = all;
            return true;
        }

        // After false, an injected property is left untouched, whereas a parameter receives this
        // default.
        value = need.Default;
        return need.IsOptional ? false : throw Missing(need.Type, need.Id);
    }

    internal object Provide(Binding binding)
    {
        // The instance may still lack its members, because Create stores it before filling them.
        // That lets two services hold each other through properties.
        if (binding.Instance is { } there)
        {
            return there;
        }

        // If A's constructor needs B and B's needs A, the second request for A finds no instance
        // yet and ends here.
        if (_chain.IsMaking(binding))
        {
            throw new InjectionException(
                $"A circle: {_chain.Describe(binding.Type)}. Let one of them ask with a property, not its constructor.");
        }

        var made = Make(binding);
        if (!binding.IsPerRequest)
        {
            binding.Instance = made;
            LookAfter(binding);
        }

        return made;
    }

    private object Make(Binding binding)
    {
        ObjectDisposedException.ThrowIf(_phase == Phase.Ended, this);
        _chain.Enter(binding.Type, binding);
        try
        {
            return binding.Make() ?? throw new InjectionException($"The factory for {binding.Type.Name} gave nothing.");
        }
        catch
        {
            // Half a service must not be given out.
            binding.Instance = null;
            throw;
        }
        finally
        {
            _chain.Leave();
        }
    }

    private object? Find(Type type, string? id)
    {
        if (type == typeof(Container))
        {
            return this;
        }

        // A parent is asked even when this scope has bindings for the type, if none of them
        // answers. The scope that holds the binding provides it, so that scope also looks after
        // the service.
        for (var scope = this; scope is not null; scope = scope.Parent)
        {
            if (scope._byContract.TryGetValue(type, out var bound) && Choose(bound, type, id) is { } binding)
            {
                return scope.Provide(binding);
            }
        }

        return null;
    }

    private Binding? Choose(List<Binding> bound, Type type, string? id)
    {
        Binding? chosen = null;
        foreach (var binding in bound)
        {
            // Two matches in one scope are an error, but a match here simply hides one in a
            // parent.
            if (binding.Answers(id, _chain.Consumer))
            {
                chosen = chosen is null ? binding : throw new InjectionException(
                    $"{_chain.Describe(type)}, but both {chosen.Type.Name} and {binding.Type.Name} are bound for it.");
            }
        }

        return chosen;
    }

    private void AddAll(Type type, IList all)
    {
        for (var scope = this; scope is not null; scope = scope.Parent)
        {
            if (scope._byContract.TryGetValue(type, out var bound))
            {
                // Works on a copy, since making a service can add or withdraw bindings in the same
                // list.
                foreach (var binding in bound.ToArray())
                {
                    // Passing the binding's own id lets every id through; the consumer and
                    // destroyed objects are still checked.
                    if (binding.Answers(binding.Id, _chain.Consumer))
                    {
                        all.Add(scope.Provide(binding));
                    }
                }
            }
        }
    }

    private InjectionException Missing(Type type, string? id) =>
        new($"{_chain.Describe(type)}, but nobody provides {(id is null ? "it" : $"one with the id \"{id}\"")}.");
}
