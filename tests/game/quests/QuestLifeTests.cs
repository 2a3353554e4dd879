/*
 * Runs the game without a screen and checks how quests pass through their initiation, activation,
 * completion and conclusion steps when the player travels, quits, opens the board or meets other
 * windows. Each test writes quests as JSON with Story.Add, calls SetDirty so that the manager
 * takes them up, and then lets game time pass with Seconds or Until. AddPaidQuest and Finish
 * belong together: one asks for an item and promises 7 Coin, the other hands that item over.
 * CountingStepModel.Count is static and outlives a game, so tests that read it set it to zero
 * first.
 */
using Core.ActionQueue;
using Core.Common;
using Core.Common.Extensions;
using Core.Events;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Driver;
using Engine.Files;
using Engine.Flows;
using Engine.Platform;
using Engine.Scenes;
using Engine.Ui;
using Game.DailyTasks.Controller;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Kovra;
using Game.Location;
using Game.Location.CameraControl;
using Game.Merge;
using Game.Meta;
using Game.Quests;
using Game.Tags;
using Game.Tutorial;
using Game.UI;
using Game.UI.Transition;

public sealed class QuestLifeTests : LocationFixture
{
    /// <summary>
    /// One step as JSON, to be spliced between the brackets of a step list; an empty string in its
    /// place leaves an empty list.
    /// </summary>
    private const string Talk = """{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }""";

