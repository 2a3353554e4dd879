/*
 * Tests what tutorial hints do to the board: they lift cells or the info panel above the veil,
 * limit what can be dragged, and undo this when disposed. A lifted object is known by its Canvas
 * with its own sorting. The last two tests check which pieces a lesson picks for a merge and which
 * merges a guided one allows.
 */
using Engine.Scenes;
using Engine.Ui;
using Game.Merge.Tutorial;
using Game.Tutorial.Utils;

/// <summary>Hints of tutorials lift what they are about above the veil, and let it down again.</summary>
public sealed class TutorialHintTests : BoardFixture
{
    public TutorialHintTests() => Board("a1 a1 . b1");

    [Fact]
    public void Only_the_item_that_a_tutorial_wants_to_be_dragged_can_be_dragged()
    {
        var (source, target) = (Screen.Grid.GetCell(0, 0)!, Screen.Grid.GetCell(1, 0)!);
        var hint = new MergeBoardDragItemHint(source, target, "hint");
        Assert.Equal((source.Transform.Position + target.Transform.Position) / 2, hint.AnchorPosition);
        Assert.True(IsLifted(source) && IsLifted(target));
        // The target is lifted too, but only the source may be dragged, so this must change
        // nothing until the hint is disposed.
        Drag(1, 0, 2, 0);
        Assert.Equal(["a1 a1 . b1"], Look());

        hint.Dispose();
        Assert.False(IsLifted(source) || IsLifted(target));
        Drag(1, 0, 2, 0);
        Assert.Equal(["a1 . a1 b1"], Look());
    }

    [Fact]
    public void An_item_can_stay_above_the_veil_for_the_next_hint()
    {
        var cell = Screen.Grid.GetCell(3, 0)!;
        // With ClearHighlight off, disposing leaves the cell lifted. The next hint on the same
        // cell, with the default, lets it down.
        new MergeBoardItemHint(cell, "hint") { ClearHighlight = false }.Dispose();
        Assert.True(IsLifted(cell));
        new MergeBoardItemHint(cell, "hint").Dispose();
        Assert.False(IsLifted(cell));
    }

    [Fact]
    public void The_panel_is_lifted_while_a_hint_points_at_its_button()
    {
        Tap(0, 0);
        // Kept as a method, not as a value, so that each call looks again: the Canvas exists only
        // while the hint does.
        var panel = Host.Find("Page/Info").Get<Canvas>;
        var hint = new MergeBoardItemTooltipInfoHint("hint");
        Assert.NotNull(panel());
        hint.Dispose();
        Assert.Null(panel());
    }

    [Fact]
    public void A_lesson_merges_with_a_net_that_no_padlock_keeps_closed()
    {
        Board("!#a4 a4 #a4");
        // The "!" piece at column 0 is passed over, though it is the same item, and the pair is
        // the free a4 with the one at column 2.
        Assert.Equal([1, 2], Manager.GetMergePairPositions(Item("a4"), withLocker: true)!.Select(cell => cell.Position.X));
    }

    [Fact]
    public void Who_is_ahead_of_the_hand_may_merge_what_it_leads_to()
    {
        Board("a1 a1 a2 #a2");
        using var merge = Get<GuidedMerge>().Show(this, Item("a1"));
        // An a1 can't go onto the a2 at column 3, so it must stay at home. The ready a2 may be
        // merged there, although the guide asks for the a1 pair.
        Drag(0, 0, 3, 0);
        Assert.Equal(["a1 a1 a2 #a2"], Look());
        Drag(2, 0, 3, 0);
        Assert.Equal(["a1 a1 . a3"], Look());
    }

    /// <summary>
    /// A cell without a Canvas gives null, which does not match and counts as not lifted.
    /// </summary>
    private static bool IsLifted(Component cell) => cell.SceneObject.Get<Canvas>() is { OverridesSorting: true };
}
