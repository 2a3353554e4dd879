using System.Collections;

namespace Engine.Assets;

/// <summary>Finds what belongs to a single config.</summary>
public sealed partial class ContentCheck
{
    private Dictionary<object, string>? _placeOf;

    /// <summary>
    /// Every <typeparamref name="T"/> that stands in a config or in others that it names, with the place where it does. What is only
    /// referred to counts as little as what lies within something that was found.
    /// </summary>
    public IEnumerable<(T Value, string Place)> FindWithin<T>(ConfigAsset config) =>
        Explore(config, value => value is T).Where(found => found.Value is T).Select(found => ((T)found.Value, found.Place));

    /// <summary>Every field there that carries an attribute, with its value and place.</summary>
    public IEnumerable<(TMark Mark, string Field, object? Value, string Place)> FindMarkedWithin<TMark>(ConfigAsset config)
        where TMark : Attribute =>
        FindMarked<TMark>(Explore(config, static _ => false).Select(found => (found.Value, _placeOf![found.Value])));

    private IEnumerable<(object Value, string Place)> Explore(ConfigAsset config, Predicate<object> isEnd)
    {
        _placeOf ??= MapPlaces();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance) { config };
        var open = new Queue<(object Value, string Place)>([(config, _placeOf[config])]);
        while (open.TryDequeue(out var next))
        {
            yield return next;
            foreach (var part in isEnd(next.Value) ? [] : PartsOf(next.Value))
            {
                if (part is not null && _placeOf.TryGetValue(part, out var place) && seen.Add(part))
                {
                    open.Enqueue((part, part is ConfigAsset { Entry: not null } ? next.Place : place));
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
