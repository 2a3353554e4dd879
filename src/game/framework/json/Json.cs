using System.Text;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Core.JsonCore;

/// <summary>
/// The one way in and out of JSON for everything the game saves. May be used from any thread.
/// </summary>
public static class Json
{
    public static readonly JsonSerializerSettings SETTINGS = new()
    {
        ContractResolver = new SavedMembers(),
        SerializationBinder = SavedTypes.Binder,
        TypeNameHandling = TypeNameHandling.Auto,
        DateFormatHandling = DateFormatHandling.IsoDateFormat,
        DateTimeZoneHandling = DateTimeZoneHandling.Utc,
        NullValueHandling = NullValueHandling.Ignore,

        // A text stays the text it was, also when it looks like a date. Members that are dates are still read as such.
        DateParseHandling = DateParseHandling.None,
    };

    /// <summary>
    /// Told, on the thread that reads, of each stored member or element that was left out because nothing knows it.
    /// </summary>
    public static event Action<string>? LeftOut;

    /// <summary>Looks at all classes of records, which the first reading would have to wait for.</summary>
    public static void Prepare()
    {
        foreach (var type in JsonPolymorphBuilder.Classes)
        {
            SETTINGS.ContractResolver!.ResolveContract(type);
        }
    }

    public static string Serialize<T>(T value, Formatting formatting = Formatting.None) =>
        JsonConvert.SerializeObject(value, formatting, SETTINGS);

    /// <summary>Writes a value as a UTF-8 file begins and goes on, without making one long text first.</summary>
    public static void Serialize<T>(T value, Stream stream, Formatting formatting = Formatting.None)
    {
        using var text = new StreamWriter(stream, Encoding.UTF8, leaveOpen: true);
        using var writer = new JsonTextWriter(text) { Formatting = formatting };
        JsonSerializer.CreateDefault(SETTINGS).Serialize(writer, value, typeof(T));
    }

    public static string Serialize(object? value, Formatting formatting, JsonSerializerSettings settings) =>
        JsonConvert.SerializeObject(value, formatting, new JsonSerializerSettings(settings) { SerializationBinder = SavedTypes.Binder });

    public static string Serialize(object? value, Formatting formatting, IList<JsonConverter> converters) =>
        JsonConvert.SerializeObject(value, formatting, [.. converters]);

    public static T? Deserialize<T>(string text) => JsonConvert.DeserializeObject<T>(text, SETTINGS);

    /// <summary>Reads a value of the same class as the example, which may have no name.</summary>
    public static T? Deserialize<T>(string text, T example) => JsonConvert.DeserializeAnonymousType(text, example, SETTINGS);

    /// <summary>Reads a document to look into or change; one that begins with "$type" becomes an object of that class.</summary>
    public static object? Deserialize(string text) => JsonConvert.DeserializeObject(text, SETTINGS);

    internal static void TellLeftOut(string place) => LeftOut?.Invoke(place);
}
