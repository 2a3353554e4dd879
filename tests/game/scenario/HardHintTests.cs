/*
 * Shows hint bubbles over the merge screen and checks by their scene paths which side they take
 * and whether a tapping finger comes with them. Only one bubble may be open at a time, so a test
 * has to close one before it shows the next.
 */
using System.Numerics;
using Game.HardHints;
using Game.UI;

/// <summary>Bubbles that explain something, one at a time.</summary>
public sealed class HardHintTests : BoardFixture
{
    private static IHardHintsManager Hints => Get<IHardHintsManager>();

    /// <summary>
    /// The bubble goes to the side away from the target: a point 100 to the right puts it on the
    /// left. The middle counts as left, so the bubble stands on the right.
    /// </summary>
    [Theory]
    [InlineData(100, "Left")]
    [InlineData(0, "Right")]
    [InlineData(-100, "Right")]
    public void A_bubble_keeps_clear_of_what_its_finger_taps(float x, string side)
    {
        var canvas = Host.Find("MergeScreen").Transform;
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", canvas.ToWorldPoint(new Vector3(x, 0, 0)), anchorRotation: 0));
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

    [Fact]
    public void What_closes_one_bubble_leaves_the_next_alone()
    {
        var trigger = new HardHintTrigger();
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Left"), trigger);
        // Asking for a second bubble while one is open throws instead of queueing it.
        Assert.Throws<InvalidOperationException>(() => Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Left")));
        Hints.CloseHint();
        Hints.ShowHint(new CharacterBubbleHardHintModel("ui.ok", "Right"));
        // This trigger belongs to the bubble that is already closed, so firing it late must not
        // close the one on the right.
        trigger.Trigger();
        Host.Seconds(0.5);
        Assert.NotNull(Host.TryFind("CharacterBubble/Right/Bubble"));
    }
}
