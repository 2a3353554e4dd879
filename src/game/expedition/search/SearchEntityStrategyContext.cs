using Game.Search;

namespace Game.Expedition.Search.Strategy;

public sealed class SearchEntityStrategyContext : ISearchContext
{
    /// <summary>Whether the player is shown what was found.</summary>
    public bool Highlight { get; init; } = true;
}
