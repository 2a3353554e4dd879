/*
 * Checks that a scenario step which waits for a busy character passes at once when that character
 * is already at work. The constructor lays out a small map with a keeper and an obstacle that
 * costs energy and time, and the test asks three times: before the work, during it and after a
 * restart. Each question runs a new scenario of one step, so no answer depends on an earlier one.
 */
using Game.Expedition.Features.Interaction;
using Game.Scenario;
using Game.Scenario.ScenarioSteps;
using Game.Tags;
using Game.TamselECS;

/// <summary>Steps about people who work.</summary>
public sealed class WorkStepTests : MapFixture
{
    public WorkStepTests()
    {
        Thing(
            'K',
            """ "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people", "behaviour": { "$type": "Character" } """,
            tags: "\"Keeper\"");
        Thing(
            'T',
            """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """,
            """{ "$type": "CharacterRequirement", "characters": ["Test/Blueprints/K"] }, { "$type": "InteractionCost", "packs": ["1 Energy"] }, { "$type": "InteractionTime", "duration": 100 }""",
            tags: "\"Meant\"");
        Enter("ssssss", "sKZsTs", "ssssss");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void Who_waits_until_somebody_works_is_content_when_they_do_so_already(double secondsLater)
    {
        Assert.False(IsPassed());
        // The request is put on the entity directly, without a tap. The step is then asked 0.1 or
        // 10.1 seconds later.
        Get<IEcsController>().GetEntity(Find('T').InstanceId).Add<InteractionRequest>();
        Host.Seconds(0.1 + secondsLater);
        Assert.True(IsPassed());
        Restart();
        Host.Seconds(1);
        Assert.True(IsPassed());
    }

    private static bool IsPassed()
    {
        // Stays false unless the success callback runs before Execute returns; a step that has to
        // wait counts as not passed.
        var isPassed = false;
        var step = new WaitCharacterBusyScenarioStepData { CharacterTagSelector = ITagSelector.Parse("Keeper"), TagSelector = ITagSelector.Parse("Meant") };
        Get<ScenarioManager>().Execute(new Scenario([step]), progress: null, () => isPassed = true, () => { });
        return isPassed;
    }
}
