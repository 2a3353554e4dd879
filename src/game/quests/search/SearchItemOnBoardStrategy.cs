/*
 * Looks on the merge board for a way to the wanted item and leads the player to it. Search tries
 * the item itself, then two pieces of a lower stage, then a factory that makes the first stage,
 * and stops at the first success. Each try ends in Highlight, whose result says whether there was
 * something to show.
 */
using Core.Items;
using Game.Common;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Meta.UI;

namespace Game.Search.Strategy;

/// <summary>Finds an item on the board, or what becomes it: two pieces of a lower stage, or what makes such items.</summary>
public sealed class SearchItemOnBoardStrategy : SearchStrategy<ItemReferenceSearchModel>
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    private MergeBoardConfig Config => Context.Config.MergeBoard;

    public override bool Search()
    {
        // An item outside the chains can't be merged from lower pieces, so it is looked for only
        // as a factory.
        if (Config.GetChain(Model.Item) is not { } chain)
        {
            return Config.IsFactory(Model.Item) && ShowFactory(Model.Item);
        }

        if (Model.Self && Show(Model.Item, amount: 1))
        {
            return true;
        }

        // Goes downwards, so the pair nearest to the goal wins: for an item at index 3 it tries 2,
        // 1 and 0. At index 0 the loop is skipped.
        for (var stage = chain.GetIndex(Model.Item) - 1; stage >= 0; stage--)
        {
            if (Show(chain.Stages[stage].Item, amount: 2))
            {
                return true;
            }
        }

        return ShowFactory(chain.Stages[0].Item);
    }

    /// <summary>Shows one if the player has so many. Those in a basket or in the closet count, those under fog or nets don't.</summary>
    private bool Show(ItemReference item, int amount)
    {
        if (ItemManager.Get<ConsumablePack>(item).Amount < amount)
        {
            return false;
        }

        var board = Context.Record.Board.Values;
        var found = board.FirstOrDefault(record => record.NotLocked() && (record.Reference.Equals(item) || IsStorageOf(record, item, least: 1)));
        // A stored piece has no spot of its own on the board, so the piece that carries
        // InventoryItemComponent is shown in its place.
        if (found is null && Context.Record.Inventory.Any(stored => stored?.Reference.Equals(item) == true))
        {
            found = board.FirstOrDefault(record => record.HasComponent<InventoryItemComponent>());
        }

        // Last comes a storage of this item even if it is empty or locked. Without one the result
        // is false, and Search goes on.
        return Highlight(found ?? board.LastOrDefault(record => IsStorageOf(record, item, least: 0)));
    }

    private bool ShowFactory(ItemReference item) => Highlight(Context.Record.Board.Values.FirstOrDefault(record =>
        record.IsVisible()
        && record.HasComponent<FactoryItemComponent>()
        && (record.Reference.Equals(item)
            || Config.GetFactory(record.Reference)?.Recipes.Any(recipe => recipe.Result.Equals(item)) == true)));

    private static bool IsStorageOf(MergeItemRecord record, ItemReference item, int least) =>
        record.GetComponent<StorageItemComponent>() is { } storage && storage.ContentItem.Equals(item) && storage.Amount >= least;

    private bool Highlight(MergeItemRecord? item)
    {
        // With highlighting turned off the answer is the same, but no event goes out, so callers
        // can merely ask.
        if (item is null || SearchContext is SearchEntityStrategyContext { Highlight: false })
        {
            return item is not null;
        }

        // While the board is closed the piece can't be pointed at, so the trail leads to the merge
        // button.
        Dispatcher.Dispatch(Context.IsBoardOpen
            ? new MergeItemEvent(MergeItemEvent.HIGHLIGHT, item)
            : new UIHighlightEvent(UIHighlightEvent.HIGHLIGHT_WITH_TRAIL, MergeButton.CENTER_ANCHOR, Model.Source));
        return true;
    }
}
