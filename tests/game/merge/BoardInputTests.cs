/*
 * Checks how touches become moves, merges, selections and uses on the board, mostly by laying out
 * a row, touching it and reading it back with Look. Drag and Tap serve for whole gestures; where
 * something must happen in the middle of one, the test sends Began, Held and Ended itself and acts
 * between them. Some tests change the board from outside, through the event dispatcher or the item
 * manager, while a finger holds an item.
 */
using Core.Events;
using Engine.Input;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;

public sealed class BoardInputTests : BoardFixture
{
    [Fact]
    public void A_drag_takes_the_item_it_starts_on_whatever_is_selected()
    {
        Board("a1 b1 .");
        // Selects a1 first, so the drag of b1 would move the wrong item if it went by the
        // selection instead of the cell it starts on.
        Tap(0, 0);
        Drag(1, 0, 2, 0);
        Assert.Equal(["a1 . b1"], Look());
    }

    /// <summary>
    /// The second finger begins on the cell the dragged item came from, or on another item. In both
    /// cases b1 must stay at column 1 and a1 must land where the first finger lets go.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void While_one_finger_drags_a_second_one_does_nothing_wherever_it_begins(int column)
    {
        Board("a1 b1 . .");
        Touch(0, 0, TouchPhase.Began);
        Touch(2, 0, TouchPhase.Held);
        Touch(column, 0, TouchPhase.Began, finger: 2);
        Touch(3, 0, TouchPhase.Held, finger: 2);
        Touch(3, 0, TouchPhase.Ended, finger: 2);
        Touch(2, 0, TouchPhase.Ended);
        Assert.Equal([". b1 a1"], Look());
    }

    [Fact]
    public void An_item_that_is_thrown_away_while_a_finger_drags_it_is_gone()
    {
        Board("a1 b1 .");
        Touch(0, 0, TouchPhase.Began);
        Touch(2, 0, TouchPhase.Held);
        // The record keeps its old position until the finger is lifted, so the dragged item is
        // still found at column 0 here.
        Get<EventDispatcher>().Dispatch(new MergeItemEvent(MergeItemEvent.TRASH, At(0, 0)));
        Touch(2, 0, TouchPhase.Ended);
        Assert.Equal([". b1"], Look());
    }

    [Fact]
    public void Closing_the_screen_in_the_middle_of_a_drag_leaves_the_item_where_it_was()
    {
        Board("a1 .");
        Touch(0, 0, TouchPhase.Began);
        Touch(1, 0, TouchPhase.Held);
        _ = Screen.Hide();
        Host.Frames(2);
        // The finger is lifted while the screen is hidden, so this touch must not finish the move.
        // The later drag shows that the board still takes input after the interrupted one.
        Touch(1, 0, TouchPhase.Ended);
        _ = Screen.Show();
        Host.Seconds(0.5);
        Assert.Equal(["a1"], Look());
        Drag(0, 0, 1, 0);
        Assert.Equal([". a1"], Look());
    }

    [Fact]
    public void An_item_that_is_spent_while_the_player_drags_it_is_gone_from_the_finger()
    {
        Board("a1 .");
        Touch(0, 0, TouchPhase.Began);
        Touch(1, 0, TouchPhase.Held);
        // Takes the item away through the stock rather than through the board, which has to let go
        // of the piece in the finger by itself.
        Assert.True(Get<Core.Items.ItemManager>().Apply(new(new Core.Items.ConsumablePack(Item("a1"), -1), "test")));
        Touch(1, 0, TouchPhase.Ended);
        Assert.Empty(Look());
    }

    [Fact]
    public void The_closet_takes_in_what_is_dropped_onto_it()
    {
        Board("a1 @b1");
        Drag(0, 0, 1, 0);
        Assert.Equal([". @b1"], Look());
        Assert.Equal([Item("a1")], Record.Inventory.Select(item => item!.Reference));
        Assert.Equal(["MergeItemEvent.SELECTED", "MergeItemEvent.MOVED_TO_INVENTORY", "MergeItemEvent.SELECTED"], Heard.Events);
    }

    [Fact]
    public void What_comes_into_the_cell_of_a_stored_item_is_selected_before_it_is_used()
    {
        Board("a1 @b1");
        Drag(0, 0, 1, 0);
        // The amount tells selecting from using: the first tap must leave 2 in the storage, and
        // the second takes one out and leaves 1. The cell's former item was stored away, and its
        // selection must not pass to the newcomer.
        var storage = new StorageItemComponent(Item("b1"), 2);
        var item = Record.AddItem(Item("a7"), AxialPosition.Zero);
        item.AddComponent(storage);
        Get<EventDispatcher>().Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, item));
        Tap(0, 0);
        Assert.Equal(2, storage.Amount);
        Tap(0, 0);
        Assert.Equal(1, storage.Amount);
    }

    [Theory]
    [InlineData(MergeTutorialAction.Merge, "a1 a1", ". a2")]
    [InlineData(MergeTutorialAction.Merge, "a1 b1", "a1 b1")]
    [InlineData(MergeTutorialAction.Merge, "a1 .", "a1")]
    [InlineData(MergeTutorialAction.Merge, "a1 @b1", "a1 @b1")]
    [InlineData(MergeTutorialAction.AddToInventory, "a1 a1", "a1 a1")]
    [InlineData(MergeTutorialAction.AddToInventory, "a1 .", "a1")]
    [InlineData(MergeTutorialAction.AddToInventory, "a1 @b1", ". @b1")]
    public void A_tutorial_can_allow_only_one_kind_of_drop(MergeTutorialAction action, string before, string after)
    {
        Board(before);
        Manager.SetMoveTutorialAction(action);
        Drag(0, 0, 1, 0);
        Assert.Equal([after], Look());
    }

    [Fact]
    public void A_locked_board_takes_only_what_the_tutorial_excludes_and_only_onto_its_cells()
    {
        Board("a1 a1 a1 a1");
        var locker = Get<MergeTutorialInputLocker>();
        locker.Locked = true;
        // Frees the item at column 0 for moving, and the next line allows column 2 as its target.
        // The first drag has the right target but the wrong item, the second the right item but
        // the wrong target; the third has both and merges to a2.
        locker.AddExclude(At(0, 0)!, MergeInputType.Move);
        locker.SetTutorialCells([Screen.Grid.GetCell(2, 0)!]);
        Drag(3, 0, 2, 0);
        Drag(0, 0, 1, 0);
        Assert.Equal(["a1 a1 a1 a1"], Look());
        Drag(0, 0, 2, 0);
        Assert.Equal([". a1 a2 a1"], Look());
    }
}
