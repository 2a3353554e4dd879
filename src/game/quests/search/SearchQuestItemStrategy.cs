using Game.Expedition.Search.Model;

namespace Game.Search.Strategy;

/// <summary>Leads the player to an item that a quest needs: on the board, or else on the map.</summary>
public sealed class SearchQuestItemStrategy : SearchStrategy<ItemReferenceSearchModel>
{
    public override bool Search() =>
        SearchService.Search<SearchItemOnBoardStrategy>(Model, SearchContext)
        || SearchService.Search<SearchItemOnMapStrategy>(Model, SearchContext);
}
