/*
 * Decides by two lists of tags, each with its own match type: the first must accept a thing's
 * tags, the second must not.
 */
namespace Game.Tags;

/// <summary>Picks by tags that must be there and tags that must not. Without any, it picks everything.</summary>
public sealed class TagSelector : ITagSelector
{
    private readonly List<string> _include = [];
    private readonly MatchType _includeMatchType;
    private readonly List<string> _exclude = [];
    private readonly MatchType _excludeMatchType;

    public enum MatchType
    {
        All,
        Any,
    }

    /// <summary>
    /// Holds under MatchType.All too, since whatever has all of these has at least one.
    /// </summary>
    public IReadOnlyList<string>? AnyOf => _include.Count == 0 ? null : _include;

    /// <summary>
    /// Empty lists are skipped because All is true of an empty list: an empty _exclude would
    /// otherwise reject everything. With _exclude a and b, a thing tagged only a passes under All
    /// but not under Any.
    /// </summary>
    public bool Match(IReadOnlyCollection<string> tags) =>
        (_include.Count == 0 || Has(tags, _include, _includeMatchType))
        && (_exclude.Count == 0 || !Has(tags, _exclude, _excludeMatchType));

    private static bool Has(IReadOnlyCollection<string> tags, List<string> wanted, MatchType matchType) => matchType switch
    {
        MatchType.All => wanted.TrueForAll(tags.Contains),
        MatchType.Any => wanted.Exists(tags.Contains),
        _ => throw new ArgumentOutOfRangeException(nameof(matchType), matchType, null),
    };
}
