/*
 * Plays the game from the reef island and checks the world map, the trips between islands, and
 * what finishing an island pays. Tests start with Play, bring the player to the wanted point
 * through LocationManager, KnowTheWay or quests added to Story, and then tap through the windows
 * with waits between. A quest added to Story is followed by SetDirty on the QuestManager before
 * the test waits for its effect. State is "MetaState" at home and "CoreState" on an island, so it
 * can't tell one island from another.
 */
using Core.Common;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Platform;
using Engine.Scenes;
using Engine.Text;
using Game.Common;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Map.ExpeditionComplete;
using Game.Merge;
using Game.Merge.Configs;
using Game.Quests;
using Game.Tutorial;
using Game.UI;
using Shared.TaskUtils;

public sealed class WorldMapTests : LocationFixture
{
    private const string Reef = "P_001PE";
    private const string Marsh = "P_002MM";

    [Fact]
    public void The_map_leads_home_and_to_the_islands_that_are_open()
    {
        using var game = Play();
        KnowTheWay();
        game.Tap("Ways/Open/Map");
        game.Seconds(1);
        game.Tap("Buttons/Home");
        Arrive(game, "MetaState");

        game.Tap("Ways/Open/Map");
        game.Seconds(1);
        game.Tap(Marsh);
        game.Seconds(1);
        // The marsh has not been unlocked here, so tapping it must leave the player at home.
        Assert.Equal("MetaState", State);
        game.Tap(Reef);
        Arrive(game, "CoreState");
    }

    [Fact]
    public void Setting_sail_leads_to_a_new_island_then_to_the_last_visited_that_is_not_finished_and_else_to_the_map()
    {
        using var game = Play();
        var locations = Get<LocationManager>();
        // Each row names the island the player should be on and a change made at home before
        // sailing again. From the reef, unlocking the marsh leads there; with no change the marsh
        // comes again; once it is finished the reef follows; once both are finished the map opens.
        foreach (var (island, change) in new (string, Action)[]
        {
            (Reef, () => locations.Unlock(Marsh)),
            (Marsh, static () => { }),
            (Marsh, () => locations.FinishLocation(Marsh)),
            (Reef, () => locations.FinishLocation(Reef)),
        })
        {
            // Checked at the start of a round, this confirms where the round before has led. The
            // last round's result is checked after the loop.
            Assert.Equal((island, LocationState.ACTIVE_NOT_PASSED), (Get<ILocationContext>().LocationModel!.ID, Record(island).State));
            game.Tap("Travel");
            Arrive(game, "MetaState");
            change();
            game.Tap("Travel");
            // The last round never reaches an island, so the wait also accepts the selection
            // window.
            game.Until(() => State == "CoreState" || game.TryFind("MapSelectionWindow") is not null);
            game.Seconds(0.5);
        }

        Assert.NotNull(game.TryFind("MapSelectionWindow"));
    }

    [Fact]
    public void Who_does_not_know_the_way_yet_sees_only_the_own_island_and_gets_home()
    {
        using var game = Play();
        game.Tap("Ways/Open/Map");
        game.Seconds(1);
        Assert.True(game.Shows("Still in the fog"));
        Assert.Null(game.TryFind(Marsh));
        // The player is on the reef already, and the map has to stay open for the Home button
        // tapped next.
        game.Tap(Reef);
        game.Tap("Buttons/Home");
        Arrive(game, "MetaState");
    }

    [Fact]
    public void A_new_island_comes_out_of_the_fog_before_the_players_eyes_once_also_after_a_restart()
    {
        using (var game = Play())
        {
            KnowTheWay();
            Get<LocationManager>().Unlock(Marsh);
        }

        // Neither KnowTheWay nor Unlock is called again: both must come from what the first run
        // has saved.
        using (var game = Play())
        {
            // On the first opening the fog is there and gone within three seconds; on the second
            // it must not appear at all.
            foreach (var isNew in new[] { true, false })
            {
                game.Tap("Ways/Open/Map");
                game.Until(() => game.TryFind(Marsh) is not null);
                Assert.Equal(isNew, game.TryFind(Marsh + "/Fog") is not null);
                game.Seconds(3);
                Assert.Null(game.TryFind(Marsh + "/Fog"));
                game.Tap("Buttons/Close");
                game.Seconds(1);
            }
        }
    }

