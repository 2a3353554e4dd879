using Core.Items;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>
/// Lets a tutorial say what the player may do on the board: while locked, only what is excluded, and drops only onto the
/// tutorial's cells if it names any.
/// </summary>
public sealed class MergeTutorialInputLocker
{
    private readonly Dictionary<MergeItemRecord, MergeInputType> _excludeItems = [];
    private readonly Dictionary<ItemReference, MergeInputType> _excludeReferences = [];
    private readonly List<MergeBoardCell> _tutorialCells = [];

    /// <summary>Unlocking forgets the exclusions.</summary>
    public bool Locked
    {
        get;
        set
        {
            field = value;
            if (!value)
            {
                ClearExclude();
            }
        }
    }

    /// <summary>Allows an input on one item, whatever is said of its kind.</summary>
    public void AddExclude(MergeItemRecord item, MergeInputType inputType) => _excludeItems[item] = inputType;

    public void AddExclude(ItemReference item, MergeInputType inputType) => _excludeReferences[item] = inputType;

    public void RemoveExclude(MergeItemRecord item) => _excludeItems.Remove(item);

    public void RemoveExclude(ItemReference item) => _excludeReferences.Remove(item);

    public void ClearExclude()
    {
        _excludeItems.Clear();
        _excludeReferences.Clear();
    }

    public void SetTutorialCells(IEnumerable<MergeBoardCell>? cells) => _tutorialCells.AddRange(cells ?? []);

    public void ClearTutorialCells() => _tutorialCells.Clear();

    public bool IsBlocked(MergeItemRecord? item, MergeInputType inputType)
    {
        if (!Locked)
        {
            return false;
        }

        return item is null
            || !(_excludeItems.TryGetValue(item, out var allowed) || _excludeReferences.TryGetValue(item.Reference, out allowed))
            || (allowed != MergeInputType.All && allowed != inputType);
    }

    /// <summary>Whether the tutorial names cells and this is none of them.</summary>
    public bool IsBlockByTutorial(MergeBoardCell cell) => _tutorialCells.Count > 0 && !IsTutorialCell(cell);

    public bool IsTutorialCell(MergeBoardCell cell) => _tutorialCells.Exists(named => named.Position == cell.Position);
}

public enum MergeInputType
{
    Click = 0,
    Move = 1,
    All = 2,
}

/// <summary>Which drop a tutorial allows.</summary>
public enum MergeTutorialAction
{
    /// <summary>Every one.</summary>
    Nope = 0,
    Merge = 1,
    AddToInventory = 2,
}
