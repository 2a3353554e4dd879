using Core.Items;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search.Strategy;

namespace Game.Search;

/// <summary>The two things that panels want to know about an item that the player lacks.</summary>
public static class ItemSearchExtensions
{
    /// <summary>Whether the map has something that gives the item. The player sees nothing of the search.</summary>
    public static bool HasItemOnMap(this SearchService service, ItemReference item) => service.Search<SearchItemOnMapStrategy>(
        new ItemReferenceSearchModel(item, self: true), new SearchEntityStrategyContext { Highlight = false });

    /// <summary>Shows the player what gives the item.</summary>
    public static bool ShowItemOnMap(this SearchService service, ItemReference item) =>
        service.Search<SearchItemOnMapStrategy>(new ItemReferenceSearchModel(item, self: true));
}