    [Fact]
    public void Whoever_leaves_a_finished_island_for_a_new_one_has_one_more_day_for_it()
    {
        using var game = Play();
        KnowTheWay();
        Get<LocationManager>().FinishLocation(Reef);
        game.Tap("Ways/Open/Map");
        game.Seconds(2.5);
        // The test never unlocks the marsh itself; it has become new through the game's own course
        // after the reef was finished.
        Assert.Equal(LocationState.ACTIVE_NEW, Record(Marsh).State);
        game.Tap(Marsh);
        game.Seconds(1);
        game.Tap("Page/Stay");
        game.Seconds(1);
        // Choosing to stay must not start the reef's last day.
        Assert.Equal(LocationState.ACTIVE_PASSED, Record(Reef).State);

        game.Tap(Marsh);
        game.Seconds(1);
        game.Tap("Page/Continue");
        // State is "CoreState" on the reef too, so the location is what shows that the trip has
        // been made.
        game.Until(() => State == "CoreState" && Get<LocationManager>().Location == Marsh);
        Arrive(game, "CoreState");
        Assert.Equal(LocationState.ACTIVE_NOT_PASSED, Record(Marsh).State);
        // The end time was set during the trip, so up to 20 seconds of the day may have passed by
        // now.
        Assert.InRange(Record(Reef).EndTime - TimeMachine.NowSeconds(), TimeMachine.DAY_IN_S - 20, TimeMachine.DAY_IN_S);

        // At most one day was left, so a whole day more reaches the end time for certain.
        game.Clock.Advance(TimeMachine.DAY_IN_S);
        game.Seconds(1);
        game.Tap("Ways/Open/Map");
        game.Seconds(3);
        Assert.Equal(LocationState.COMPLETE, Record(Reef).State);
    }

    [Fact]
    public void A_finished_island_gives_what_it_has_left_over_and_keeps_what_finds_no_room()
    {
        using var game = Play();
        var reef = (MergeExpeditionConfig)Get<LocationManager>().Get(Reef).Config;
        // A thousand pieces of the first chain's last stage are more than the board can take,
        // which forces part of the reward to be kept back.
        var tooMany = new ConsumablePack(reef.MergeBoard.Chains[0].Stages[^1].Item, 1000);
        ((IList<IPack>)reef.CompleteReward).Add(tooMany);
        var coins = Coins;
        Get<WindowManager>().Show(new ExpeditionCompleteModel(Reef));
        game.Seconds(2);
        game.Tap("Page/Continue");
        game.Seconds(1);
        // The coins arrive although the other pack finds no room.
        Assert.Equal(coins + 50, Coins);
        Assert.Contains(tooMany, Get<Core.RewardManager.RewardManager>().Owed.SelectMany(reward => reward.Packs));
    }

    [Fact]
    public void Whoever_quits_before_leaving_a_finished_island_is_paid_for_it_once()
    {
        const string Quest = """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "conclusionSteps": [{ "$type": "LocationCompleteStepConfig" }]
            """;
        // Taken before the first run and compared after the second, so the sum covers both: 50
        // more is one payment, 100 would be two.
        int coins;
        using (var game = Play())
        {
            coins = Coins;
            Story.Add("Last", Quest);
            Get<QuestManager>().SetDirty();
            game.Until(() => game.TryFind("ExpeditionCompleteWindow") is not null);
            // The run ends with the window open and Continue untapped, which is the quit being
            // tested.
            game.Seconds(3);
        }

        using (var game = Play())
        {
            Story.Add("Last", Quest);
            Get<QuestManager>().SetDirty();
            game.Until(() => game.TryFind("ExpeditionCompleteWindow") is not null);
            game.Seconds(2);
            game.Tap("ExpeditionCompleteWindow/Continue");
            game.Seconds(3);
            Assert.Equal(coins + 50, Coins);
        }
    }

