using System.Numerics;
using Game.HardHints;
using Game.Merge.Tutorial;
using Game.UI;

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

    [Fact]
    public void There_is_one_bubble_at_a_time()
    {
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Left"));
        Assert.Throws<InvalidOperationException>(() => Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Left")));
    }
}
