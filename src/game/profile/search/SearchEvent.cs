namespace Game.Search;

/// <summary>A strategy has found something on the map and shows it.</summary>
public sealed class SearchEvent(ISearchStrategy strategy) : Event(PERFORMED)
{
    public const string PERFORMED = "SearchEvent.PERFORMED";

    public ISearchStrategy Strategy { get; } = strategy;
}
