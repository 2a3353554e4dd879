/*
 * Chooses what to suggest to an idle player from the present state of the board, the quests and
 * the orders. FindHint has LookAtBoard fill the three shared collections, then goes through
 * ListNeeds until one need has options, and PickBestOption ranks just those. The needs run from
 * missing quest items over order items, bonus items and other merges down to taps or storing
 * something away. The queries are lazy and read the shared collections, so LookAtBoard must come
 * first.
 */
using Core.Common.Extensions;
using Core.Items;
using Game.Inventory;
using Game.Merge.Data;
using Game.OrderBoard.Controller;
using Game.Quests;

namespace Game.Merge.MergeHints;

/// <summary>
/// Looks for the most useful thing to do on the board. It asks the needs one after the other, the most urgent first, and
/// takes the best way to serve the first one that can be served.
/// </summary>
public sealed partial class MergeHintSearch
{
    private readonly List<MergeItemRecord> _visibleItems = [];
    /// <summary>
    /// Counts visible items by kind plus the content of visible storages: two on the board and a
    /// storage with 3 more of them make 5.
    /// </summary>
    private readonly Dictionary<ItemReference, int> _available = [];
    /// <summary>
    /// Demand of quests and orders, less what is stored. One needed and two stored give -1, for
    /// which GetMergeOptions holds nothing back.
    /// </summary>
    private readonly Dictionary<ItemReference, int> _wanted = [];

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeInventoryMediator InventoryMediator { get; set; } = null!;

    [Inject]
    private MergeQuestHintManager QuestHintManager { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject(Optional = true)]
    private OrderBoardController? OrderBoardController { get; set; }

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    private Configs.MergeBoardConfig Config => Context.Config.MergeBoard;

    private IEnumerable<ConsumablePack> OrderedPacks => (OrderBoardController?.Orders ?? []).SelectMany(order => order.ItemRequirements);

    /// <summary>With nothing left to do here, it suggests to go home.</summary>
    public MergeHintData FindHint()
    {
        LookAtBoard();
        // ToList runs the queries of one need, and FirstOrDefault stops at the first list that
        // isn't empty, so the needs after it are not computed at all.
        var options = ListNeeds().Select(need => need.ToList()).FirstOrDefault(options => options.Count > 0);
        return options is null ? new MergeHintData(MergeHintType.HomeButton) : PickBestOption(options).ToHint();
    }

    /// <summary>What could be done about each need.</summary>
    private IEnumerable<IEnumerable<HintOption>> ListNeeds()
    {
        yield return FindMissingQuestItems().SelectMany(GetOptionsToAcquireItem);
        yield return FindMissingOrderItems().SelectMany(GetOptionsToAcquireItem);
        // GetMergeOptions covers all items of a kind at once. Without Distinct, three equal bonus
        // items would list the same merges three times.
        yield return _visibleItems
            .Where(item => Config.IsBonusItem(item.Reference) && BoardManager.CanMoveItem(item))
            .Select(item => item.Reference).Distinct()
            .SelectMany(GetMergeOptions);
        yield return _visibleItems
            .Where(BoardManager.CanBeMerged)
            .GroupBy(item => item.Reference).Where(equal => equal.Count() > 1)
            .SelectMany(equal => GetMergeOptions(equal.Key));
        // Taps are offered only while a cell is empty. On a full board the remaining choice is to
        // store an item, which takes a free slot and a visible closet; failing that, FindHint
        // suggests going home.
        if (BoardManager.HasEmptyCell)
        {
            yield return _visibleItems
                .Where(item => item.HasComponent<LootboxItemComponent>())
                .Select(item => new HintOptionTap(item, MergeHintType.LootboxTap));
            yield return _visibleItems
                .Where(item => item.GetComponent<StorageItemComponent>()?.Amount > 0)
                .Select(item => new HintOptionTap(item, MergeHintType.StoreTap));
        }
        else if (InventoryMediator.HasFreeCell
            && _visibleItems.Find(item => item.HasComponent<InventoryItemComponent>()) is { } closet)
        {
            yield return _visibleItems
                .Where(item => BoardManager.CanMoveItem(item) && BoardManager.CanBeAddedToInventory(item))
                .Select(item => new HintOptionInventory(item, closet));
        }
    }

    private void LookAtBoard()
    {
        _visibleItems.Clear();
        _available.Clear();
        foreach (var item in Context.Record.Board.Values)
        {
            if (!item.IsVisible() || item.HasComponent<BoardHoleComponent>())
            {
                continue;
            }

            _visibleItems.Add(item);
            _available.Increment(item.Reference);
            if (item.GetComponent<StorageItemComponent>() is { } storage)
            {
                _available.Increment(storage.ContentItem, storage.Amount);
            }
        }

        // CollectNeeds adds to the counts it is given, so those of the last search must go first.
        _wanted.Clear();
        QuestHintManager.CollectNeeds(_wanted);
        foreach (var pack in OrderedPacks)
        {
            _wanted.Increment(pack.Reference, pack.Amount);
        }
    }

    /// <summary>
    /// For an IQuestObjectiveItem task the amount owned is ignored, so any positive need counts as
    /// missing. A quest without a Task fails the pattern, hence the Task! below.
    /// </summary>
    private IEnumerable<ItemReference> FindMissingQuestItems() =>
        from quest in QuestManager.Quests
        where quest is { IsCompleted: false, Task.Config.Hidden: false }
        from pack in QuestManager.GetNeededItems(quest.Task!)
        where pack.Amount > (quest.Task is IQuestObjectiveItem ? 0 : AmountOf(pack.Reference))
        select pack.Reference;

    private IEnumerable<ItemReference> FindMissingOrderItems() =>
        from pack in OrderedPacks
        group pack by pack.Reference into wanted
        where AmountOf(wanted.Key) < wanted.Count()
        select wanted.Key;

    private int AmountOf(ItemReference item) => ItemManager.Get<ConsumablePack>(item).Amount;
}
