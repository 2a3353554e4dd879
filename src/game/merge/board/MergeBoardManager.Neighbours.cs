using Game.Location;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>Fog and nets.</summary>
public sealed partial class MergeBoardManager
{
    private static readonly AxialPosition[] s_sides =
        [AxialPosition.Backward, AxialPosition.Right, AxialPosition.Forward, AxialPosition.Left];

    /// <summary>The cells above, to the right, below and to the left; none beyond the edge.</summary>
    private IEnumerable<MergeBoardCell?> GetAdjacentCells(MergeBoardCell cell) =>
        s_sides.Select(side => View.Grid.GetCell(cell.Position + side));

    /// <summary>The fog around a cell lifts and leaves nets.</summary>
    private void UnlockAdjacentCells(MergeBoardCell cell)
    {
        foreach (var neighbour in GetAdjacentCells(cell))
        {
            if (neighbour?.Item is { } item && !item.IsRestricted() && item.RemoveComponent<HiddenItemComponent>())
            {
                item.AddComponent(new LockedItemComponent());
                neighbour.UpdateContentView();
            }
        }
    }

    /// <summary>Reports that an item's net is gone, and whether it was the last one.</summary>
    private void TrackLocker(MergeItemRecord item, string source, string? payload = null)
    {
        BoardTracker.UnlockLockItem(item, source, payload);
        if (Record.Board.Values.All(MergeItemChecker.NotLocked))
        {
            BoardTracker.UnlockAllLockItems();
        }
    }
}
