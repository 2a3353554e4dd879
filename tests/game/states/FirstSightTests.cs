/*
 * Starts a headless game at a place the player has not seen, once with a first talk and once
 * without, and checks when the HUD can be seen and tapped.
 */
using Driver;
using Engine.Ui;
using Game;

/// <summary>The first moments at a place where the player has never been.</summary>
public sealed class FirstSightTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_HUD_waits_for_the_first_talk_if_there_is_one_and_until_then_its_buttons_do_nothing(bool hasTalk)
    {
        using var game = new HeadlessHost(() => Start(hasTalk));
        game.Arrive();
        game.Seconds(0.5);
        // The pair is whether a tap gets through and the alpha: (false, 0) with a talk, (true, 1)
        // without. A HUD that is invisible but still takes taps fails as well.
        Assert.Equal((!hasTalk, hasTalk ? 0 : 1), (game.CanTap("Settings"), CanvasGroup.AlphaAt(game.Find("Settings").Transform)));

        if (hasTalk)
        {
            game.Until(() => game.CanTap("DialogWindow/Skip"));
            game.Seconds(1);
            game.Tap("DialogWindow/Skip");
            game.Until(() => game.CanTap("Settings"));
            Assert.Equal(1, CanvasGroup.AlphaAt(game.Find("Settings").Transform));
        }
    }

    private static void Start(bool hasTalk)
    {
        if (!hasTalk)
        {
            // The story is changed before GameProgram.Start, so the game already starts with only
            // this quest.
            Story.Forget();
            Story.Add("Silent", """
                "task": { "$type": "ItemCountTaskConfig", "name": "ui.ok", "icon": "items/coin", "reference": "Common/Items/Coin", "count": 1 }
                """);
        }

        GameProgram.Start();
    }
}
