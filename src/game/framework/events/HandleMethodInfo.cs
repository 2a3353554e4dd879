using System.Reflection;

namespace Core.Events;

/// <summary>A handler that a class declares, and how to call it.</summary>
public sealed class HandleMethodInfo
{
    private static readonly Dictionary<Type, HandleMethodInfo[]> s_ofClasses = [];

    private readonly MethodInvoker _invoker;
    private readonly ParameterInfo[] _parameters;
    private readonly Dictionary<Type, PayloadCall> _payloadCalls = [];

    private HandleMethodInfo(MethodInfo method, EventHandlerAttribute declaration)
    {
        MethodInfo = method;
        Type = declaration.Type;
        Parameters = declaration.Parameters;
        Priority = declaration.Priority;
        _invoker = MethodInvoker.Create(method);
        _parameters = method.GetParameters();
    }

    public MethodInfo MethodInfo { get; }

    public string Type { get; }

    public IReadOnlyList<string>? Parameters { get; }

    public int Priority { get; }

    /// <summary>Whether it is called with the event itself.</summary>
    internal bool TakesEvent => _parameters is [var only] && only.ParameterType.IsAssignableTo(typeof(Event));

    /// <summary>The members of the event that it asks for otherwise.</summary>
    internal IReadOnlyList<string> Names => Parameters ?? [.. _parameters.Select(parameter => parameter.Name!)];

    /// <summary>The handlers of a class: those of its base classes first, each class's in the order of its text.</summary>
    public static HandleMethodInfo[] Of(Type type)
    {
        if (!s_ofClasses.TryGetValue(type, out var handlers))
        {
            var inherited = type.BaseType is null ? [] : Of(type.BaseType);
            handlers = [.. inherited, .. DeclaredBy(type).Where(handler => !Array.Exists(inherited, handler.Overrides))];
            s_ofClasses.Add(type, handlers);
        }

        return handlers;
    }

    /// <summary>Calls the handler. A flow that it returns runs on by itself.</summary>
    public void Call(object target, Event @event)
    {
        var result = _parameters switch
        {
            [] => _invoker.Invoke(target),
            _ when TakesEvent => _invoker.Invoke(target, @event),
            _ => PayloadCallFor(@event.GetType())(target, @event),
        };
        (result as Flow)?.SafeForget();
    }

    internal static IEnumerable<HandleMethodInfo> DeclaredBy(Type type) =>
        from method in type.GetMethods(
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        orderby method.MetadataToken
        from declaration in method.GetCustomAttributes<EventHandlerAttribute>(inherit: false)
        select new HandleMethodInfo(method, declaration);

    // The base class's subscription reaches the override already.
    private bool Overrides(HandleMethodInfo inherited) =>
        Type == inherited.Type && MethodInfo.GetBaseDefinition() == inherited.MethodInfo.GetBaseDefinition();

    private PayloadCall PayloadCallFor(Type eventClass)
    {
        if (!_payloadCalls.TryGetValue(eventClass, out var call))
        {
            call = PayloadCalls.Compile(MethodInfo, Names, eventClass);
            _payloadCalls.Add(eventClass, call);
        }

        return call;
    }
}
