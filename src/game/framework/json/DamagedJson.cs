using Core.JsonCore.Converters;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.JsonCore;

/// <summary>Reads what can be read of a damaged document.</summary>
internal static class DamagedJson
{
    /// <summary>
    /// Leaves out each value that doesn't fit, and whatever can't be without it, and tells of them. Throws when the text is no
    /// JSON, or when nothing is left.
    /// </summary>
    public static T Read<T>(string text) => Read<T>((JContainer)Json.Deserialize(text)!);

    public static T Read<T>(JContainer document)
    {
        // Whatever says its class is still found without its name.
        foreach (var member in document.Descendants().OfType<JProperty>().Where(HasNoName).ToList())
        {
            if (member.Value is JObject value && value.ContainsKey(PolymorphicJson.Key))
            {
                member.Replace(new JProperty($"?{Rng.NewGuid():N}", value));
            }
            else
            {
                LeaveOut(member.Value);
            }
        }

        foreach (var value in document.Descendants().Where(IsNeverWritten).ToList())
        {
            LeaveOut(value);
        }

        // What one reading stumbles over is left out before the next.
        while (true)
        {
            string? place = null;
            var serializer = JsonSerializer.CreateDefault(Json.SETTINGS);
            serializer.Error += (_, error) => place ??= error.ErrorContext.Path;
            try
            {
                return document.ToObject<T>(serializer)!;
            }
            catch (Exception) when (place is not null && document.SelectToken(place) is { Parent: not null } value)
            {
                LeaveOut(value);
            }
        }
    }

    private static bool HasNoName(JProperty member) => member.Name.Length == 0 || member.Name.Contains('\0');

    // Nulls are only places of lists, and zeros come from a disk that has lost a part of the file.
    private static bool IsNeverWritten(JToken value) => value.Type switch
    {
        JTokenType.Null => value.Parent is JProperty,
        JTokenType.String => ((string)value!).Contains('\0'),
        _ => false,
    };

    // A list may have free places, and those that have none leave them out themselves.
    private static void LeaveOut(JToken value)
    {
        Json.TellLeftOut(value.Path);
        if (value.Parent is JProperty member)
        {
            member.Remove();
        }
        else if (value.Type == JTokenType.Null)
        {
            value.Remove();
        }
        else
        {
            value.Replace(JValue.CreateNull());
        }
    }
}
