using Core.Common;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Engine.Flows;
using Engine.Platform;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Location;
using Game.Location.CameraControl;
using Game.Meta;
using Game.Quests;
using Game.Tags;
using Game.Tutorial;
using Game.UI.Transition;

public sealed class QuestLifeTests : LocationFixture
{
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
        Assert.Equal(0, Get<IQuestProvider>().Profile.Get(quest).Step!.Index);

        game.Tap("Travel");
        Arrive(game, "MetaState");
        Assert.False(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("went on"));

        game.Tap("Travel");
        Arrive(game, "CoreState");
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
        Assert.False(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("too early"));

        game.Tap("Travel");
        Arrive(game, "CoreState");
        game.Seconds(2);
        Assert.Equal(1, Get<IQuestProvider>().Profile.Get(quest).Step!.Index);
    }

    [Fact]
    public void Whoever_quits_at_the_end_of_a_quest_sees_the_rest_of_it_at_the_next_start_and_is_paid_once()
    {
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
            Assert.Equal(1, CountingStepModel.Count);
        }

        using (var game = Play())
        {
            var quest = Story.Add("End", Quest);
            Get<QuestManager>().SetDirty();
            game.Seconds(8);
            Assert.Equal(1, CountingStepModel.Count);
            game.Seconds(8);
            Assert.Equal(2, CountingStepModel.Count);
            Assert.True(Get<QuestManager>().IsQuestConcluded(quest));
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
            var place = ContainerContext.Instance.Container;
            _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
            game.Until(() => ContainerContext.Instance.Container != place);
        }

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
        game.Seconds(4);
        Assert.Null(game.TryFind("DialogWindow"));
        game.Tap("Page/Home");
        game.Seconds(2);
        Assert.NotNull(game.TryFind("DialogWindow"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }""")]
    public void What_a_quest_gives_flies_from_its_place_also_after_a_talk(string talk)
    {
        using var game = Play();
        Story.Add("Paid", $$"""
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "Common/Items/MetaEnergy", "count": 1,
              "name": "ui.ok", "icon": "items/coin", "rewards": ["7 Coin"]
            },
            "conclusionSteps": [{{talk}}]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(6);
        var coins = Coins;
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("1 MetaEnergy"), "test"));
        if (talk.Length > 0)
        {
            game.Until(() => game.TryFind("DialogWindow/Skip") is not null);
            game.Seconds(1);
            game.Tap("DialogWindow/Skip");
        }

        game.Until(() => Coins > coins);
        game.Seconds(0.2);
        Assert.NotNull(game.TryFind("UIProjectile"));
        game.Until(() => game.TryFind("Quests/Quest") is null);
    }

    [Fact]
    public void People_talk_about_a_chest_only_when_the_player_has_seen_what_is_in_it()
    {
        using var game = Play();
        var presentation = new FlowSource();
        var chest = ConsumablePack.Parse("1 TideChest");
        Assert.True(Get<ItemManager>().Apply(new Transaction(chest, "test", new TransactionContext(presentation))));
        Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "conclusionSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(4);
        presentation.TrySetResult();
        game.Seconds(2);
        game.Tap("RewardChestPopup/Body/Open");
        game.Seconds(2);
        Assert.Null(game.TryFind("DialogWindow"));
        game.Tap("RewardChestPopup/Body/Take");
        game.Seconds(2);
        Assert.NotNull(game.TryFind("DialogWindow"));
    }

    [Fact]
    public void People_show_what_they_speak_of()
    {
        using var game = Play();
        Story.Add("Talk", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "activationSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog", "subject": "Beacon1" }]
            """);
        var beacon = Get<IExpeditionContext>().Model!.Map!.GetEntities(ITagSelector.Parse("Beacon1"), isReachable: false).Single();
        Assert.False(IsSeen());
        Get<QuestManager>().SetDirty();
        game.Until(() => game.TryFind("DialogWindow") is not null);
        game.Seconds(1);
        Assert.True(IsSeen());

        bool IsSeen() => Get<CameraController>().GetViewportPosition(beacon.GetPivot(PivotType.Middle).WorldPosition)
            is { X: > 0.2f and < 0.8f, Y: > 0.2f and < 0.8f };
    }

    private static int Coins => Get<ItemManager>().Get<ConsumablePack>(Get<Game.Items.ItemConfig>().Coin).Amount;
}
