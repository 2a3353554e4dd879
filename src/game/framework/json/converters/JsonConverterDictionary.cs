using System.Diagnostics.CodeAnalysis;

namespace Core.JsonCore.Converters;

/// <summary>A dictionary with texts as keys.</summary>
public class JsonConverterDictionary<TValue> : KeyedJsonConverter<string, TValue>
{
    protected override string WriteKey(string key) => key;

    protected override bool TryReadKey(string name, [NotNullWhen(true)] out string? key)
    {
        key = name;
        return true;
    }
}

/// <summary>
/// A dictionary whose keys have a text form and a constructor from that text. Without the constructor it reads as empty.
/// </summary>
public sealed class JsonConverterDictionary<TKey, TValue> : KeyedJsonConverter<TKey, TValue>
    where TKey : notnull
{
    private static readonly System.Reflection.ConstructorInfo? s_fromText = typeof(TKey).GetConstructor([typeof(string)]);

    protected override string WriteKey(TKey key) => key.ToString()!;

    protected override bool TryReadKey(string name, [NotNullWhen(true)] out TKey? key)
    {
        key = s_fromText is null ? default : (TKey)s_fromText.Invoke([name]);
        return s_fromText is not null;
    }
}
