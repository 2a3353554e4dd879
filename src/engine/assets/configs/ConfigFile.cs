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

    /// <summary>The words that begin each config. The file is read to its end, so that nobody relies on half of one.</summary>
    public List<ConfigHeader> ReadHeaders()
    {
        using var reader = Open();
        var headers = new List<ConfigHeader>();
        var isEmpty = !reader.Read();
        var depth = reader.TokenType == JsonToken.StartArray ? 1 : 0;
        do
        {
            if (reader.TokenType == JsonToken.StartObject && reader.Depth == depth)
            {
                headers.Add(ReadHeader(reader));
            }
        }
        while (reader.Read());

        return !isEmpty && reader is { Depth: 0, TokenType: JsonToken.None }
            ? headers
            : throw new FormatException($"It ends too early, in line {reader.LineNumber}.");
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

    private static ConfigHeader ReadHeader(JsonTextReader reader)
    {
        var header = new ConfigHeader(reader.LineNumber, []);
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName && (string)reader.Value! is ['$', ..] word)
        {
            header.Words[word] = reader.ReadAsString() ?? "";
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

/// <summary>The words with "$" that begin a config, and the line in which it begins.</summary>
internal readonly record struct ConfigHeader(int Line, Dictionary<string, string> Words);
