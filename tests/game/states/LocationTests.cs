/*
 * Checks the camera over the map and what happens when a place is left. The camera tests send
 * touches, drags and wheel turns to the game and compare world points, size or visible area before
 * and after. The others leave the island by the Travel button or directly through the
 * IGameStateManager, wait with Arrive, and look at what was announced or left behind. Tests that
 * switch on the static Constants must switch them off again, since these outlive the game.
 */
using System.Numerics;
using Core.Common;
using Core.Events;
using Core.GameState;
using Core.Localization;
using Engine.Drawing;
using Engine.Input;
using Engine.Scenes;
using Game.Expedition;
using Game.Location;
using Game.Meta;
using Game.UI.Transition;

public sealed class LocationTests : LocationFixture
{
    /// <summary>
    /// A point on the screen, in pixels, where a finger or the wheel meets the map and not a
    /// button.
    /// </summary>
    private static readonly Vector2 s_sea = new(1000, 800);

    private static Vector2 Eye => Camera.Main!.View.Center;

    [Fact]
    public void A_finger_on_the_map_moves_it_and_a_finger_on_a_button_does_not()
    {
        using var game = Play();
        var grabbed = Camera.Main!.ScreenToWorld(s_sea);
        game.Touch(s_sea, TouchPhase.Began);
        game.Touch(s_sea + new Vector2(-60, 40), TouchPhase.Held);
        // The world point that was grabbed must still lie under the finger after it has moved by
        // (-60, 40).
        Assert.True(Vector2.Distance(grabbed, Camera.Main.ScreenToWorld(s_sea + new Vector2(-60, 40))) < 0.01f);
        game.Touch(s_sea + new Vector2(-60, 40), TouchPhase.Ended);

        // Gives the map time to come to rest, since the exact comparison below would also notice a
        // movement left over from the first finger.
        game.Seconds(2);
        var before = Eye;
        game.Drag(game.PointOf(game.Find("Travel")), s_sea);
        Assert.Equal(before, Eye);
    }

    [Fact]
    public void The_camera_never_looks_beyond_the_map_however_it_is_moved_and_whatever_the_window()
    {
        using var game = Play();
        var map = Get<IExpeditionContext>().Model!.Map!.Bounds;
        foreach (var (width, height) in new[] { (1600, 900), (1024, 768), (2560, 1080) })
        {
            Screen.Resize(width, height);
            // The map is pulled towards all four corners. Pulls to the right turn the wheel by -9
            // and those to the left by 2, so the edges are tried at different zooms.
            foreach (var pull in new Vector2[] { new(900, 500), new(-900, -500), new(900, -500), new(-900, 500) })
            {
                game.Wheel(s_sea, pull.X > 0 ? -9 : 2);
                game.Drag(new Vector2(500, 400), new Vector2(500, 400) + pull);
                var seen = Camera.Main!.View.Area;
                Assert.True(Holds(map, seen), $"{seen} in {map}");
            }
        }
    }

    [Fact]
    public void The_wheel_zooms_around_the_mouse_but_not_over_a_button()
    {
        using var game = Play();
        var under = Camera.Main!.ScreenToWorld(s_sea);
        var size = Camera.Main.Size;
        game.Wheel(s_sea, 2);
        game.Seconds(0.3);
        // Checked once on the way and once at the end, so the point under the mouse may not drift
        // during the zoom either.
        Assert.True(Vector2.Distance(under, Camera.Main.ScreenToWorld(s_sea)) < 0.01f);
        game.Seconds(0.5);
        Assert.True(Camera.Main.Size < size);
        Assert.True(Vector2.Distance(under, Camera.Main.ScreenToWorld(s_sea)) < 0.01f);

        size = Camera.Main.Size;
        game.Wheel(game.PointOf(game.Find("Travel")), 2);
        game.Seconds(0.3);
        Assert.Equal(size, Camera.Main.Size);
    }

    [Fact]
    public void A_visit_is_announced_before_and_after_the_location_is_ready_and_gone()
    {
        using var game = Play();
        var visits = new Visits();
        // The listener is injected by the parent container, and it has to hear both the place that
        // is left and the one that is entered.
        Get<Engine.Injection.Container>().Parent!.Inject(visits);
        game.Tap("Travel");
        Arrive(game, "MetaState");
        Assert.Equal(["EXITING P_001PE", "EXIT P_001PE", "ENTER M_001ML", "ENTERED M_001ML"], visits.Heard);
    }

    [Fact]
    public void The_developer_menu_closes_when_its_place_is_left_and_keeps_nothing_of_it()
    {
        // The second one looks for what is still in memory.
        (Constants.Admin, Constants.Debug) = (true, true);
        try
        {
            using var game = Play();
            game.Press(Key.F1);
            Assert.NotNull(game.TryFind("DeveloperMenu"));
            // Goes there directly, without the Travel button. The result is dropped because Arrive
            // does the waiting.
            _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
            Arrive(game, "MetaState");
            Assert.Null(game.TryFind("DeveloperMenu"));
        }
        finally
        {
            (Constants.Admin, Constants.Debug) = (false, false);
        }
    }

    [Fact]
    public void A_window_that_goes_with_its_place_has_nothing_to_say_in_another_language()
    {
        using var game = Play();
        game.Tap("Journal/Button");
        game.Seconds(1);
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        Arrive(game, "MetaState");
        // The language changes after the journal has gone with its place, so a window that still
        // listened would be called here.
        Get<LocalizationManager>().Set(Locale.DE);
        game.Frames(1);
        Assert.True(game.Shows("Ablegen"));
    }

    [Fact]
    public void The_map_is_not_drawn_behind_the_merge_board()
    {
        using var game = Play();
        game.Tap("Merge board");
        game.Seconds(0.5);
        // The mask picks out the one layer of the map; the camera may go on drawing others while
        // the board is open.
        Assert.Equal(Layer.None, Camera.Main!.Layers & Layer.Default);
        game.Tap("Page/Home");
        game.Seconds(0.5);
        Assert.Equal(Layer.All, Camera.Main.Layers);
    }

    /// <summary>
    /// Each side may stick out by 0.01, which allows for rounding when the camera rests exactly on
    /// the edge.
    /// </summary>
    private static bool Holds(Bounds map, Bounds seen) =>
        seen.Min.X >= map.Min.X - 0.01f && seen.Min.Y >= map.Min.Y - 0.01f
        && seen.Max.X <= map.Max.X + 0.01f && seen.Max.Y <= map.Max.Y + 0.01f;

    private sealed class Visits
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// One method hears all four events and notes them in order. It keeps what follows the
        /// first dot of the type, so a type without a dot would throw.
        /// </summary>
        [EventHandler(LocationEvent.ENTER)]
        [EventHandler(LocationEvent.ENTERED)]
        [EventHandler(LocationEvent.EXITING)]
        [EventHandler(LocationEvent.EXIT)]
        private void Hear(LocationEvent visit) => Heard.Add($"{visit.Type.Split('.')[1]} {visit.LocationID}");
    }
}
