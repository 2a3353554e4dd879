using System.Collections;

namespace Engine.Assets;

/// <summary>Finds what belongs to a single config.</summary>
public sealed partial class ContentCheck
{
    private Dictionary<object, string>? _placeOf;

    /// <summary>
    /// Every <typeparamref name="T"/> that stands in a config or in others that it names, with its place. What is only referred to
    /// counts as little as what lies within something that was found.
    /// </summary>
    public IEnumerable<(T Value, string Place)> FindWithin<T>(object config)
    {
        _placeOf ??= MapPlaces();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance) { config };
        var open = new Queue<object>(seen);
        while (open.TryDequeue(out var value))
        {
            if (value is T match)
            {
                yield return (match, _placeOf[value]);
                continue;
            }

            foreach (var part in PartsOf(value))
            {
                if (part is not null && _placeOf.ContainsKey(part) && seen.Add(part))
                {
                    open.Enqueue(part);
                }
            }
        }
    }

    private static IEnumerable<object?> PartsOf(object value) => value switch
    {
        string => [],
        IDictionary map => map.Values.Cast<object?>(),
        IEnumerable list => list.Cast<object?>(),
        _ => ConfigFields.Of(value.GetType()).Values.Select(field => field.GetValue(value)),
    };

    private Dictionary<object, string> MapPlaces()
    {
        var placeOf = new Dictionary<object, string>(ReferenceEqualityComparer.Instance);
        foreach (var (value, place) in _found)
        {
            placeOf.TryAdd(value, place);
        }

        return placeOf;
    }
}
