/*
 * Checks when clouds lift, what that leaves in the record and what becomes of things beneath them.
 * A cloud watches a block of cells, given by an offset from its own cell and a size. The tests
 * clear obstacles in that block, let time pass and look at the map, whose last drawn row is y = 0.
 * The constructor declares the common kinds, and tests that need others declare them before they
 * call Enter.
 */
using Engine.Drawing;
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;

/// <summary>Clouds go when enough of what they watch has gone, and what stood in them comes into sight.</summary>
public sealed class CloudTests : MapFixture
{
    public CloudTests()
    {
        // The threshold is the share of watched obstacles that may be left: 0 wants them all gone,
        // 0.5 lets half of them stay. U names no threshold and lifts after the first.
        Thing('C', Cloud("""{ "$type": "CloudThreshold", "threshold": 0 }"""));
        Thing('H', Cloud("""{ "$type": "CloudThreshold", "threshold": 0.5 }"""));
        Thing('U', Cloud());
        Thing('i', """ "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "IgnoreUnlockZones" }] """);
    }

    [Theory]
    [InlineData('C', 4)]
    [InlineData('H', 2)]
    [InlineData('U', 1)]
    public void It_goes_when_no_more_than_its_share_is_left_and_stays_away(char cloud, int cleared)
    {
        Enter(
            "wwwwwwwww",
            $"wZs{cloud}sdsdw",
            "wssssdsdw",
            "wdsssissw",
            "wwwwwwwww");
        // Neither of these two counts: (1, 1) lies outside the watched block, and the i at (5, 1)
        // lies inside it but carries IgnoreUnlockZones.
        Clear(1, 1);
        Clear(5, 1);
        for (var i = 0; i < cleared; i++)
        {
            Host.Seconds(1.5);
            Assert.NotNull(At(3, 3));
            // Goes through (5, 3), (7, 3), (5, 2) and (7, 2), the four obstacles that count. With
            // a threshold of 0.5 the cloud lifts after the second, as 2 of 4 are left.
            Clear(5 + (2 * (i % 2)), 3 - (i / 2));
        }

        // The record names the cloud, number 2, at once, while the thing itself gets two seconds
        // to leave the map.
        Assert.Contains(Record.RemovedEntities, id => id == 2);
        Host.Seconds(2);
        Assert.Null(At(3, 3));
        Restart();
        Assert.Null(At(3, 3));
    }

    [Fact]
    public void It_waits_for_the_end_of_the_last_obstacle()
    {
        Enter("wwwwwwwww", "wZsCsdssw", "wwwwwwwww");
        var obstacle = At(5, 1)!;
        // Tell alone does not lift the cloud: it is still there three seconds later and goes once
        // the obstacle is off the map.
        Tell(obstacle);
        Host.Seconds(3);
        Assert.NotNull(At(3, 1));
        Map.RemoveEntity(obstacle);
        Host.Seconds(2);
        Assert.Null(At(3, 1));
    }

    [Fact]
    public void One_that_came_into_being_in_play_leaves_nothing_behind()
    {
        Enter("wwwwwwwww", "wZsCsdssw", "wwwwwwwww");
        // Puts a cloud added in play on the cell of the drawn one, number 2, and Restart builds
        // the map from that. When such a cloud goes, it is dropped from the added ones and must
        // not be listed as removed.
        Record.AddAddedEntities(new(500000, "Test/Views/C", new(3, 1)));
        Record.AddRemovedEntities(2);
        Restart();
        Clear(5, 1);
        Host.Seconds(2);
        Assert.Empty(Record.AddedEntities);
        Assert.DoesNotContain(500000, Record.RemovedEntities);
    }

    [Fact]
    public void The_player_may_leave_while_the_camera_is_on_its_way_to_one_that_lifts()
    {
        Enter(["ZsCsd" + new string('s', 25), .. Enumerable.Repeat(new string('s', 30), 20)]);
        var start = Camera.Main!.Transform.Position;
        Clear(4, 20);
        // Waits for the first movement of the camera, so that leaving falls into its journey.
        // Nothing is asserted; the test fails if leaving throws.
        Host.Until(() => Camera.Main.Transform.Position != start);
        LeaveAtOnce();
    }

