using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>
/// Shows an object whose first members have been read already as if it began here, so that it needn't be read twice.
/// </summary>
internal sealed class RestOfObjectReader : JsonReader, IJsonLineInfo
{
    private readonly JsonReader _reader;
    private bool _repeats;

    /// <summary>Goes on after the reader's present token, or begins with it once more.</summary>
    public RestOfObjectReader(JsonReader reader, bool repeats)
    {
        _reader = reader;
        _repeats = repeats;
        SetToken(JsonToken.StartObject);
    }

    public override string Path => _reader.Path;

    public int LineNumber => (_reader as IJsonLineInfo)?.LineNumber ?? 0;

    public int LinePosition => (_reader as IJsonLineInfo)?.LinePosition ?? 0;

    public bool HasLineInfo() => _reader is IJsonLineInfo lines && lines.HasLineInfo();

    public override bool Read()
    {
        if (!_repeats && !_reader.Read())
        {
            SetToken(JsonToken.None);
            return false;
        }

        _repeats = false;
        SetToken(_reader.TokenType, _reader.Value);
        return true;
    }
}
