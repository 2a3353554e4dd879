/*
 * Works the developer menu of the full game and looks for the effects in the services, the saved
 * profile, the clock, the log and the scenes. Begin starts the game and waits until the player is
 * on the board; Use opens the menu if it is closed, turns to a page and taps entries in order.
 * Some tools change settings of the whole process, so Dispose sets the garbage collector back
 * before the base class ends the game.
 */
using System.Runtime;
using Core.Common;
using Core.Items;
using Core.PlayerProfile;
using Engine.Injection;
using Engine.Input;
using Engine.Platform;
using Engine.Scenes;
using Engine.Ui;
using Game.Location;
using Game.Profile;

/// <summary>What developers can do in the running game, by hand, and that players can do none of it.</summary>
public sealed class DeveloperToolTests : DeveloperFixture
{
    // They end the game or the visit, or complain that nothing was chosen or that the last purchase isn't over.
    private static readonly string[] s_harmful =
        ["Reset", "Test Exception", "Test Error", "Test Crash", "Log Exception", "Load Empty Scene", "Run", "Purchasing"];

    /// <summary>
    /// Timelapse is a number of seconds; as a TimeSpan it can be compared in days.
    /// </summary>
    private static TimeSpan Offset => TimeSpan.FromSeconds(TimeMachine.Timelapse);

    public override void Dispose()
    {
        // The latency mode belongs to the process, so a test that stopped half way would pass it
        // on to the tests after it.
        GCSettings.LatencyMode = GCLatencyMode.Interactive;
        base.Dispose();
    }

    [Fact]
    public void Players_reach_no_menu_and_no_tool()
    {
        Begin(isAdmin: false);
        Game.Press(Key.F1);
        Game.Frames(2);
        Assert.Null(Game.TryFind("DeveloperMenu"));
        Assert.Null(Game.TryFind("AdminOverlay"));
    }

