/*
 * Opens level-restricted cells when the merge screen is shown, or when the level-up window closes
 * while the board is open. The record is changed in full first, and only then does ShowOpening
 * animate the result without being awaited.
 */
using Game.Kovra;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Profile;
using Game.Profile.Events;

namespace Game.Merge;

/// <summary>Cells that open when the player reaches a level.</summary>
public sealed partial class MergeBoardManager
{
    [EventHandler(MergeScreenEvent.SHOWN)]
    private void OnMergeScreenShown() => UnlockRestrictedCells();

    [EventHandler(LevelUpWindowEvent.CLOSED)]
    private void OnLevelUp()
    {
        if (Context.IsBoardOpen)
        {
            UnlockRestrictedCells();
        }
    }

    private void UnlockRestrictedCells()
    {
        var level = ProfileManager.Get<PlayerRecord>().Level;
        // Items without the component compare null with the level, which is false, so they are
        // left out.
        var cells = Record.Board.Values
            .Where(item => item.GetComponent<RestrictedItemComponent>()?.LevelRequired <= level)
            .Select(item => GetItemCell(item)!)
            .ToList();
        if (cells.Count > 0)
        {
            // The saved board is complete before anything moves: the player may leave at any moment.
            cells.ForEach(cell => Record.Free<RestrictedItemComponent>(cell.Item!));
            // A hidden item beside an empty or open cell becomes locked, not free. This must come
            // before the next step, which skips what is still locked or hidden.
            cells.ForEach(LiftFogBesideFreeCell);
            cells.FindAll(cell => !cell.Item!.IsLockedOrHidden()).ForEach(UnlockAdjacentCells);
            ShowOpening(cells).SafeForget();
        }
    }

    private void LiftFogBesideFreeCell(MergeBoardCell cell)
    {
        if (cell.Item!.IsHidden()
            && GetAdjacentCells(cell).Any(neighbour => neighbour is not null && neighbour.Item?.IsLockedOrHidden() != true))
        {
            cell.Item!.RemoveComponent<HiddenItemComponent>();
            cell.Item.AddComponent(new LockedItemComponent());
        }
    }

    private async Flow ShowOpening(List<MergeBoardCell> cells)
    {
        try
        {
            await View.RemoveRestriction(cells);
        }
        finally
        {
            // Even if the animation throws, the cells are redrawn from the record and listeners
            // are told.
            cells.ForEach(cell => cell.RefreshItem(cell.Item));
            Dispatcher.Dispatch(new MergeEvent(MergeEvent.RESTRICTION_REMOVED));
        }
    }
}
