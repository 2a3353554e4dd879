/*
 * Fills objects from parsed JSON by reflection. ConfigLoader calls Fill for each config it has
 * made; FillFields matches members to ConfigFields and sends every value through TryRead, which
 * calls Read to choose a form by the field's type and the JSON's shape. Objects and lists lead
 * back to TryRead for what they hold, so a fault is caught at the innermost value that failed and
 * its neighbours are still read.
 */
using System.Reflection;
using Engine.Scenes;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Assets;

/// <summary>
/// Turns JSON into objects. What it can't read it reports with file and line, and the field keeps its default.
/// </summary>
internal sealed partial class ConfigReader(TypeTable types, AssetCatalogue catalogue, Action fillNew)
{
    /// <summary>
    /// The file that messages and places name. Fill and the Make of a prototype set it before they
    /// read anything.
    /// </summary>
    private string _file = "";

    /// <summary>
    /// Told every value that was read, and where it stands; not the configs that others refer to, nor components, which
    /// are found on their objects.
    /// </summary>
    public Action<object, string>? ValueRead { get; set; }

    /// <summary>Sets the fields that the JSON names; the others keep what the constructor gave them.</summary>
    public void Fill(object target, JObject json, string file)
    {
        _file = file;
        FillFields(target, json);
    }

    private void FillFields(object target, JObject json)
    {
        var fields = ConfigFields.Of(target.GetType());
        foreach (var member in json.Properties())
        {
            // Words with "$" speak about the object, such as "$type", and are no fields of it.
            if (member.Name[0] == '$')
            {
                continue;
            }

            if (!fields.TryGetValue(member.Name, out var field))
            {
                Report(member, $"{target.GetType().Name} has no '{member.Name}'; it has {string.Join(", ", fields.Keys)}");
            }
            else if (TryRead(member.Value, field.FieldType, out var value))
            {
                field.SetValue(target, value);
            }
        }
    }

    /// <summary>
    /// False means that the caller must leave the field, item or map entry out. Reflection wraps
    /// what a constructor or Parse throws, so the inner error is the one to report.
    /// </summary>
    private bool TryRead(JToken json, Type type, out object? value)
    {
        try
        {
            value = Read(json, type);
        }
        catch (Exception error)
        {
            Report(json, (error is TargetInvocationException ? error.InnerException! : error).Message);
            value = null;
            return false;
        }

        // A config counts only if it is written out here as an object; one named by a text has a
        // place of its own. Inner values are told before the object that holds them.
        if (value is not null and not Component && (value is not ConfigAsset || json is JObject))
        {
            ValueRead?.Invoke(value, Place(json));
        }

        // Null can be stored in a class or an int?, but for an int it counts as not given: no
        // report, and the default stays.
        return value is not null || Nullable.GetUnderlyingType(type) is not null || !type.IsValueType;
    }

    /// <summary>
    /// The order matters. A prototype keeps its JSON unread, whatever its shape, and a type with a
    /// converter of its own must get its token before lists and objects are taken apart.
    /// </summary>
    private object? Read(JToken json, Type declared)
    {
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        return json switch
        {
            { Type: JTokenType.Null } => null,
            _ when type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Prototype<>) => ReadPrototype(json, type),
            _ when HasOwnForm(type) => json.ToObject(type),
            JArray list => ReadList(list, type),
            JObject members => ReadObject(members, type),
            JValue value => ReadValue(value, type),
            _ => throw new FormatException($"{json.Type} can't stand here"),
        };
    }

    // Saved files hold enums and references too, but designers write names and addresses.
    private static bool HasOwnForm(Type type) =>
        !type.IsEnum && !typeof(AssetReference).IsAssignableFrom(type) && type.IsDefined(typeof(JsonConverterAttribute), inherit: true);

    private object ReadObject(JObject json, Type type)
    {
        // Maps come before "$type", so in a map even a name with "$" is an ordinary key.
        if (MapTypes(type) is [var keys, var values])
        {
            return ReadMap(json, type, keys, values);
        }

        var chosen = json["$type"] is { } name ? types.Find((string)name!, type) : type;
        if (chosen.IsAbstract || chosen == typeof(object))
        {
            throw new FormatException($"\"$type\" must say which {chosen.Name} it is{types.Suggest(chosen)}");
        }

        var made = Activator.CreateInstance(chosen, nonPublic: true)!;
        FillFields(made, json);
        return made;
    }

    /// <summary>
    /// Reads nothing yet: Make does so anew at each call, and only then do faults in the JSON show,
    /// with null as the result. The file is remembered, because by then _file may name another one.
    /// </summary>
    private object ReadPrototype(JToken json, Type type)
    {
        var (made, file) = (type.GetGenericArguments()[0], _file);
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        return Activator.CreateInstance(type, Hidden, null, [(Func<object?>)Make], null)!;

        object? Make()
        {
            _file = file;
            TryRead(json, made, out var value);
            // Reading may have loaded configs that are still empty. If a fill is already running,
            // this returns at once and that fill gets to them.
            fillNew();
            return value;
        }
    }

    private void Report(JToken json, string message) => Log.Error($"{Place(json)}: {message}.");

    private string Place(JToken json) => $"{_file}({((IJsonLineInfo)json).LineNumber}) {json.Path}";
}
