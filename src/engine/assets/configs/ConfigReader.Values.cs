/*
 * Turns single JSON values into what a field needs. ReadValue checks numbers and booleans against
 * the type and passes texts on to ReadText, which also reads the keys of maps. What doesn't fit
 * throws, and the TryRead around it makes a report of that.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Engine.Assets;

/// <summary>Numbers, texts, and what a text may stand for: an enum's value, a colour, another asset.</summary>
internal sealed partial class ConfigReader
{
    private object ReadValue(JValue json, Type type)
    {
        if (type == typeof(object))
        {
            return json.Value!;
        }

        if (json.Type == JTokenType.String)
        {
            return ReadText((string)json!, type);
        }

        var isWhole = json.Type == JTokenType.Integer;
        // Enums come first, because GetTypeCode gives them the code of their underlying number. 3
        // fits a float, but 3.0 doesn't fit an int; 300 passes here for a byte, and then
        // ChangeType throws.
        var fits = Type.GetTypeCode(type) switch
        {
            _ when type.IsEnum => false,
            TypeCode.Boolean => json.Type == JTokenType.Boolean,
            TypeCode.Single or TypeCode.Double or TypeCode.Decimal => isWhole || json.Type == JTokenType.Float,
            >= TypeCode.SByte and <= TypeCode.UInt64 => isWhole,
            _ => false,
        };
        return fits
            ? Convert.ChangeType(json.Value!, type, CultureInfo.InvariantCulture)
            : throw new FormatException($"{json.Value} is no {type.Name}");
    }

    private object ReadText(string text, Type type)
    {
        if (type == typeof(string))
        {
            return text;
        }

        if (type.IsEnum)
        {
            // Enum.TryParse would also take "3" for a value, so a text that begins with a digit is
            // refused; the default '0' sends an empty one the same way.
            return !char.IsAsciiDigit(text.FirstOrDefault('0')) && Enum.TryParse(type, text, out var value)
                ? value
                : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");
        }

        if (typeof(AssetReference).IsAssignableFrom(type))
        {
            return ReadReference(text, type);
        }

        // For an asset class the text is a key, even if the class has a Parse or a constructor
        // that would take it.
        if (!catalogue.IsAssetClass(type))
        {
            if (type.GetMethod("Parse", [typeof(string)]) is { IsStatic: true } parse)
            {
                return parse.Invoke(null, [text])!;
            }

            if (type.GetConstructor([typeof(string)]) is { } constructor)
            {
                return constructor.Invoke([text]);
            }
        }

        // ConfigLoader makes configs first and fills them later, so a config that comes back here
        // may still hold only its defaults.
        return Find(text, type).Load() ?? throw new FormatException($"'{text}' can't be loaded");
    }

    /// <summary>
    /// Looks the asset up without loading it, so a wrong key or class shows at once. An empty text
    /// is no fault and leaves the reference without a target.
    /// </summary>
    private AssetReference ReadReference(string text, Type type)
    {
        var reference = (AssetReference)Activator.CreateInstance(type, "")!;
        if (text.Length > 0)
        {
            reference.Guid = Find(text, reference.AssetType).Guid;
        }

        return reference;
    }

    private AssetEntry Find(string key, Type wanted)
    {
        var entry = catalogue.Find(key, wanted) ?? throw new FormatException($"there is no asset '{key}'");
        return entry.Fits(wanted) ? entry : throw new FormatException($"{entry} is a {entry.Type.Name}, not a {wanted.Name}");
    }
}
