/*
 * Turns int keys into member names and back with the invariant culture, so that -5 is "-5" on
 * every machine.
 */
using System.Globalization;

namespace Core.JsonCore.Converters;

/// <summary>A dictionary with whole numbers as keys.</summary>
public sealed class JsonConverterIntDictionary<TValue> : KeyedJsonConverter<int, TValue>
{
    protected override string WriteKey(int key) => key.ToString(CultureInfo.InvariantCulture);

    protected override bool TryReadKey(string name, out int key)
    {
        // A name that is no int throws here, so false is never returned.
        key = int.Parse(name, CultureInfo.InvariantCulture);
        return true;
    }
}
