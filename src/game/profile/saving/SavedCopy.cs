using System.Reflection;
using Engine.Assets;

namespace Core.PlayerProfile;

/// <summary>
/// Copies a record with everything that it saves, so that another thread can write it while the game goes on. No
/// constructor runs, since that would count as a change. What is not saved is shared with the original.
/// </summary>
public static class SavedCopy
{
    private static readonly Dictionary<Type, Copier> KNOWN = [];

    /// <summary>For the main thread, like every use of a record.</summary>
    public static T Of<T>(T record)
        where T : ProfileRecord => (T)CopierOf(record.GetType()).Copy(record);

    /// <summary>The one way to copy objects of exactly this class.</summary>
    internal static Copier CopierOf(Type type)
    {
        if (!KNOWN.TryGetValue(type, out var copier))
        {
            copier = Choose(type);
            KNOWN.Add(type, copier);
        }

        return copier;
    }

    /// <summary>Whether values of this type never change, so that copy and original can have the same.</summary>
    internal static bool IsFixed(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Version)
        || type.IsAssignableTo(typeof(AssetReference))
        || (type.IsValueType && Array.TrueForAll(
            type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic),
            field => IsFixed(field.FieldType)));

    private static Copier Choose(Type type)
    {
        if (IsFixed(type))
        {
            return new FixedCopier();
        }

        if (type.IsArray)
        {
            return Make(typeof(ArrayCopier<>), type.GetElementType()!);
        }

        if (type.Assembly != typeof(object).Assembly && type.Assembly != typeof(HashSet<>).Assembly)
        {
            return new FieldCopier(type);
        }

        var definition = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        return definition == typeof(List<>) ? Make(typeof(ListCopier<>), type.GetGenericArguments())
            : definition == typeof(HashSet<>) ? Make(typeof(HashSetCopier<>), type.GetGenericArguments())
            : definition == typeof(Dictionary<,>) ? Make(typeof(DictionaryCopier<,>), type.GetGenericArguments())
            : throw new NotSupportedException($"A record can't save a {type}, since nobody knows how to copy it");
    }

    private static Copier Make(Type definition, params Type[] arguments) =>
        (Copier)Activator.CreateInstance(definition.MakeGenericType(arguments))!;
}
