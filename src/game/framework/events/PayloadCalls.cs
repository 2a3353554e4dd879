using System.Linq.Expressions;
using System.Reflection;

namespace Core.Events;

/// <summary>Calls a handler with members of the event and gives back what it returns.</summary>
internal delegate object? PayloadCall(object target, Event @event);

/// <summary>Makes the calls of handlers that ask for members of the event by name.</summary>
internal static class PayloadCalls
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    public static PayloadCall Compile(MethodInfo handler, IReadOnlyList<string> names, Type eventClass)
    {
        var parameters = handler.GetParameters();
        if (names.Count != parameters.Length)
        {
            throw new InvalidOperationException(
                $"{handler.DeclaringType!.Name}.{handler.Name} has {parameters.Length} parameters but names {names.Count}.");
        }

        var target = Expression.Parameter(typeof(object));
        var @event = Expression.Parameter(typeof(Event));
        var payload = Expression.Convert(@event, eventClass);
        var call = Expression.Call(
            Expression.Convert(target, handler.DeclaringType!),
            handler,
            parameters.Select((parameter, i) => ValueFor(parameter.ParameterType, names[i], payload)));
        Expression body = handler.ReturnType == typeof(void)
            ? Expression.Block(call, Expression.Constant(null))
            : Expression.Convert(call, typeof(object));
        return Expression.Lambda<PayloadCall>(body, target, @event).Compile();
    }

    private static Expression ValueFor(Type type, string name, Expression payload)
    {
        if (Find(payload.Type, name) is not { } member)
        {
            return Expression.Default(type);
        }

        var value = Expression.MakeMemberAccess(payload, member);

        // By way of object, so that a value of another kind is refused and never cut to fit.
        return type.IsAssignableFrom(value.Type)
            ? Expression.Convert(value, type)
            : Expression.Convert(Expression.Convert(value, typeof(object)), type);
    }

    /// <summary>Fields before properties, the event's own class before its bases, upper and lower case alike.</summary>
    public static MemberInfo? Find(Type eventClass, string name)
    {
        var lineage = new List<Type>();
        for (var type = eventClass; type is not null; type = type.BaseType)
        {
            lineage.Add(type);
        }

        return lineage.SelectMany(type => type.GetFields(Declared).Cast<MemberInfo>())
            .Concat(lineage.SelectMany(type => type.GetProperties(Declared)))
            .FirstOrDefault(member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
    }
}