    [Fact]
    public void Whoever_leaves_an_island_before_its_last_talk_has_finished_it_all_the_same()
    {
        using var game = Play();
        KnowTheWay();
        var coins = Coins;
        var last = Story.Add("Last", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "conclusionSteps": [
              { "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" },
              { "$type": "LocationCompleteStepConfig" }
            ]
            """);
        // Marked as concluded in the saved record, the quest has just its conclusion steps left:
        // the talk first, the completion after it.
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(last).Status = QuestStatus.Concluded;
        Get<QuestManager>().SetDirty();
        // The island counts as passed while the talk that precedes the completion step is still
        // unfinished.
        game.Until(() => Record(Reef).State == LocationState.ACTIVE_PASSED);
        game.Tap("Travel");
        game.Until(() => game.TryFind("ExpeditionCompleteWindow") is not null);
        game.Seconds(2);
        game.Tap("ExpeditionCompleteWindow/Continue");
        game.Seconds(3);
        // Leaving took over the completion: the player is paid and home without having seen the
        // talk.
        Assert.Equal(("MetaState", coins + 50), (State, Coins));

        // The talk waits there, and nothing of the rest comes twice.
        game.Tap("Travel");
        game.Seconds(2);
        game.Tap(Reef);
        game.Until(() => game.CanTap("DialogWindow/Skip"));
        game.Seconds(1);
        game.Tap("DialogWindow/Skip");
        game.Until(() => Get<QuestManager>().IsQuestConcluded(last));
        game.Seconds(3);
        // After the talk the completion step gets its turn, yet it must neither pay another 50
        // coins nor send the player home.
        Assert.Equal(("CoreState", coins + 50), (State, Coins));
    }

    [Fact]
    public void Nobody_is_taken_home_before_they_have_seen_what_the_last_quest_brings()
    {
        using var game = Play();
        KnowTheWay();
        var coins = Coins;
        Story.Add("Last", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin", "rewards": ["7 Coin"] },
            "conclusionSteps": [{ "$type": "LocationCompleteStepConfig" }]
            """);
        Get<QuestManager>().SetDirty();
        game.Until(() => game.TryFind("ExpeditionCompleteWindow") is not null);
        game.Seconds(2);
        game.Tap("ExpeditionCompleteWindow/Continue");
        // The moment matters: when the jump screen appears, the counter must already show
        // everything, since the player sees no more of the island afterwards.
        game.Until(() => game.TryFind(nameof(JumpScreen)) is not null);
        var counter = LoadedScenes.Current.FindAll<Widget>().First(widget => widget.Item.Equals(Get<Game.Items.ItemConfig>().Coin));
        // The 57 coins are 7 from the quest's task and 50 from the island. The label is read
        // instead of the stored amount because this is about what the player sees.
        Assert.Equal($"{coins + 57}", counter.SceneObject.GetInChildren<Label>()!.Text);
        Arrive(game, "MetaState");
    }

    [Fact]
    public void A_quest_that_ends_while_the_last_window_of_its_island_is_open_takes_nobody_home()
    {
        using var game = Play();
        KnowTheWay();
        using var quest = new CancellationTokenSource();
        // Built and injected by hand instead of through a quest, so that the test holds the token
        // the step runs under.
        var step = new LocationCompleteStepModel(new LocationCompleteStepConfig(), new QuestStepRecord(0));
        ContainerContext.Instance.Container!.Inject(step);
        // Not awaited, because the step is still running while its window is open.
        step.Execute(quest.Token).SafeForget();
        game.Seconds(2);
        // Cancelled before Continue is tapped; the window closes afterwards, but the step may no
        // longer travel.
        quest.Cancel();
        game.Tap("ExpeditionCompleteWindow/Continue");
        game.Seconds(3);
        Assert.Equal("CoreState", State);
    }

    [Fact]
    public void The_map_shows_where_the_quest_leads_whose_way_was_asked_for()
    {
        using var game = Play();
        KnowTheWay();
        Get<LocationManager>().Unlock(Marsh);
        Story.Add("Overseas", $$"""
            "task": { "$type": "LocationCompleteTaskConfig", "name": "ui.ok", "icon": "items/coin", "location": "{{Marsh}}" }
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(3);
        ((IQuestObjectiveSearch)Get<QuestManager>().Quests.Single().Task!).Search();
        game.Seconds(1);
        game.Tap("Ways/Open/Map");
        game.Seconds(1);
        // If no arrow is shown the anchor is null, and the comparison fails.
        Assert.Equal("Top_" + Marsh, Get<AdvisorController>().GetLifecycle<UIArrowModel>()?.Anchor);
        game.Seconds(2);
        // The quest mark belongs on the marsh alone, though the player is on the reef.
        Assert.Equal((true, false), (game.TryFind(Marsh + "/Quest") is not null, game.TryFind(Reef + "/Quest") is not null));
    }

    [Theory]
    [InlineData(LocationState.PENDING_UNLOCK, LocationState.ACTIVE_NEW)]
    [InlineData(LocationState.ACTIVE_PASSED, LocationState.ACTIVE_PASSED)]
    public void A_quest_unlocks_an_island_only_for_whoever_has_not_been_there(string before, string after)
    {
        using var game = Play();
        // Sets where the island stands before the quest starts. One waiting to be unlocked becomes
        // new, while a passed one must not fall back to new.
        Get<LocationManager>().SetState(Marsh, before);
        Story.Add("Unlock", $$"""
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "initiationSteps": [{ "$type": "LocationUnlockStepConfig", "location": "{{Marsh}}" }]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(3);
        Assert.Equal(after, Record(Marsh).State);
    }

    private static int Coins => Get<ItemManager>().Get<ConsumablePack>(Get<Game.Items.ItemConfig>().Coin).Amount;

    /// <summary>
    /// Null as long as the tag has not been set.
    /// </summary>
    private static string? State => Application.Current.Tags.GetValueOrDefault("MState");

    private static LocationRecord Record(string id) => Get<LocationManager>().Get(id).Record;

    // As somebody who has played up to the seventh quest at home.
    private static void KnowTheWay() => Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.M001MLQuest07Map);
}
