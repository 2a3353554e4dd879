using System.Collections;
using System.Reflection;
using Core.JsonCore.Converters;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Core.JsonCore;

/// <summary>
/// Which members of a class are saved. A class that names some with [JsonProperty] saves those and no others; one that
/// names none is a plain value and saves what is public.
/// </summary>
internal sealed class SavedMembers : DefaultContractResolver
{
    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var contract = base.CreateObjectContract(objectType);
        if (PolymorphicJson.KeyMember(objectType) is { } key)
        {
            contract.Properties.Insert(0, key);
        }

        if (contract.ExtensionDataSetter is null)
        {
            // Read as it stands there: the class that it names may be gone, too.
            contract.ExtensionDataValueType = typeof(JToken);
            contract.ExtensionDataSetter = (_, name, _) => Json.TellLeftOut($"{objectType.Name}.{name}");
        }

        return contract;
    }

    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
    {
        var named = GetSerializableMembers(type).Exists(member => member.IsDefined(typeof(JsonPropertyAttribute), inherit: true));
        var properties = base.CreateProperties(type, named ? MemberSerialization.OptIn : memberSerialization);
        foreach (var property in properties)
        {
            // What a file holds takes the place of what a constructor put into a list, instead of coming on top.
            if (property.PropertyType != typeof(string) && typeof(IEnumerable).IsAssignableFrom(property.PropertyType))
            {
                property.ObjectCreationHandling ??= ObjectCreationHandling.Replace;
            }

            // Without a setter, what was written could never be read.
            if (named && !property.Writable && BackingField(property) is { } field)
            {
                property.ValueProvider = new ReflectionValueProvider(field);
                property.Writable = true;
            }
        }

        return [.. properties.OrderBy(property => property.Order ?? -1).ThenBy(property => Depth(property.DeclaringType))];
    }

    /// <summary>A list without free places has none after a damaged file either: nobody who uses it asks for null.</summary>
    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (property.ValueProvider is { } provider && FullCollection.IsOne(member))
        {
            property.ValueProvider = new FullCollection(provider);
        }

        return property;
    }

    private static FieldInfo? BackingField(JsonProperty property) =>
        property.DeclaringType?.GetField($"<{property.UnderlyingName}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);

    private static int Depth(Type? type) => type is null ? 0 : Depth(type.BaseType) + 1;
}
