using System.Reflection;

namespace Core.JsonCore.Converters;

public static class ReflectionExtensions
{
    public static bool IsNullable(this Type type) => Nullable.GetUnderlyingType(type) is not null;

    /// <summary>The loaded modules that could know this one's classes: itself, and those that refer to it.</summary>
    public static IEnumerable<Assembly> GetAllReferencedAssemblies(this Assembly assembly)
    {
        var name = assembly.GetName().Name;
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(other => other == assembly || other.GetReferencedAssemblies().Any(used => used.Name == name));
    }
}
