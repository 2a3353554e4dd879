using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Assets;

/// <summary>
/// A JSON file with one config, or with a list of named ones. Each begins with "$type", its class; "$name", its name
/// within a list; and, if the address must not decide it, "$guid".
/// </summary>
/// <param name="path">Where it lies.</param>
/// <param name="name">The file as people know it, for messages.</param>
/// <param name="isWhole">Whether somebody knows that its end isn't missing.</param>
internal sealed class ConfigFile(string path, string name, bool isWhole)
{
    private readonly WeakReference<JToken?> _document = new(null);

    public string Name { get; } = name;

    /// <summary>The words that begin each config. A file that may be damaged is read to its end, so that nobody relies on half of one.</summary>
    public List<ConfigHeader> ReadHeaders()
    {
        // A disk leaves zeros where it has lost something.
        var text = File.ReadAllText(path);
        var isEnough = isWhole && !text.Contains('\0');
        using var reader = Open(text);
        var headers = new List<ConfigHeader>();
        var isEmpty = !reader.Read();
        var depth = reader.TokenType == JsonToken.StartArray ? 1 : 0;
        do
        {
            if (reader.TokenType == JsonToken.StartObject && reader.Depth == depth)
            {
                headers.Add(ReadHeader(reader));
                if (depth == 0 && isEnough && headers[0].Words.ContainsKey("$type"))
                {
                    return headers;
                }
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
            using var reader = Open(File.ReadAllText(path));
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

    private static ReaderWithoutComments Open(string text) => new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };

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
