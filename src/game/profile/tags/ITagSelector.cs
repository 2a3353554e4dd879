namespace Game.Tags;

/// <summary>Picks things by their tags, which are compared exactly.</summary>
public interface ITagSelector
{
    bool Match(IReadOnlyCollection<string> tags);

    /// <summary>Picks what has this tag.</summary>
    static ITagSelector Parse(string tag) => new SimpleTagSelector(tag);
}

/// <summary>Picks what has at least one of the given tags.</summary>
public sealed class SimpleTagSelector(params IReadOnlyList<string> include) : ITagSelector
{
    private readonly IReadOnlyList<string> _include = include;

    public bool Match(IReadOnlyCollection<string> tags) => _include.Any(tags.Contains);
}
