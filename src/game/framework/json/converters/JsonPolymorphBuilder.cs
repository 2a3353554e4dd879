using System.Reflection;

namespace Core.JsonCore.Converters;

/// <summary>Which class a "__type" means, and the other way round.</summary>
public static class JsonPolymorphBuilder
{
    // Lazy also repeats a failure: with two classes on one key, nothing must be written or read.
    private static readonly Lazy<Tables> s_tables = new(Build);

    /// <summary>All classes with a key.</summary>
    public static IReadOnlyCollection<Type> Classes => s_tables.Value.TYPES.Keys;

    /// <summary>The key of exactly this class; none if it has none of its own.</summary>
    public static string? GetTarget(Type type) => s_tables.Value.TYPES.GetValueOrDefault(type);

    /// <summary>The key of a class that is to be read again.</summary>
    public static string GetNeeded(Type type) => GetTarget(type)
        ?? throw new InvalidOperationException($"{type} needs a [JsonPolymorph], or the next start would lose what is saved in it");

    /// <summary>The class with this key; none for an unknown one.</summary>
    public static Type? GetClass(string? key) => string.IsNullOrEmpty(key) ? null : s_tables.Value.CLASSES.GetValueOrDefault(key);

    public static void Register(string key, Type type) => s_tables.Value.Register(key, type);

    private static Tables Build()
    {
        var tables = new Tables();
        foreach (var type in typeof(JsonPolymorphBuilder).Assembly.GetAllReferencedAssemblies().SelectMany(assembly => assembly.GetTypes()))
        {
            if (type is { IsAbstract: false, IsGenericTypeDefinition: false }
                && type.GetCustomAttribute<JsonPolymorphAttribute>(inherit: false) is { } polymorph)
            {
                tables.Register(polymorph.Type == JsonPolymorphAttribute.TYPE ? type.Name : polymorph.Type, type);
            }
        }

        return tables;
    }

    private sealed class Tables
    {
        public Dictionary<string, Type> CLASSES { get; } = [];

        public Dictionary<Type, string> TYPES { get; } = [];

        public void Register(string key, Type type)
        {
            if (CLASSES.TryGetValue(key, out var other) && other != type)
            {
                throw new JsonException(
                    $"[JsonPolymorphBuilder] Two different types registered on the same key: {key} -> {type}, {other}");
            }

            CLASSES[key] = type;
            TYPES[type] = key;
        }
    }
}