    [Fact]
    public void What_it_watches_looks_covered_until_the_last_cloud_has_gone()
    {
        Thing('t', """
            "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "UnderCloudBehaviour" }],
            "picture": "map/objects/bush", "states": { "Covered": "map/objects/grass_tuft", "Uncovered": "map/objects/bush" }
            """);
        // A at x = 3 watches x 4 to 5 and B at x = 7 watches x 5 to 6, so the t at x = 5 belongs
        // to both. Clearing x = 4 lifts A, and t must stay covered because of B.
        Thing('A', """ "isFog": true, "behaviour": { "$type": "Cloud", "trackingAxialOffset": [1, 0], "trackingAxialSize": [2, 1] } """);
        Thing('B', """ "isFog": true, "behaviour": { "$type": "Cloud", "trackingAxialOffset": [-2, 0], "trackingAxialSize": [2, 1] } """);
        Enter("wwwwwwwww", "wZsAdtdBw", "wwwwwwwww");
        var state = At(5, 1)!.SceneObject.Get<Core.UI.StateView.StateViewContainer>()!;
        Assert.Equal("Covered", state.State);
        Clear(4, 1);
        Host.Seconds(2);
        Assert.Equal("Covered", state.State);
        Clear(6, 1);
        Host.Seconds(2);
        Assert.Equal("Uncovered", state.State);
    }

    [Fact]
    public void Whoever_stands_in_two_clouds_is_seen_and_can_be_called_when_both_have_gone()
    {
        // Being three cells wide, A covers x 2 to 4 and B x 3 to 5, so both lie over K at x = 4. A
        // watches x = 7 and B x = 8, so each Clear lifts one of them.
        const string Watches = """ "isFog": true, "size": [3, 1], "behaviour": { "$type": "Cloud", "trackingAxialOffset": [5, 0], "trackingAxialSize": [1, 1] } """;
        Thing('A', Watches);
        Thing('B', Watches);
        Thing('K', """ "behaviour": { "$type": "Character" }, "passable": "All", "figure": "map/characters/keeper", "skeleton": "figures/people" """);
        Enter("wwwwwwwwww", "wZABKssddw", "wwwwwwwwww");
        var keeper = At(4, 1)!;
        foreach (var (last, isSeen) in new[] { (7, false), (8, true) })
        {
            Clear(last, 1);
            Host.Seconds(4);
            Assert.Equal((isSeen, isSeen), (!keeper.IsInFog(), Get<CharactersManager>().GetJobRunners().Any()));
        }
    }

    [Fact]
    public void What_comes_into_being_in_play_is_hidden_in_a_cloud_and_looks_uncovered_elsewhere()
    {
        Thing('t', """
            "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "UnderCloudBehaviour" }],
            "picture": "map/objects/bush", "states": { "Covered": "map/objects/grass_tuft", "Uncovered": "map/objects/bush" }
            """);
        Thing('D', """ "behaviour": { "$type": "Obstacle" } """, """{ "$type": "Upgradable", "nextEntity": "Test/Views/t" }""");
        Thing('A', """ "isFog": true, "size": [2, 1], "behaviour": { "$type": "Cloud", "trackingAxialOffset": [3, 0], "trackingAxialSize": [1, 1] } """);
        Enter("wwwwwwwww", "wZADsdsDw", "wwwwwwwww");
        // The D at x = 7 stands free. The one at x = 3 is under A, which stays because the
        // obstacle it watches at x = 5 is not cleared. InteractionVerified makes each D become a
        // t.
        foreach (var (x, isHidden) in new[] { (7, false), (3, true) })
        {
            Get<IEcsController>().GetEntity(At(x, 1)!.InstanceId).Add<InteractionVerified>();
            Host.Seconds(2);
            Assert.Equal(("t", isHidden), (At(x, 1)!.EntityConfig.Id, At(x, 1)!.IsInFog()));
        }

        Assert.Equal("Uncovered", At(7, 1)!.SceneObject.Get<Core.UI.StateView.StateViewContainer>()!.State);
    }

    /// <summary>
    /// The block starts two cells to the right and two down: a cloud at (3, 3) watches x 5 to 7 and
    /// y 1 to 3. Doubled braces insert the components, single ones belong to the JSON.
    /// </summary>
    private static string Cloud(string components = "") => $$"""
        "group": "Clouds", "isFog": true,
        "behaviour": { "$type": "Cloud", "trackingAxialOffset": [2, -2], "trackingAxialSize": [3, 3] },
        "components": [{{components}}]
        """;
}
