/*
 * Checks the button that leads to the merge board: the items that land above it, its hop, and the
 * opening of the board. Give puts items into the ItemManager and waits for them to land, and Shown
 * and Landed read the active rows from the top down. The last test draws for real on a bitmap and
 * holds up the drawing of the board's background, to see what the game does in the meantime.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Core.Events;
using Core.Items;
using Core.UI.Components;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Common;
using Game.Items;
using Game.Merge;
using Game.Meta.UI;
using SkiaSharp;

public sealed class MergeButtonTests : LocationFixture
{
    [Fact]
    public void What_lands_is_shown_above_the_button_the_newest_below_and_the_oldest_leaves()
    {
        using var game = Play();
        Give(game, "Shells1", 1);
        Give(game, "Shells2", 1);
        Give(game, "Lanterns1", 1);
        Assert.Equal(["Shells1", "Shells2", "Lanterns1"], Landed());

        // There is room for three rows, so the fourth item pushes out Shells1, which came first.
        Give(game, "Driftwood2", 1);
        Assert.Equal(["Shells2", "Lanterns1", "Driftwood2"], Landed());
        game.Seconds(4);
        Assert.Empty(Landed());
    }

    [Fact]
    public void More_of_the_same_item_raises_its_number()
    {
        using var game = Play();
        Give(game, "Driftwood2", 1);
        // The number is read and not assumed, so only the rise by five counts. Single also makes
        // sure that the second gift opens no row of its own.
        var before = Shown().Single().Amount!.Text;
        Give(game, "Driftwood2", 5);
        Assert.Equal(int.Parse(before) + 5, int.Parse(Shown().Single().Amount!.Text));
    }

    [Fact]
    public void What_does_not_belong_on_the_board_lands_elsewhere()
    {
        using var game = Play();
        Give(game, "Coin", 5);
        Assert.Empty(Landed());
    }

    [Fact]
    public void It_hops_when_the_firefly_arrives_that_leads_to_the_board()
    {
        using var game = Play();
        var button = game.Find("Merge board/Button");
        Get<EventDispatcher>().Dispatch(new UIHighlightEvent(UIHighlightEvent.HIGHLIGHT_WITH_TRAIL, MergeButton.CENTER_ANCHOR));
        game.Until(() => button.Transform.Find("Icon")!.LocalScale.Y > 1.3f);
    }

    [Fact]
    public void The_board_comes_once_others_have_drawn_its_sea_and_no_second_tap_counts_until_then()
    {
        using var game = Play();
        using var surface = SKSurface.Create(new SKImageInfo(1600, 900));
        // Gives the loop something to draw on, so that the pictures are really painted.
        GameLoop.Current.Draw = () => Stage.Current.Draw(surface.Canvas, isInWindow: true);
        game.Frames(1);
        using var mayDraw = new ManualResetEventSlim();
        var drawnBy = new ConcurrentQueue<int>();
        var board = Get<IMergeContext>();
        board.MergeScreen!.Transform.Find("Background")!.SceneObject.Get<Image>()!.Picture = new Picture
        {
            Size = new Vector2(1600, 900),
            Draw = _ =>
            {
                // Notes the thread and then waits for the test to allow the drawing. The limit of
                // ten seconds keeps a failed test from hanging this thread for good.
                drawnBy.Enqueue(Environment.CurrentManagedThreadId);
                mayDraw.Wait(TimeSpan.FromSeconds(10));
            },
        };

        game.Tap("Merge board");
        // This tap comes while the board is still being prepared and must be lost: the switch from
        // the settings may appear neither now nor after the board has opened.
        game.Tap("Settings");
        game.Seconds(1);
        Assert.Equal((false, null), (board.IsBoardOpen, game.TryFind("Music/Switch")));

        mayDraw.Set();
        game.Until(() => board.IsBoardOpen);
        game.Seconds(1);
        // The background must have been drawn exactly once, and on another thread than the one
        // that runs the game.
        Assert.NotEqual(Environment.CurrentManagedThreadId, Assert.Single(drawnBy));
        Assert.Null(game.TryFind("Music/Switch"));
        game.Tap("Home");
    }

    private static void Give(HeadlessHost game, string item, int amount)
    {
        // The name is only the last part of the path, and one that is not in the catalogue fails
        // here.
        var reference = new ItemReference(AssetStore.Current.Catalogue.Find("Common/Items/" + item)!.Guid);
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(reference, amount), "test", new BasicTransactionContext()));
        game.Seconds(0.7);
    }

    /// <summary>From the top down.</summary>
    private static IEnumerable<string> Landed() => Shown().Select(pack => pack.Item!.AssetName);

    /// <summary>
    /// A higher position sorts first, so the oldest row leads and the newest comes last.
    /// </summary>
    private static IEnumerable<ItemPackView> Shown() => LoadedScenes.Current.FindAll<MergeButtonFlyItem>()
        .Where(item => item.IsActive)
        .OrderByDescending(item => item.SceneObject.Rect.AnchoredPosition.Y)
        .Select(item => item.SceneObject.GetInChildren<ItemPackView>()!);
}
