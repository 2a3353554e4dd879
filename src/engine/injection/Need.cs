using System.Reflection;

namespace Engine.Injection;

/// <summary>One service that a class asks for, through a property or a parameter.</summary>
internal sealed class Need
{
    private Need(Type type, InjectAttribute? attribute)
    {
        Type = type;
        Id = attribute?.Id;
        IsOptional = attribute?.Optional ?? false;
        ListType = ListTypeFor(type);
    }

    public Type Type { get; }

    public string? Id { get; }

    public bool IsOptional { get; }

    /// <summary>What an optional parameter gets when there is no such service.</summary>
    public object? Default { get; private init; }

    /// <summary>For a need that is a list of services: the list to make.</summary>
    public Type? ListType { get; }

    public static Need Of(PropertyInfo property) =>
        new(property.PropertyType, property.GetCustomAttribute<InjectAttribute>());

    public static Need Of(ParameterInfo parameter) =>
        parameter.HasDefaultValue
            ? new Need(parameter.ParameterType, new InjectAttribute { Optional = true, Id = IdOf(parameter) })
            {
                Default = parameter.DefaultValue,
            }
            : new Need(parameter.ParameterType, parameter.GetCustomAttribute<InjectAttribute>());

    private static string? IdOf(ParameterInfo parameter) => parameter.GetCustomAttribute<InjectAttribute>()?.Id;

    private static Type? ListTypeFor(Type type)
    {
        if (!type.IsGenericType || type.GetGenericArguments() is not [{ IsValueType: false } element])
        {
            return null;
        }

        var list = typeof(List<>).MakeGenericType(element);
        return type.IsAssignableFrom(list) ? list : null;
    }
}
