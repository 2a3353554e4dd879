/*
 * Translates between classes and the names that stand for them in "$type", as the binder of the
 * serializer settings in Json. Reading looks the name up in a table built once from the
 * attributes; writing takes the name from the class's own attribute and caches it. Either way, a
 * class without the attribute ends in a JsonException.
 */
using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Reflection;
using Core.JsonCore.Converters;
using Newtonsoft.Json.Serialization;

namespace Core.JsonCore;

/// <summary>
/// The classes that a "$type" in a saved file may name: those with a <see cref="SavedAsAttribute"/> and no others,
/// since anybody can edit a file.
/// </summary>
internal sealed class SavedTypes : ISerializationBinder
{
    /// <summary>
    /// Written into each "$type" and part of each table key, so changing it makes existing files
    /// unreadable.
    /// </summary>
    private const string Module = "Game";

    /// <summary>
    /// Names must be unique: a repeated key throws while the table is built.
    /// </summary>
    private readonly FrozenDictionary<string, Type> _byName = (
        from assembly in typeof(SavedTypes).Assembly.GetAllReferencedAssemblies()
        from type in assembly.GetTypes()
        let name = type.GetCustomAttribute<SavedAsAttribute>()?.Name
        where name is not null
        select (name, type)).ToFrozenDictionary(pair => $"{pair.name}, {Module}", pair => pair.type);

    private readonly ConcurrentDictionary<Type, string> _names = [];

    public static SavedTypes Binder { get; } = new();

    public Type BindToType(string? assemblyName, string typeName) =>
        _byName.GetValueOrDefault($"{typeName}, {assemblyName}")
        ?? throw new JsonException($"'{typeName}, {assemblyName}' is no class of saved data.");

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = Module;
        // A failed lookup isn't cached, so it throws again next time.
        typeName = _names.GetOrAdd(serializedType, FindName);
    }

    private static string FindName(Type type) =>
        type.GetCustomAttribute<SavedAsAttribute>()?.Name
        ?? throw new JsonException($"{type} is saved under another class, so it needs [SavedAs(\"{type}\")].");
}
