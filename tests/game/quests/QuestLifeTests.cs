using Core.PlayerProfile;
using Game.Quests;
using Game.Tutorial;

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
}