    [Fact]
    public void Level_and_items_change_by_steps_and_nobody_has_less_than_nothing()
    {
        Begin();
        Use("General", "Coin/+5");
        // The player starts with 100 coins.
        Assert.Equal(105, Amount("Coin"));

        // Fewer than ten are left, and ten are taken.
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("-98 Coin"), "test"));
        Use("General", "Coin/-10");
        // Of 105 coins 98 were taken, which left 7; taking ten more stops at zero instead of
        // reaching -3.
        Assert.Equal(0, Amount("Coin"));

        Use("Items", "Boosters/+5");
        Use("Items", "Boosters/-1");
        Assert.Equal(4, Amount("Scissors"));

        Use("General", "Level/+1");
        Game.Until(() => Game.TryFind("LevelUpWindow") is not null);
        Game.Seconds(2);
        Assert.Equal(2, Get<PlayerController>().PlayerRecord.Level);
    }

    [Fact]
    public void Time_runs_faster_and_the_clock_can_be_moved_and_is_saved_so()
    {
        Begin();
        Use("General", "x5");
        Assert.Equal(5, Clock.Current.Scale);

        Use("Time", "-1d", "-1d", "1d");
        // Two days back and one forward make -1.
        Assert.Equal(-1, Offset.TotalDays);
        Assert.Equal(TimeMachine.Timelapse, Get<IProfileManager>().Timelapse);
        Assert.True(Game.Shows("-01:00:00:00"));
        // Brings the offset back to zero, since Timelapse is static and would otherwise stay
        // moved.
        Use("Time", "1d");
    }

    [Fact]
    public void Faults_can_be_tried_out()
    {
        Begin();
        // The expected errors are announced before the buttons that cause them are tapped.
        Array.ForEach(["Test error", "Test Exception", "TestException"], Game.ExpectError);
        Use("General", "Test Error");
        // The entry's name carries its state, so after this tap it has to be addressed as "off".
        Use("General", "Test Exception", "Log Exception", "GC Enabled: on");
        Assert.Equal(GCLatencyMode.LowLatency, GCSettings.LatencyMode);
        Use("General", "GC Enabled: off");
        Assert.Contains(Game.Log, line => line.Text == "GC Mode: Interactive");
    }

    [Fact]
    public void Every_button_of_every_page_can_be_pressed()
    {
        Begin();
        Game.Press(Key.F1);
        Game.Frames(20);
        var pressed = 0;
        // The names are copied to a list first, because the menu may be closed and opened again
        // during the loop.
        foreach (var page in Game.Find("Pages/Content").Transform.Children.Select(tab => tab.SceneObject.Name).Where(IsHarmless).ToList())
        {
            Use(page);
            // Buttons are looked up afresh at each use, since a tap may replace those found
            // before; just the index is carried on.
            for (var i = 0; i < Buttons().Count; i++)
            {
                if (IsHarmless(Buttons()[i].Name))
                {
                    Game.Frames(20);
                    Game.Tap(Game.PointOf(Buttons()[i]));
                    Game.Frames(20);
                    pressed++;
                }

                // Some close the menu.
                Use(page);
            }
        }

        // Guards against passing with next to nothing found, for example if the lookup of buttons
        // no longer matched.
        Assert.True(pressed > 100);
    }

    [Fact]
    public void Resetting_leaves_nothing_of_the_player_behind()
    {
        Begin();
        Use("General", "Reset");
        Game.Until(() => Application.Current.IsQuitAsked);
        // The button merely asks for the end; the test carries it out before it looks at the
        // folder.
        Application.Current.End();
        Assert.Empty(Directory.GetFileSystemEntries(Persistence.PATH));
    }

    [Fact]
    public void A_crash_report_knows_the_device_the_build_the_player_and_the_place()
    {
        Begin();
        // The complete set of names is compared, so an additional tag fails the test just like a
        // missing one.
        Assert.Equal(
            [
                "KTSObject ActionID", "KTSObject GlobalSeed", "KTSObject SessionID", "KTSObject SessionSeed", "MBuildType", "MInstallVersion",
                "MLocation", "MMergeScreen", "MPlatform", "MProfileUserID", "MSessionID", "MState", "MVendorID", "MVersion", "ProfileUserSeed",
            ],
            Application.Current.Tags.Keys.Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("new", LocationEvent.UNLOCK)]
    [InlineData("passed", LocationEvent.FINISH)]
    [InlineData("on_end_timer", LocationEvent.TIMER_START)]
    [InlineData("complete", LocationEvent.COMPLETE)]
    [InlineData("not_passed", null)]
    [InlineData("initial", null)]
    public void A_place_gets_any_state_by_the_way_that_the_story_takes(string state, string? told)
    {
        Begin();
        var heard = new List<string>();
        // Injection is what connects the listener's handlers to the game's events.
        Get<Container>().Inject(new Listener(heard));
        // The same state is chosen twice, and the second time nothing changes. The event must
        // therefore be heard once, not twice, and for the states without an event not at all.
        for (var i = 0; i < 2; i++)
        {
            Use("Locations", "P_002MM/Choice", "P_002MM/Options/" + state);
            Assert.Equal(state, Get<LocationManager>().Get("P_002MM").Record.State);
        }

        Assert.Equal(told is null ? [] : [told], heard);
    }

    [Fact]
    public void The_empty_scene_leads_back_home()
    {
        Begin();
        Use("MemoryTest", "Load Empty Scene");
        Game.Until(() => Place == "MemoryTestState");
        Game.Seconds(1);
        // Nothing of the board may remain loaded, or the scene would be no use for measuring
        // memory.
        Assert.Empty(LoadedScenes.Current.FindAll<global::Game.Expedition.Entities.Entity>());
        Assert.Null(Game.TryFind("LocationQuestCheats"));

        // Switched on in the empty scene, the monitor has to outlive the trip home, where its text
        // is checked.
        Game.Tap("FrameMonitorSwitch");
        Game.Tap("Home");
        Game.Until(() => Place == "MetaState");
        Game.Seconds(1);
        // A frame at 60 per second takes 16.7 ms; the longest is the same because the frames are
        // of equal length here.
        Assert.True(Game.Shows("16.7 ms, longest 16.7 ms, "));
    }

    /// <summary>
    /// Taps alternate between on and off, so two leave no monitor and three leave one.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    public void The_monitor_is_there_once_or_not_at_all(int taps, int monitors)
    {
        Begin();
        for (var i = 0; i < taps; i++)
        {
            Game.Tap("FrameMonitorSwitch");
            Game.Seconds(0.5);
        }

        // Counted among the persistent roots, where a second monitor would survive changes of
        // scene.
        Assert.Equal(monitors, LoadedScenes.Current.Persistent.Roots.Count(root => root.SceneObject.Name == "[FrameMonitor]"));
    }

    /// <summary>
    /// Compares the whole name with upper and lower case, and serves for pages as well as for
    /// buttons.
    /// </summary>
    private static bool IsHarmless(string name) => !s_harmful.Contains(name);

    /// <summary>
    /// Keeps the buttons whose enclosing scroll view is "Entries", which leaves out the tabs and
    /// the game's own buttons.
    /// </summary>
    private static List<SceneObject> Buttons() =>
    [
        .. LoadedScenes.Current.FindAll<Button>().Select(button => button.SceneObject)
            .Where(button => button.GetInParents<ScrollView>()?.SceneObject.Name == "Entries"),
    ];

    /// <summary>
    /// Hears the four listed events and notes their types in order.
    /// </summary>
    private sealed class Listener(List<string> heard)
    {
        [Core.Events.EventHandler(LocationEvent.UNLOCK)]
        [Core.Events.EventHandler(LocationEvent.FINISH)]
        [Core.Events.EventHandler(LocationEvent.TIMER_START)]
        [Core.Events.EventHandler(LocationEvent.COMPLETE)]
        private void Hear(Core.Events.Event told) => heard.Add(told.Type);
    }
}
