using Core.Items;
using Game.Location;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>What tutorials ask of the board.</summary>
public sealed partial class MergeBoardManager
{
    public bool HasItemReference(ItemReference item) => FindItem(item) is not null;

    /// <summary>Selects the first item of a kind, if there is one.</summary>
    public void SelectAnyByReference(ItemReference item)
    {
        if (FindItem(item) is { } found)
        {
            SelectCell(GetItemCell(found)!);
        }
    }

    /// <summary>How many free items of a kind the board has for which no quest waits.</summary>
    public int CountToSpare(ItemReference item) =>
        Record.Board.Values.Count(record => record.Reference.Equals(item) && record.NotLocked() && !IsHighlightItem(record));

    /// <summary>All cells onto which such an item can be dropped to merge, without taking from a quest what it waits for.</summary>
    public IEnumerable<MergeBoardCell> GetMergeTargets(ItemReference item)
    {
        var hasTwo = CountToSpare(item) > 1;
        return Record.Board.Values
            .Where(record => record.Reference.Equals(item) && CanMergeItem(record) && (hasTwo || record.IsLocked()))
            .Select(record => GetItemCell(record)!);
    }

    /// <summary>
    /// Two cells whose items merge: two free ones, or a free one and one under a net. What quests wait for comes last.
    /// </summary>
    public List<MergeBoardCell>? GetMergePairPositions(ItemReference item, bool withLocker)
    {
        var items = Record.Board.Values.Where(record => record.Reference.Equals(item) && CanMergeItem(record)).ToList();
        var pair = items.Where(MergeItemChecker.NotLocked).OrderBy(IsHighlightItem).Take(withLocker ? 1 : 2).ToList();
        if (withLocker)
        {
            pair.AddRange(items.Where(MergeItemChecker.IsLocked).Take(1));
        }

        return pair.Count == 2 ? pair.ConvertAll(record => GetItemCell(record)!) : null;
    }

    /// <summary>Points with a finger at the first item of a kind until the tutorial takes it back.</summary>
    public void ActivateTapHint(ItemReference item) => ActivateTapHint(FindItem(item));

    public void ActivateTapHint(AxialPosition position) => ActivateTapHint(View.Grid.GetCell(position)?.Item);

    private void ActivateTapHint(MergeItemRecord? item)
    {
        if (item is not null)
        {
            HintManager.SetTutorialHint(new MergeHintData(MergeHintType.StoreTap, item));
        }
    }

    private MergeItemRecord? FindItem(ItemReference item) =>
        Record.Board.Values.FirstOrDefault(record => record.Reference.Equals(item));
}
