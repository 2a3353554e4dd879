using System.Reflection;
using System.Text.Json;

namespace Engine.Assets;

/// <summary>What JSON may set in a class: every field of it and its base classes, private ones too.</summary>
internal static class ConfigFields
{
    private static readonly Dictionary<Type, Dictionary<string, FieldInfo>> s_known = [];

    /// <summary>The fields by their names in JSON: "_initialItems" and the property "InitialItems" are both "initialItems".</summary>
    public static Dictionary<string, FieldInfo> Of(Type type)
    {
        if (s_known.TryGetValue(type, out var fields))
        {
            return fields;
        }

        fields = [];
        for (var level = type; level is not null && level != typeof(ConfigAsset); level = level.BaseType)
        {
            const BindingFlags Own =
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (var field in level.GetFields(Own))
            {
                fields.TryAdd(NameOf(field), field);
            }
        }

        return s_known[type] = fields;
    }

    private static string NameOf(FieldInfo field)
    {
        // The compiler calls the field behind a property "<Name>k__BackingField".
        var name = field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name.TrimStart('_');
        return name.Length == 0 ? field.Name : JsonNamingPolicy.CamelCase.ConvertName(name);
    }
}
