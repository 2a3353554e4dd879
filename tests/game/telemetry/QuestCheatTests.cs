/*
 * Checks that one tap on the quest cheat finishes quests of several task types. The constructor
 * defines things whose tags the selectors of the tasks look for; Play lays out the map, adds a
 * quest with the given task and waits for it to begin. Each test then taps, lets three seconds
 * pass and expects the list of quests to be empty, and some compare rows of the map too.
 */
using Core.Common;
using Game.Quests;
using Game.Scenario;

/// <summary>One tap does a quest, whatever it asks for.</summary>
public sealed class QuestCheatTests : MapFixture
{
    public QuestCheatTests()
    {
        Constants.Admin = true;
        Thing('A', """ "behaviour": { "$type": "Obstacle", "obstacleType": "Stone" }, "picture": "map/objects/driftwood" """, tags: "\"Prize\"");
        Thing(
            'H',
            """ "behaviour": { "$type": "Obstacle", "obstacleType": "Building" }, "picture": "map/objects/driftwood" """,
            """{ "$type": "InteractionCost", "packs": ["9 Coin"] }, { "$type": "Upgradable", "nextEntity": "Test/Views/N" }""",
            tags: "\"Old\"");
        Thing('N', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"New\"");
    }

    public override void Dispose()
    {
        // The flag is static and would otherwise carry over into other tests.
        Constants.Admin = false;
        base.Dispose();
    }

    [Fact]
    public void The_objects_of_the_quest_go_and_so_does_what_lies_between_them()
    {
        Play(""" "$type": "EntityNotExistTaskConfig", "selector": "Prize", "count": 2 """);
        Assert.Equal("wsAsdsAsw", Look()[2]);

        Host.Tap("LocationQuestCheats");
        Host.Seconds(3);
        // In the second of these rows both A and the d between them have become free ground; the d
        // in the row above lies outside and stays.
        Assert.Equal(["wsHssssdw", "wsssssssw"], Look()[1..3]);
        Assert.Empty(Get<QuestManager>().Quests);
    }

    [Fact]
    public void What_is_to_be_there_is_made_of_what_was_there()
    {
        Play(""" "$type": "EntityExistTaskConfig", "selector": "New", "searchSelector": "Old", "count": 1 """);
        Host.Tap("LocationQuestCheats");
        Host.Seconds(3);
        // H is tagged "Old" and its Upgradable names N, tagged "New", so the quest is met by
        // turning the one into the other in place.
        Assert.Equal("wsNssssdw", Look()[1]);
        Assert.Empty(Get<QuestManager>().Quests);
    }

    [Theory]
    [InlineData(""" "$type": "ItemCountTaskConfig", "reference": "Common/Items/Coin", "count": 500 """)]
    [InlineData(""" "$type": "ItemAddedTaskConfig", "reference": "Common/Items/Coin", "count": 500 """)]
    [InlineData(""" "$type": "LocationCompleteTaskConfig", "location": "P_002MM" """)]
    public void Other_quests_are_done_too(string task)
    {
        Play(task);
        Host.Tap("LocationQuestCheats");
        Host.Seconds(3);
        Assert.Empty(Get<QuestManager>().Quests);
    }

    [Fact]
    public void A_scenario_that_never_ends_doesn_t_hold_up_the_game()
    {
        Play(""" "$type": "ItemAddedTaskConfig", "reference": "Common/Items/Coin", "count": 5 """);
        var steps = new List<ScenarioStepData> { new EndlessStepData(), new EndlessStepData() };
        Get<ScenarioManager>().Execute(new Scenario(steps), null, null, null);

        Host.Tap("LocationQuestCheats");
        Host.Seconds(3);
        // The scenario must still be running, or the test would not show that the quest ended in
        // spite of it.
        Assert.True(Get<ScenarioManager>().IsRunning);
        Assert.Empty(Get<QuestManager>().Quests);
    }

    /// <summary>
    /// The task is a piece of JSON without braces, put in front of the name and icon.
    /// </summary>
    private void Play(string task)
    {
        Enter(
            "wwwwwwwww",
            "wsHssssdw",
            "wsAsdsAsw",
            "wsssZsssw",
            "wwwwwwwww");
        Story.Add("Test", $$""" "task": { {{task}}, "name": "ui.ok", "icon": "items/coin" } """);
        GoHome();
        Host.Until(() => Get<QuestManager>().Quests.Count == 1);
    }

    private sealed class EndlessStepData : ScenarioStepData<EndlessStep>;

    /// <summary>Wants to be asked again and again.</summary>
    private sealed class EndlessStep(EndlessStepData data, IReadOnlyList<object> parameters) : ScenarioStep(data, parameters)
    {
        /// <summary>
        /// Does nothing, so being told to complete doesn't end the step.
        /// </summary>
        public override void Complete()
        {
        }
    }
}
