namespace Game.Tags;

/// <summary>Picks things by their tags, which are compared exactly.</summary>
public interface ITagSelector
{
    /// <summary>Whatever it picks has at least one of these. Null if it may pick something without.</summary>
    IReadOnlyList<string>? AnyOf => null;

    bool Match(IReadOnlyCollection<string> tags);

    /// <summary>Picks what has this tag.</summary>
    static ITagSelector Parse(string tag) => new SimpleTagSelector(tag);
}

/// <summary>Picks what has at least one of the given tags.</summary>
public sealed class SimpleTagSelector(params IReadOnlyList<string> include) : ITagSelector
{
    public IReadOnlyList<string> AnyOf { get; } = include;

    public bool Match(IReadOnlyCollection<string> tags) => AnyOf.Any(tags.Contains);
}
