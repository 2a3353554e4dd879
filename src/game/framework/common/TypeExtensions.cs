namespace Core.Common.Extensions;

public static class TypeExtensions
{
    /// <summary>Whether the class, one of its base classes or one of their interfaces names this interface.</summary>
    public static bool ImplementInterface(this Type type, Type interfaceType) => type.GetInterfaces().Contains(interfaceType);
}
