/*
 * Shows two hints in a row with the same words and checks which trigger closes the second.
 * Visibility is judged by the text on the screen, with a second of waiting after each step.
 */
using Game.HardHints;
using Game.UI;

public sealed class HardHintTests : LocationFixture
{
    private const string Words = "Then declare that. The fee is one moon snail.";

    [Fact]
    public void A_hint_goes_when_its_own_trigger_fires_and_not_when_that_of_an_earlier_one_does()
    {
        using var game = Play();
        var hints = Get<IHardHintsManager>();
        var (first, second) = (new HardHintTrigger(), new HardHintTrigger());
        hints.ShowHint(Hint(), first);
        game.Seconds(1);
        hints.CloseHint();
        game.Seconds(1);
        Assert.False(game.Shows(Words));

        hints.ShowHint(Hint(), second);
        game.Seconds(1);
        // This trigger belongs to a hint that was closed by hand. Firing it late must not close
        // its successor.
        first.Trigger();
        game.Seconds(1);
        Assert.True(game.Shows(Words));
        second.Trigger();
        game.Seconds(1);
        Assert.False(game.Shows(Words));
    }

    private static CharacterBubbleHardHintModel Hint() => new("dialog.test.3", "LeftBottomCorner");
}
