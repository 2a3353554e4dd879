using Core.Items;

namespace Game.Search;

/// <summary>
/// Is told of every search that a player starts, and from which screen (see <see cref="SearchSource"/>).
/// </summary>
public interface ISearchTracker
{
    void TrackSearch(ItemReference item, string source);

    void TrackSearch(SearchKind kind, string target, string source);
}

public enum SearchKind
{
    Item,
    Entity,
    Quest,
}