    [Fact]
    public void A_step_that_the_player_leaves_begins_anew_at_the_next_visit()
    {
        using var game = Play();
        var quest = Story.Add("Long", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "initiationSteps": [
              { "$type": "RunScenarioDataStepConfig", "scenarioSteps": [{ "$type": "WaitScenarioStepData", "seconds": 100, "blockInput": false }] },
              { "$type": "SaveTutorialKeyStepConfig", "tutorialKey": "went on" }
            ]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(2);
        // Index 0 is the wait of 100 seconds, which has hardly begun after two.
        Assert.Equal(0, Get<IQuestProvider>().Profile.Get(quest).Step!.Index);

        game.Tap("Travel");
        Arrive(game, "MetaState");
        // Leaving stops the wait but must not count as finishing it, or the next step would have
        // saved this key.
        Assert.False(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("went on"));

        game.Until(() => game.CanTap("Travel"));
        game.Tap("Travel");
        Arrive(game, "CoreState");
        // The wait runs in full again: 90 seconds of this visit are still too few, while 15 more
        // make 105, enough to end it and let the next step save the key.
        game.Seconds(90);
        Assert.Equal(0, Get<IQuestProvider>().Profile.Get(quest).Step!.Index);
        game.Seconds(15);
        Assert.True(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("went on"));
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_part_misses_nothing_of_it_and_of_the_next()
    {
        using var game = Play();
        var quest = Story.Add("Parts", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "initiationSteps": [
              { "$type": "CountingStepConfig" },
              { "$type": "RunScenarioDataStepConfig", "scenarioSteps": [{ "$type": "WaitScenarioStepData", "seconds": 100, "blockInput": false }] }
            ],
            "activationSteps": [
              { "$type": "CountingStepConfig" },
              { "$type": "SaveTutorialKeyStepConfig", "tutorialKey": "too early" }
            ]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(2);
        game.Tap("Travel");
        Arrive(game, "MetaState");
        // Had the broken-off wait counted as done, the activation steps would have followed and
        // saved this key while the place was closing.
        Assert.False(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("too early"));

        game.Until(() => game.CanTap("Travel"));
        game.Tap("Travel");
        Arrive(game, "CoreState");
        game.Seconds(2);
        // Index 1 is the wait again: the counting step before it was done at the first visit and
        // is not the place to resume from.
        Assert.Equal(1, Get<IQuestProvider>().Profile.Get(quest).Step!.Index);
    }

    [Fact]
    public void Whoever_quits_at_the_end_of_a_quest_sees_the_rest_of_it_at_the_next_start_and_is_paid_once()
    {
        // Two counting steps enclose a wait of 10 seconds, so the count tells how far the
        // conclusion has come: 1 during the wait, 2 after it.
        const string Quest = """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin", "rewards": ["7 Coin"] },
            "conclusionSteps": [
              { "$type": "CountingStepConfig" },
              { "$type": "RunScenarioDataStepConfig", "scenarioSteps": [{ "$type": "WaitScenarioStepData", "seconds": 10, "blockInput": false }] },
              { "$type": "CountingStepConfig" }
            ]
            """;
        CountingStepModel.Count = 0;
        int coins;
        using (var game = Play())
        {
            coins = Coins;
            Story.Add("End", Quest);
            Get<QuestManager>().SetDirty();
            game.Seconds(8);
            // Eight seconds are enough for the first count but not for the wait, so the game is
            // closed in the middle of the conclusion.
            Assert.Equal(1, CountingStepModel.Count);
        }

        using (var game = Play())
        {
            // Added under the same name as before, so that the progress saved by the first game
            // applies to it.
            var quest = Story.Add("End", Quest);
            Get<QuestManager>().SetDirty();
            game.Seconds(8);
            // Still 1, because the first step is not repeated. The wait starts over, so 8 seconds
            // do not end it, but 16 do, and the count becomes 2.
            Assert.Equal(1, CountingStepModel.Count);
            game.Seconds(8);
            Assert.Equal(2, CountingStepModel.Count);
            Assert.True(Get<QuestManager>().IsQuestConcluded(quest));
            // The reward is compared with the balance from before the first game, so a second
            // payment at the restart would show as 14 more.
            Assert.Equal(coins + 7, Coins);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_goes_during_a_talk_misses_nothing_that_waits_behind_it(bool quits)
    {
        CountingStepModel.Count = 0;
        using var game = Play();
        Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "activationSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }]
            """);
        // This quest waits its turn behind the talk; its counting step would run if closing the
        // dialog let the queue move on.
        Story.Add("Side", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "initiationSteps": [{ "$type": "CountingStepConfig" }]
            """);
        Get<QuestManager>().SetDirty();
        game.Until(() => game.TryFind("DialogWindow") is not null);
        game.Seconds(1);
        if (quits)
        {
            Application.Current.End();
        }
        else
        {
            // Remembers the present container, because entering another state replaces it; a
            // different one shows that the old place has been left.
            var place = ContainerContext.Instance.Container;
            _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
            game.Until(() => ContainerContext.Instance.Container != place);
        }

        // Neither way of going may release the waiting quest on the way out.
        Assert.Equal(0, CountingStepModel.Count);
    }

    [Fact]
    public void People_talk_about_a_quest_only_when_the_player_has_left_the_board()
    {
        using var game = Play();
        game.Tap("Merge board");
        Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "conclusionSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }]
            """);
        Get<QuestManager>().SetDirty();
        // Four seconds would be time enough for the dialog if the board did not hold it back.
        game.Seconds(4);
        Assert.Null(game.TryFind("DialogWindow"));
        game.Tap("Page/Home");
        game.Until(() => game.TryFind("DialogWindow") is not null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void People_speak_only_of_what_is_still_there(bool isThere)
    {
        using var game = Play();
        var map = Get<IExpeditionContext>().Model!.Map!;
        if (!isThere)
        {
            // Takes the talk's subject off the map before the quest is added, so the dialog step
            // finds nothing to speak of.
            map.RemoveEntity(map.Entities.Single(thing => thing.Tags.Contains("Wreck")));
        }

        var quest = Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "activationSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog", "subject": "Wreck" }]
            """);
        Get<QuestManager>().SetDirty();
        // Waits for whichever comes first, the window or the end of the quest, so that the next
        // line can tell the two cases apart.
        game.Until(() => game.TryFind("DialogWindow") is not null || Get<QuestManager>().IsQuestConcluded(quest));
        Assert.Equal(isThere, game.TryFind("DialogWindow") is not null);
    }

    [Theory]
    [InlineData("")]
    [InlineData(Talk)]
    public void What_a_quest_gives_flies_from_its_place_also_after_a_talk(string talk)
    {
        using var game = Play();
        AddPaidQuest(conclusion: talk);
        // Gives the card time to appear, since the reward is to fly from there.
        game.Seconds(6);
        var coins = Coins;
        Finish();
        if (talk.Length > 0)
        {
            game.Until(() => game.TryFind("DialogWindow/Skip") is not null);
            game.Seconds(1);
            game.Tap("DialogWindow/Skip");
        }

        game.Until(() => Coins > coins);
        // The balance rises before the flight is over, so a projectile must still be in the air
        // shortly afterwards.
        game.Seconds(0.2);
        Assert.NotNull(game.TryFind("UIProjectile"));
        game.Until(() => game.TryFind("Quests/Quest") is null);
    }

    [Theory]
    [InlineData("Settings", "Body/Close")]
    [InlineData("Merge board", "Page/Home")]
    public void Whoever_looks_elsewhere_when_a_quest_ends_sees_it_afterwards(string away, string back)
    {
        using var game = Play();
        AddPaidQuest();
        game.Seconds(6);
        game.Tap(away);
        game.Seconds(1);
        var coins = Coins;
        Finish();
        game.Seconds(3);
        // The item has been handed over, but the reward is held back as long as the settings or
        // the board cover the map.
        Assert.Equal(coins, Coins);

        game.Tap(back);
        game.Until(() => Coins > coins);
        game.Seconds(0.2);
        Assert.NotNull(game.TryFind("UIProjectile"));
        // Exactly one reward of 7 is paid after the return, and only then do the tick and the
        // removal of the card follow.
        Assert.Equal(coins + 7, Coins);
        game.Until(() => IsTicked(game));
        game.Until(() => game.TryFind("Quests/Quest") is null);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_quest_that_ends_quietly_waits_for_nobody_and_leaves_the_map_without_a_tick(bool isOnBoard)
    {
        using var game = Play();
        // With showCompletion set to false the end needs no audience, so the quest need not wait
        // for the map as the paid quests here do.
        var quest = Story.Add("Quiet", """
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "Common/Items/MetaEnergy", "count": 1, "showCompletion": false,
              "name": "ui.ok", "icon": "items/coin"
            }
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(6);
        Assert.NotNull(game.TryFind("Quests/Quest"));
        if (isOnBoard)
        {
            game.Tap("Merge board");
            game.Seconds(1);
        }

        Finish();
        // Half a second must do in both cases, with the board open or closed.
        game.Seconds(0.5);
        Assert.True(Get<QuestManager>().IsQuestConcluded(quest));
        if (isOnBoard)
        {
            game.Tap("Page/Home");
            game.Seconds(1);
        }

        // The card has to be gone by now; a tick would have kept it there for a while.
        Assert.Null(game.TryFind("Quests/Quest"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_quest_with_a_card_ends_on_the_board_while_another_waits_for_the_map(bool hadToQueue)
    {
        using var game = Play();
        // Side asks for MetaEnergy and has to wait for the map, while the quest for Driftwood2 can
        // end on the board. Each pays 7 Coin.
        var side = AddPaidQuest(name: "Side");
        var card = AddPaidQuest("Driftwood2");
        game.Seconds(6);
        var coins = Coins;
        var other = new EndlessAction();
        if (hadToQueue)
        {
            // Occupies the queue so that the end of Side, which comes right after, has to line up
            // while the player is still on the map. It gets its turn only when the board is open.
            Get<IActionQueue>().Execute(QuestQueueActionPriorities.QuestLaunch, other, immediately: true);
            Finish();
        }

        game.Tap("Merge board");
        game.Seconds(1);
        if (hadToQueue)
        {
            // Frees the queue with the board open, so Side comes up at a moment when it cannot be
            // shown.
            other.Complete();
        }
        else
        {
            Finish();
        }

        game.Seconds(1);
        Finish("Driftwood2");
        game.Until(() => Get<QuestManager>().IsQuestConcluded(card));
        // Side has its item but does not even count as completed yet, and the balance has grown by
        // 7 for the other quest alone.
        Assert.False(Get<QuestManager>().IsQuestCompleted(side));
        Assert.Equal(coins + 7, Coins);

        game.Tap("Page/Home");
        game.Until(() => IsTicked(game));
        game.Until(() => Get<QuestManager>().IsQuestConcluded(side));
        // Both rewards together, 7 and 7, each paid once.
        Assert.Equal(coins + 14, Coins);
    }

    [Theory]
    [InlineData("activationSteps")]
    [InlineData("conclusionSteps")]
    public void A_quest_with_a_card_ends_on_the_board_while_a_talk_waits_for_the_map(string part)
    {
        using var game = Play();
        var card = AddPaidQuest("Driftwood2");
        game.Seconds(6);
        // Holds the player's attention until the board is open, so that neither the talk nor the
        // new level can show up on the map before that.
        using (Get<Attention>().Hold())
        {
            // Enough experience for a new level, whose window then competes with the talk.
            Finish("Experience", 100);
            Story.Add("Talk", $$"""
                "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin", "hidden": true }, "{{part}}": [{{Talk}}]
                """);
            Get<QuestManager>().SetDirty();
            game.Seconds(1);
            game.Tap("Merge board");
            game.Seconds(1);
        }

        // Read after the experience and the talk are under way, so the difference below comes from
        // the card's quest alone.
        var coins = Coins;
        Finish("Driftwood2");
        game.Until(() => Get<QuestManager>().IsQuestConcluded(card));
        Assert.Equal(coins + 7, Coins);
        Assert.Null(game.TryFind("DialogWindow"));

        // There, it still comes before the new level.
        game.Tap("Page/Home");
        // Accepts either window, so that a level window that came first makes the tap on Skip fail
        // instead of being waited out.
        game.Until(() => game.TryFind("DialogWindow/Skip") is not null || game.TryFind("LevelUpWindow") is not null);
        game.Seconds(1);
        game.Tap("DialogWindow/Skip");
        game.Until(() => game.TryFind("LevelUpWindow") is not null);
    }

    [Fact]
    public void A_quest_with_a_card_ends_on_the_board_while_the_steps_at_the_end_of_another_take_their_time()
    {
        using var game = Play();
        // Its item is MetaEnergy, and after it is given the completion steps take another 3
        // seconds.
        var slow = Story.Add("Slow", """
            "task": { "$type": "ItemAddedTaskConfig", "reference": "Common/Items/MetaEnergy", "count": 1, "name": "ui.ok", "icon": "items/coin" },
            "completionSteps": [{ "$type": "RunScenarioDataStepConfig", "scenarioSteps": [{ "$type": "WaitScenarioStepData", "seconds": 3, "blockInput": false }] }]
            """);
        var card = AddPaidQuest("Driftwood2");
        game.Seconds(6);
        Finish();
        game.Seconds(1);
        game.Tap("Merge board");
        // Together with the second before, this outlasts the 3 seconds, so the slow quest's steps
        // run out while the board is open. Its conclusion must still wait for the map without
        // blocking the other quest.
        game.Seconds(3);
        Finish("Driftwood2");
        game.Until(() => Get<QuestManager>().IsQuestConcluded(card));
        Assert.False(Get<QuestManager>().IsQuestConcluded(slow));
        game.Tap("Page/Home");
        game.Until(() => Get<QuestManager>().IsQuestConcluded(slow));
    }

    [Fact]
    public void A_quest_with_a_card_ends_on_the_board_that_is_opened_in_the_breath_before_a_window_would_come()
    {
        const string window = "DailyTasksView";
        using var game = Play();
        var card = AddPaidQuest("Pots2");
        // Marks the daily tasks as started and their window as last shown a day ago, which makes
        // the window due again.
        var daily = Get<DailyTasksController>().DailyTasksRecord;
        (daily.IsStarted, daily.DailyTasksWindowShown) = (true, TimeMachine.Now.AddDays(-1));
        Preferences.Current.Set("TutorialManager.active", 0);
        game.Tap("Travel");
        Arrive(game, "MetaState");
        Finish();
        Story.Add("Talk", $$"""
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin", "hidden": true }, "conclusionSteps": [{{Talk}}]
            """);
        Get<QuestManager>().SetDirty();
        game.Until(() => game.TryFind("DialogWindow/Skip") is not null);
        game.Seconds(1);
        game.Tap("DialogWindow/Skip");
        // The talk has just ended and the board can be tapped, but the due window has not opened.
        // The tap 0.2 seconds later falls into this gap.
        game.Until(() => game.TryFind("DialogWindow") is null && game.CanTap("Merge board"));
        game.Seconds(0.2);
        game.Tap("Merge board");
        game.Seconds(2);
        Finish("Pots2");
        game.Until(() => Get<QuestManager>().IsQuestConcluded(card));
        // The due window may not open over the board, nor keep the quest there from ending; it
        // comes after the return to the page.
        Assert.Null(game.TryFind(window));
        game.Tap("Page/Home");
        game.Until(() => game.TryFind(window) is not null);
    }

    [Fact]
    public void A_card_shows_where_things_come_from_if_the_author_wants_that()
    {
        using var game = Play();
        Story.Add("Shaken", """
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "Common/Items/Driftwood1", "count": 6,
              "name": "ui.ok", "icon": "items/coin", "tooltipIcon": "map/objects/tree_pine"
            }
            """);
        Get<QuestManager>().SetDirty();
        // Searches the pictures of the whole scene by name, as the tooltip's icon is the thing to
        // be found and not a certain widget.
        game.Until(() => LoadedScenes.Current.FindAll<Image>().Any(image => image.Picture?.Name == "map/objects/tree_pine"));
    }

    [Fact]
    public void No_quest_on_the_board_waits_until_the_list_of_the_day_has_been_seen()
    {
        using var game = Play();
        var quest = AddPaidQuest("Pots2");
        // The same state as a day-old list: started, and its window due again.
        var daily = Get<DailyTasksController>().DailyTasksRecord;
        (daily.IsStarted, daily.DailyTasksWindowShown) = (true, TimeMachine.Now.AddDays(-1));

        // Nobody has a list of the day when they first come home.
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(quest).Status = QuestStatus.Initiated;
        game.Tap("Travel");
        game.Until(() => game.CanTap("Merge board"));
        game.Tap("Merge board");
        game.Seconds(3);
        var coins = Coins;
        Finish("Pots2");
        // The reward arrives although the list is due and unseen, and the check after it shows
        // that the list did not open in between.
        game.Until(() => Coins > coins);
        Assert.Null(game.TryFind("DailyTasksView"));
        game.Tap("Page/Home");
        game.Until(() => game.TryFind("DailyTasksView") is not null);
    }

    [Fact]
    public void The_last_quest_of_a_place_leads_home_when_the_player_has_seen_all_others_end()
    {
        using var game = Play();
        Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.M001MLQuest07Map);
        // Its conclusion step closes the location, so it has to come after whatever else is still
        // to be seen there.
        AddPaidQuest("Driftwood1", """{ "$type": "LocationCompleteStepConfig" }""", "Last");
        var side = AddPaidQuest(name: "Side");
        game.Seconds(6);
        game.Tap("Merge board");
        game.Seconds(1);
        // The last quest is finished first on purpose. If the order of finishing decided, the
        // player would be led away before the end of Side.
        Finish("Driftwood1");
        Finish();
        game.Tap("Page/Home");
        game.Until(() => game.CanTap("Continue"));
        game.Seconds(1);
        game.Tap("Continue");
        // Side has to be concluded before the game arrives in MetaState.
        game.Until(() => Get<QuestManager>().IsQuestConcluded(side));
        Arrive(game, "MetaState");
    }

    [Fact]
    public void Whoever_quits_before_they_have_seen_the_end_of_a_quest_sees_it_at_the_next_start_and_is_paid_once()
    {
        int coins;
        using (var game = Play())
        {
            AddPaidQuest();
            game.Seconds(6);
            game.Tap("Merge board");
            game.Seconds(1);
            coins = Coins;
            Finish();
            // The board is still open when the game closes, so the end of the quest has been
            // earned but neither seen nor paid.
            game.Seconds(3);
        }

        using (var game = Play())
        {
            AddPaidQuest();
            // No item is given in this game: the tick can only come from what the first one saved.
            game.Until(() => IsTicked(game));
            game.Seconds(3);
            Assert.Equal(coins + 7, Coins);
        }
    }

    [Fact]
    public void What_a_quest_gives_waits_for_the_end_of_the_talk_also_when_something_else_is_given()
    {
        using var game = Play();
        // The reward should come after the talk at the end, and the talk in turn has to wait for
        // the map.
        AddPaidQuest(wish: "Driftwood2", Talk);
        game.Seconds(6);
        game.Tap("Merge board");
        game.Seconds(1);
        var coins = Coins;
        Finish("Driftwood2");
        game.Seconds(2);
        // The card has left by now, though its reward is still owed.
        Assert.Null(game.TryFind("Quests/Quest"));
        game.Tap("Page/Home");
        game.Until(() => game.TryFind("DialogWindow/Skip") is not null);
        // Pays out what is pending, as another gift would do during the talk. The quest's 7 Coin
        // must not go along with it.
        Get<Core.RewardManager.RewardManager>().Apply();
        Assert.Equal(coins, Coins);

        game.Seconds(1);
        game.Tap("DialogWindow/Skip");
        game.Until(() => Coins > coins);
        game.Seconds(0.2);
        Assert.NotNull(game.TryFind("UIProjectile"));
        Assert.Equal(coins + 7, Coins);
    }

    [Fact]
    public void A_quest_that_ends_in_the_moment_in_which_the_board_closes_is_seen()
    {
        using var game = Play();
        AddPaidQuest();
        game.Seconds(6);
        game.Tap("Merge board");
        game.Seconds(1);
        // Injecting the watch subscribes its handler, so the item is handed over inside the event
        // that hides the board, between the two views.
        ContainerContext.Instance.Container!.Inject(new BoardWatch(() => Finish()));
        game.Tap("Page/Home");
        game.Until(() => IsTicked(game));
    }

    [Fact]
    public void A_chest_opens_before_its_quest_is_ticked_and_people_talk_after_that()
    {
        using var game = Play();
        // Stays open until the test completes it, so the chest's arrival remains unfinished while
        // the quest is already being taken up.
        var presentation = new FlowSource();
        var chest = ConsumablePack.Parse("1 TideChest");
        Assert.True(Get<ItemManager>().Apply(new Transaction(chest, "test", new TransactionContext(presentation))));
        Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "conclusionSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(4);
        // Ends the chest's presentation, after which its popup can be opened.
        presentation.TrySetResult();
        game.Seconds(2);
        game.Tap("RewardChestPopup/Body/Open");
        game.Seconds(2);
        // The open popup holds the tick back; taking the contents releases it.
        Assert.False(IsTicked(game));
        game.Tap("RewardChestPopup/Body/Take");
        game.Until(() => IsTicked(game));
        // At the moment of the tick there must be no dialog yet, which fixes the order: chest,
        // tick, talk.
        Assert.Null(game.TryFind("DialogWindow"));
        game.Until(() => game.TryFind("DialogWindow") is not null);
    }

    /// <summary>Wherever the player has looked before: far away, or so that the thing would lie right behind the words.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(3.8f)]
    public void People_show_what_they_speak_of(float above)
    {
        using var game = Play();
        Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "activationSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog", "subject": "Shelter1" }]
            """);
        var hut = Get<IExpeditionContext>().Model!.Map!.GetEntities(ITagSelector.Parse("Shelter1"), isReachable: false).Single();
        var place = hut.GetPivot(PivotType.Middle).WorldPosition;
        // Moves the camera at once to a point above the hut, so the test starts with the hut
        // outside the part that counts as seen.
        _ = Get<CameraController>().ScrollToAsync(place with { Y = place.Y + above }, duration: 0);
        Assert.False(IsSeen());
        Get<QuestManager>().SetDirty();
        game.Until(() => game.TryFind("Stage/Box/Bubble") is not null);
        game.Seconds(1);
        Assert.True(IsSeen());
        // Being in view is not enough: the speech bubble may not cover the hut either.
        Assert.False(game.Find("Stage/Box/Bubble").Rect.GetBounds().Overlaps(hut.GetBounds()));

        // Seen means well inside the view: between 0.25 and 0.75 across and between 0.35 and 0.9
        // in height, limits excluded. A place at (0.5, 0.3) is on the screen but fails because of
        // its height.
        bool IsSeen() => Get<CameraController>().GetViewportPosition(place) is { X: > 0.25f and < 0.75f, Y: > 0.35f and < 0.9f };
    }

    /// <summary>
    /// Adds a quest that wants one piece of the given item and pays 7 Coin. The conclusion is
    /// spliced into the step list, so the default gives an empty list. Tests with two such quests
    /// give them different names and wishes, so that each can be finished alone.
    /// </summary>
    private static QuestReference AddPaidQuest(string wish = "MetaEnergy", string conclusion = "", string name = "Paid")
    {
        var quest = Story.Add(name, $$"""
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "Common/Items/{{wish}}", "count": 1,
              "name": "ui.ok", "icon": "items/coin", "rewards": ["7 Coin"]
            },
            "conclusionSteps": [{{conclusion}}]
            """);
        Get<QuestManager>().SetDirty();
        return quest;
    }

    /// <summary>
    /// Hands items over as an ordinary transaction, which the quests' item tasks notice:
    /// Finish("Experience", 100) applies the pack "100 Experience". It names no quest, so whichever
    /// one waits for that item moves on.
    /// </summary>
    private static void Finish(string wish = "MetaEnergy", int amount = 1) =>
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse($"{amount} {wish}"), "test"));

    /// <summary>
    /// A missing picture fails the pattern just as an inactive one does, so this can be polled
    /// before the card exists.
    /// </summary>
    private static bool IsTicked(HeadlessHost game) => game.TryFind("Picture/Done") is { IsActive: true };

    /// <summary>
    /// Runs the given action when the board hides; it hears the event only after it has been
    /// injected into the container.
    /// </summary>
    private sealed class BoardWatch(Action onClose)
    {
        [EventHandler(MergeScreenEvent.HIDE)]
        private void OnClose() => onClose();
    }

    /// <summary>
    /// Adds no end of its own, so it occupies the queue until a test calls Complete.
    /// </summary>
    private sealed class EndlessAction : QueueAction;

    /// <summary>
    /// Looks the balance up anew at each use, so tests must store it before the step whose effect
    /// they measure.
    /// </summary>
    private static int Coins => Get<ItemManager>().Get<ConsumablePack>(Get<Game.Items.ItemConfig>().Coin).Amount;
}
