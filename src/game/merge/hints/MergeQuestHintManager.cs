using Core.Common.Extensions;
using Core.Common.Scopes;
using Core.Items;
using Game.Kovra;
using Game.Merge.Data;
using Game.Quests;
using Game.UI;

namespace Game.Merge;

/// <summary>
/// Knows which items of the board the player's quests are waiting for, and marks their cells. An item once marked stays
/// marked as long as it is needed, so that the mark doesn't jump between equal items.
/// </summary>
public sealed class MergeQuestHintManager
{
    private readonly List<MergeItemRecord> _hints = [];
    private MergeScreen? _mergeScreen;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    public bool IsItemHinted(MergeItemRecord item) => _hints.Contains(item) && Context.Record.IsOnBoard(item);

    /// <summary>Marks anew. The board has it done whenever a piece has come, gone or changed.</summary>
    [EventHandler(MergeScreenEvent.SHOWN)]
    public void UpdateHints()
    {
        if (_mergeScreen is null || !Context.IsBoardOpen)
        {
            return;
        }

        using var scope = DictionaryScope<ItemReference, int>.Create(out var needs);
        CollectNeeds(needs);
        _hints.RemoveAll(item => !Context.Record.IsOnBoard(item) || !TakeNeeded(item, needs));
        _hints.AddRange(Context.Record.Board.Values.Where(item => item.NotLocked() && !IsItemHinted(item) && TakeNeeded(item, needs)));
        foreach (var cell in _mergeScreen.Grid.Cells)
        {
            cell.UpdateHighlight();
        }
    }

    [Inject]
    private void TakeView(MergeScreenMediator mediator) => _mergeScreen ??= mediator.View;

    [EventHandler(MergeScreenEvent.CREATED)]
    private void OnBoardCreated(MergeScreen view) => _mergeScreen ??= view;

    /// <summary>How many of each item the quests need beyond what the inventory holds; perhaps fewer than none.</summary>
    public void CollectNeeds(Dictionary<ItemReference, int> needs)
    {
        foreach (var pack in BoardManager.GetFilteredQuests().SelectMany(QuestManager.GetNeededItems))
        {
            needs.Increment(pack.Reference, pack.Amount);
        }

        foreach (var item in Context.Record.Inventory)
        {
            if (item is not null)
            {
                needs.Decrement(item.Reference);
            }
        }
    }

    /// <summary>Whether one more of the item's kind is needed; if so, it counts as found.</summary>
    private static bool TakeNeeded(MergeItemRecord item, Dictionary<ItemReference, int> needs)
    {
        var isNeeded = needs.GetValueOrDefault(item.Reference) > 0;
        if (isNeeded)
        {
            needs.Decrement(item.Reference);
        }

        return isNeeded;
    }
}
