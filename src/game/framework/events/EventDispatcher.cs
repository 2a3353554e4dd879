namespace Core.Events;

/// <summary>
/// Tells whoever listens what happened, at once and in the order of their priorities. There is one for the application
/// and all scenes below it. Objects are subscribed when a container injects them, and until that container ends.
/// </summary>
public sealed class EventDispatcher : IInjectionObserver
{
    private readonly Dictionary<string, ListenerList> _listeners = [];
    private readonly Dictionary<EventHandler, Listener> _register = [];
    private long _order;

    /// <summary>Calls every handler of the event's type. A fault in one is logged and the others still run.</summary>
    public void Dispatch(Event? @event)
    {
        if (@event is null)
        {
            Log.Error("[EventDispatcher] Trying to dispatch null event");
            return;
        }

        if (!_listeners.TryGetValue(@event.Type, out var list))
        {
            return;
        }

        int? stoppedPriority = null;
        foreach (var listener in list.HandOut())
        {
            if (listener.Priority != stoppedPriority && Call(listener.Handler, @event) && @event.IsPropagationStopped)
            {
                stoppedPriority = listener.Priority;
            }
        }
    }

    /// <summary>Subscribes a handler, at the end of its priority; false if it is subscribed already.</summary>
    public bool AddListener(EventHandler handler, Container? scope = null)
    {
        if (_register.ContainsKey(handler))
        {
            return false;
        }

        if (!_listeners.TryGetValue(handler.Method.Type, out var list))
        {
            _listeners.Add(handler.Method.Type, list = new ListenerList());
        }

        var listener = new Listener(handler, scope, _order++);
        _register.Add(handler, listener);
        list.Add(listener);
        return true;
    }

    /// <summary>Ends a subscription, if there is one. A dispatch that is under way still calls the handler.</summary>
    public void RemoveListener(EventHandler handler)
    {
        if (_register.Remove(handler, out var listener))
        {
            _listeners[handler.Method.Type].Remove(listener);
        }
    }

    /// <summary>Forgets all whose object is destroyed or killed.</summary>
    public void Clear()
    {
        foreach (var handler in _register.Keys.ToArray())
        {
            try
            {
                if (handler.IsGone)
                {
                    RemoveListener(handler);
                }
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    void IInjectionObserver.Injected(Container by, object target)
    {
        foreach (var method in HandleMethodInfo.Of(target.GetType()))
        {
            AddListener(new EventHandler(target, method), by);
        }
    }

    void IInjectionObserver.ScopeEnded(Container scope)
    {
        foreach (var listener in _register.Values.Where(listener => listener.Scope == scope).ToArray())
        {
            RemoveListener(listener.Handler);
        }

        Clear();
    }

    /// <summary>Whether the handler was called, well or badly.</summary>
    private bool Call(EventHandler handler, Event @event)
    {
        try
        {
            if (handler.IsGone)
            {
                RemoveListener(handler);
                return false;
            }

            if (!handler.IsActive)
            {
                return false;
            }

            handler.Method.Call(handler.Target, @event);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[EventDispatcher] Exception while dispatching event: \"{@event.Type}\"");
        }

        return true;
    }
}
