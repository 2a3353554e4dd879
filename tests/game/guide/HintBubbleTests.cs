/*
 * Shows hint bubbles over the merge board and checks their slot, their finger and their drawing
 * order. A bubble is placed under a child named after its slot, so the tests find out where it
 * stands by looking up a path in the scene. Each hint gets a short wait before anything is read.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Game.HardHints;
using Game.Merge.Tutorial;
using Game.UI;
using Game.UI.Notifications;
using Shared.TaskUtils;

/// <summary>Where bubbles stand that explain something.</summary>
public sealed class HintBubbleTests : BoardFixture
{
    private static IHardHintsManager Hints => Get<IHardHintsManager>();

    [Theory]
    [InlineData(100, "Left")]
    [InlineData(0, "Right")]
    [InlineData(-100, "Right")]
    public void A_bubble_keeps_clear_of_what_its_finger_taps(float x, string side)
    {
        var canvas = Host.Find("MergeScreen").Transform;
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", () => canvas.ToWorldPoint(new Vector3(x, 0, 0)), anchorRotation: 0));
        Host.Seconds(0.5);
        Assert.NotNull(Host.TryFind($"CharacterBubble/{side}/Bubble"));
        Assert.NotNull(Host.TryFind("CharacterBubble/Arrow/Tapping finger"));
    }

    [Fact]
    public void A_bubble_without_a_finger_stands_where_it_is_told()
    {
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "RightBottomCorner"));
        Host.Seconds(0.5);
        Assert.NotNull(Host.TryFind("CharacterBubble/RightBottomCorner/Bubble"));
        // A slot name gives no point to show, so no arrow object may appear at all.
        Assert.Null(Host.TryFind("CharacterBubble/Arrow"));
    }

    [Theory]
    [InlineData(0, "Left")]
    [InlineData(3, "LeftTopCorner")]
    public void A_bubble_about_two_cells_hides_neither(int x, string slot)
    {
        Board(". . . . . .");
        Hints.ShowHint(new MergeBoardDragItemHint(Screen.Grid.GetCell(x, 0)!, Screen.Grid.GetCell(x + 1, 0)!, "ui.ok"));
        Host.Seconds(0.5);
        Assert.NotNull(Host.TryFind($"CharacterBubble/{slot}/Bubble"));
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1024, 768)]
    public void The_finger_never_leaves_the_piece_that_is_to_be_tapped(int width, int height)
    {
        // The screen is resized before the board is built and the hint is shown, so both are laid
        // out for this shape.
        Engine.Drawing.Screen.Resize(width, height);
        Board("a1");
        var cell = Screen.Grid.GetCell(0, 0)!;
        Hints.ShowHint(new MergeBoardItemHint(cell, "ui.ok", HintArrowLook.FingerTap));
        Host.Seconds(0.3);
        // The finger moves, so it is sampled 20 times over two seconds. Each time its position is
        // converted into the space of the cell and has to lie inside the cell's rectangle at full
        // alpha.
        for (var tenth = 0; tenth < 20; tenth++)
        {
            var finger = Host.Find("CharacterBubble/Arrow/Tapping finger/Body");
            var tip = cell.SceneObject.Rect.ToLocal(finger.Transform.Position);
            Assert.True(cell.SceneObject.Rect.Rect.Contains(new Vector2(tip.X, tip.Y)));
            Assert.Equal(1, finger.Get<CanvasGroup>()!.Alpha);
            Host.Seconds(0.1);
        }
    }

    [Theory]
    [InlineData("Float hint")]
    [InlineData("Notification")]
    public void What_the_player_is_told_meanwhile_can_be_read(string said)
    {
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "LeftTopCorner"));
        Host.Seconds(0.5);
        Screen.ShowWrongItem();
        Get<NotificationController>().Show("ui.ok").SafeForget();
        Host.Seconds(0.5);
        // The larger sorting key is drawn on top, so both messages have to compare higher than the
        // bubble.
        Assert.True(SortingOf(said).CompareTo(SortingOf("CharacterBubble")) > 0);

        SortingKey SortingOf(string name) => Host.Find(name).Get<Canvas>()!.SortingKey;
    }

    [Fact]
    public void There_is_one_bubble_at_a_time()
    {
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Left"));
        // A second hint is refused with an exception and does not replace the first, so callers
        // have to close the open one before they show another.
        Assert.Throws<InvalidOperationException>(() => Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Left")));
    }
}
