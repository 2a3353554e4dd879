using System.Numerics;
using Core.Common;
using Core.UI.Components.Window;
using Driver;
using Engine.Drawing;
using Engine.Input;
using Game.Merge;
using Game.Module.Tutorial.Triggers;
using Game.Settings;
using Game.Tutorial;

/// <summary>What players do who don't look at hands.</summary>
internal static class Mischief
{
    private static readonly string[] s_places = ["Home", "P_001PE", "P_002MM", "Close"];

    /// <summary>Most of the time nothing. What opens is closed again.</summary>
    public static void Do(HeadlessHost game, Random random)
    {
        if (ContainerContext.Instance.Container?.Find<IMergeContext>() is not { } merge || !StartedGames.IsInPlace())
        {
            return;
        }

        var windows = Get<WindowManager>();
        var locks = Get<TutorialLockManager>();
        switch (random.Next(12))
        {
            case 0:
                game.Press(Key.Escape);
                break;
            case 1:
                game.Tap(Anywhere(random));
                break;
            case 2:
                game.Drag(Anywhere(random), Anywhere(random));
                break;
            case 3:
                game.Resize(random.Next(800, 2400), random.Next(600, 1400));
                break;
            case 4:
                windows.Show(new SettingsModel());
                break;
            case 5 when merge.IsBoardOpen:
                game.Tap(game.PointOf(game.Find("Page/Home")));
                break;
            case 5 when game.TryFind("Merge board/Button") is { } board:
                game.Tap(game.PointOf(board));
                break;
            case 6 when game.TryFind("Open/Map") is { } map:
                game.Tap(game.PointOf(map));
                game.Seconds(1);
                if (game.TryFind($"MapSelectionWindow/{s_places[random.Next(s_places.Length)]}") is { } place)
                {
                    game.Tap(game.PointOf(place));
                }

                break;
            default:
                return;
        }

        game.Seconds(0.7 + random.NextDouble());
        for (var presses = 0; IsInTheWay(game, windows) && presses < 20; presses++)
        {
            if (game.Services.Question is not null)
            {
                // The store waits to hear whether they want it after all.
                game.Services.Answer(0);
            }
            else if (locks.IsLocked(TutorialLockFlags.BackButton))
            {
                // A tap beside the uppermost window closes it, too.
                game.Tap(new Vector2(5, 5));
            }
            else
            {
                game.Press(Key.Escape);
            }

            game.Seconds(0.5);
        }

        // One that was there before the board lies behind it.
        Assert.True(merge.IsBoardOpen || !IsInTheWay(game, windows), "A window can't be closed");
    }

    private static Vector2 Anywhere(Random random) => new(random.NextSingle() * Screen.Size.X, random.NextSingle() * Screen.Size.Y);

    /// <summary>Whether a window is open that no lesson shows and in which nobody speaks.</summary>
    private static bool IsInTheWay(HeadlessHost game, WindowManager windows) =>
        windows.IsActive<SettingsModel>()
        || (windows.HasActive && !windows.IsActive<FullVeilWindowModel>() && game.TryFind("Stage/Box/Text") is null);
}
