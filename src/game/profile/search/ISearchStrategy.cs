namespace Game.Search;

/// <summary>Knows how to find one kind of thing, and shows the player where it is.</summary>
public interface ISearchStrategy
{
    /// <summary>Takes what to search for; answers false when that is none of its kind.</summary>
    bool Initialize(SearchService searchService, ISearchModel model, ISearchContext? context);

    /// <summary>Whether something was found and shown.</summary>
    bool Search();
}

/// <summary>
/// Something on the screen that knows which strategy searches for it. Only the strategy's class matters.
/// </summary>
public interface ISearchStrategyProvider
{
    ISearchStrategy? SearchStrategy { get; }
}

/// <summary>Marks what a caller tells a strategy beside the model.</summary>
public interface ISearchContext;
