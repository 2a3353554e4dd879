using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Assets;

/// <summary>
/// A JSON file with one config, or with a list of named ones. Each begins with "$type", its class; "$name", its name
/// within a list; and, if the address must not decide it, "$guid".
/// </summary>
internal sealed class ConfigFile(string path, string name)
{
    private readonly WeakReference<JToken?> _document = new(null);

    /// <summary>The file as people know it, for messages.</summary>
    public string Name { get; } = name;

    /// <summary>The words that begin each config, read without the rest.</summary>
    public List<Dictionary<string, string>> ReadHeaders()
    {
        using var reader = Open();
        reader.Read();
        if (reader.TokenType == JsonToken.StartObject)
        {
            return [ReadHeader(reader)];
        }

        var headers = new List<Dictionary<string, string>>();
        while (reader.Read() && reader.TokenType == JsonToken.StartObject)
        {
            headers.Add(ReadHeader(reader));
            while (reader is not { TokenType: JsonToken.EndObject, Depth: 1 } && reader.Read())
            {
            }
        }

        return headers;
    }

    /// <summary>The config at this place in the file.</summary>
    public JObject Read(int index)
    {
        if (!_document.TryGetTarget(out var document))
        {
            using var reader = Open();
            document = JToken.Load(reader);
            _document.SetTarget(document);
        }

        return (JObject)(document is JArray list ? list[index] : document);
    }

    private static Dictionary<string, string> ReadHeader(JsonTextReader reader)
    {
        var header = new Dictionary<string, string>();
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName && (string)reader.Value! is ['$', ..] word)
        {
            header[word] = reader.ReadAsString() ?? "";
        }

        return header;
    }

    private JsonTextReader Open() =>
        new ReaderWithoutComments(File.OpenText(path)) { DateParseHandling = DateParseHandling.None, CloseInput = true };

    /// <summary>Comments may stand anywhere.</summary>
    private sealed class ReaderWithoutComments(TextReader text) : JsonTextReader(text)
    {
        public override bool Read()
        {
            while (base.Read())
            {
                if (TokenType != JsonToken.Comment)
                {
                    return true;
                }
            }

            return false;
        }
    }
}
