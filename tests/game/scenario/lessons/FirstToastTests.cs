/*
 * Plays two lessons in a row in the running game, and judges them by what the profile counts as
 * passed, which step it has stored, where the hand points and what Leftovers still finds. The
 * fixture has concluded the quests before M_001ML_Quest02 and completed the scripts before the
 * first lesson, so each test begins at home with both still to come. Several tests let PlayUntil
 * act up to a chosen step and interfere there, with a restart, flour taken away or another window.
 * Then they play on until the second lesson is passed, or check that nothing holds the player.
 */
using System.Numerics;
using Core.Events;
using Core.GameState;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Scenes;
using Game.Core;
using Game.Crafting.UI;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Merge.Configs;
using Game.Quests;
using Game.Tutorial;
using Game.UI;
using Game.UI.Transition;

/// <summary>The way from the flour on the board to the first toast.</summary>
public sealed class FirstToastTests() : HomeFixture("M_001ML_Quest02", WayOffBoard)
{
    private const string WayOffBoard = "FarmContent14Tutorial";
    private const string Workshop = "FarmContent15Tutorial";

    [Fact]
    public void Hands_lead_off_the_board_and_to_the_toast()
    {
        PlayUntil(() => IsPassed(WayOffBoard));
        // The first lesson already counts as passed while its hand is up, so this is read before
        // another deed can take the hand away.
        Assert.Equal("MergeBoardBack", PointedAt());
        PlayUntil(() => IsPassed(Workshop));
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void The_flour_is_seen_before_the_board_goes_dark()
    {
        HearPeopleOut();
        Host.Tap("Merge board");
        Give("1 Bakes2", "2 Bakes1");
        Host.Seconds(2);
        // Locked pieces can't serve for the merge, so only free ones are taken, and their places
        // are noted before the drag changes the board.
        var grain = Get<IMergeContext>().Record.Board.Values
            .Where(piece => piece.Reference.AssetName == "Bakes1" && piece.NotLocked())
            .Select(piece => Host.PointOf(Get<MergeBoardManager>().GetItemCell(piece)!.SceneObject)).ToList();
        Host.Drag(grain[0], grain[1]);
        Assert.True(IsPassed(WayOffBoard));
        // Splits one second in two: half a second after the merge no veil may be there yet, and
        // after a whole one the hand must be on the way out.
        Host.Seconds(0.5);
        Assert.DoesNotContain("a veil", Leftovers.Find());
        Host.Seconds(0.5);
        Assert.Equal("MergeBoardBack", PointedAt());
    }

    [Fact]
    public void Who_ends_the_game_in_each_step_goes_on_there()
    {
        var steps = new HashSet<string>();
        while (!IsPassed(Workshop))
        {
            // Add is true only for a step not seen before, so play stops once in each. At Step1 it
            // stops and restarts; back at Step1 Add gives false, and play goes on to Step2. Before
            // the lesson begins the step is null and nothing is added.
            PlayUntil(() => IsPassed(Workshop) || (StepOf(Workshop) is { } step && steps.Add(step)));
            Restart();
            Host.Seconds(1);
        }

        Assert.Equal(4, steps.Count);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_has_no_flour_left_is_free_to_make_more()
    {
        PlayUntil(() => IsPassed(WayOffBoard));
        Take("Bakes2");
        Player.Act();
        Assert.Empty(Leftovers.Find());
        PlayUntil(() => IsPassed(Workshop));
    }

    [Fact]
    public void Whose_flour_goes_just_before_the_hand_comes_is_led_nowhere_until_there_is_more()
    {
        PlayUntil(() => StepOf(Workshop) == "Step2");
        // Gives the game time to save, as Restart kills it; with no rest after the start, the test
        // can still act before the hand comes.
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Until(() => Get<Attention>().IsAwaited);
        Take("Bakes2");
        Host.Seconds(3);
        Assert.Empty(Leftovers.Find());
        // The lesson must wait in its step, neither going on nor counting as passed without flour.
        Assert.Equal("Step2", StepOf(Workshop));
        PlayUntil(() => IsPassed(Workshop));
    }

    [Fact]
    public void Who_leaves_just_before_the_hand_comes_is_told_what_people_want_elsewhere()
    {
        PlayUntil(() => StepOf(Workshop) == "Step2");
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Until(() => Get<Attention>().IsAwaited);
        _ = Get<IGameStateManager>().Enter<CoreState, DefaultTransition>(Get<LocationManager>().Get("P_001PE"));
        // This is the check itself: words must appear in the other place, and the player must get
        // through them within the 60 deeds of PlayUntil.
        HearPeopleOut();
    }

    [Fact]
    public void Who_comes_back_just_before_the_toast_is_ready_can_take_it()
    {
        PlayUntil(() => StepOf(Workshop) == "Step3");
        Restart();
        Host.Until(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        // Lets the cooking time run out while the arrow is already there. The ten deeds below
        // leave little room for detours.
        Host.Clock.Advance(TimeSpan.FromHours(1).TotalSeconds);
        PlayUntil(() => IsPassed(Workshop), deeds: 10);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_takes_the_toast_while_the_view_moves_there_is_free()
    {
        PlayUntil(() => StepOf(Workshop) == "Step4");
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Until(() => Host.CanTap("Merge board"));
        // Drags the map 300 by 200 pixels away, so that the lesson must move the view back. The
        // camera lock then shows that it is moving, and the tap falls into that time.
        Host.Drag(new Vector2(800, 400), new Vector2(1100, 600));
        Host.Until(() => Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Camera));
        Host.Tap("CraftResultTooltip");
        Host.Seconds(2);
        Assert.True(IsPassed(Workshop));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_looks_at_another_recipe_before_the_hand_comes_is_still_led_to_the_toast()
    {
        PlayUntil(() => StepOf(Workshop) == "Step1" && Get<AdvisorController>().IsActive<MapArrowModel>());
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, Find("M_001ML_Kitchen_02")!));
        Host.Until(() => Get<WindowManager>().IsShowCompleted(nameof(ProductionBuildingPopup)));
        LoadedScenes.Current.FindAll<RecipeTab>().Single(tab => tab.IsActiveAndEnabled && tab.Model.Recipe.Id == "Pancakes").Model.Click();
        Host.Seconds(1);
        PlayUntil(() => IsPassed(Workshop), deeds: 20);
    }

    [Fact]
    public void Another_lesson_that_points_at_the_kitchen_keeps_no_arrow_from_the_toast()
    {
        HearPeopleOut();
        var quests = Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile;
        // The first two entries keep their status; all later quests are concluded.
        foreach (var later in AssetStore.Current.LoadNow<MergeExpeditionAssetsConfig>("Locations/M_001ML_Assets")!.Quests.Skip(2))
        {
            quests.Get(later.Reference).Status = QuestStatus.Concluded;
        }

        // The first two packs are what brings the arrow in ImproveWorkshopTests; the last is the
        // flour for the toast.
        Give("1 Pots4", "1 Bakes4", "2 Bakes2");
        Host.Until(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        Host.Tap("Merge board");
        Host.Seconds(2);
        Host.Tap("Page/Home");
        Host.Until(() => StepOf(Workshop) == "Step1");
        Host.Seconds(4);
        Assert.Contains("an arrow", Leftovers.Find());
        // The first hand to show must be the one on the cook button, even though an arrow was
        // there before it.
        PlayUntil(() => PointedAt() is not null);
        Assert.Equal("RecipeMainCookButton", PointedAt());
        PlayUntil(() => IsPassed(Workshop));
    }

    [Theory]
    [MemberData(nameof(UnrulyPlayerTests.Seeds), MemberType = typeof(UnrulyPlayerTests))]
    public void Nobody_gets_stuck_who_does_something_else(int seed)
    {
        // The seed makes a failing run repeatable. Restarts may happen on the way, so Host must be
        // read anew from the fixture afterwards.
        MisbehaveUntil(() => IsPassed(Workshop), new Random(seed));
        Host.Seconds(5);
        Assert.Empty(Leftovers.Find());
    }

    /// <summary>
    /// Null while no such hand is active, which lets PlayUntil wait for one.
    /// </summary>
    private static string? PointedAt() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor;
}
