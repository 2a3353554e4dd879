/*
 * Plays through ordered work from the first tap to the reward and checks what is seen and what is
 * recorded on the way. Obstacle and Leaving turn short component strings into things, which must
 * be registered before Enter or EnterRow places them. Use then orders the work with two taps, and
 * Host lets time pass until processes end or windows appear. In the coordinates x is the place of
 * a letter in its row, and y counts from the bottom row, starting at 0.
 */
using System.Numerics;
using Engine.Scenes;
using Game.Expedition.Characters;
using Game.Expedition.Entities.Views;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Maps;
using Game.FlyItems;
using Game.TamselECS;
using Game.UI;

/// <summary>What the player sees of work that they have ordered, and of those who do it.</summary>
public sealed class WorkTests : WorkFixture
{
    private const string ByKeeper = """{ "$type": "CharacterRequirement", "characters": ["Test/Blueprints/K"] }""";
    /// <summary>
    /// Keeps a thing on the map after its work is done, for tests that still look at it then.
    /// </summary>
    private const string Stays = """{ "$type": "MultipleEntity" }""";
    private const string AtOnce = """{ "$type": "DestroyReaction" }""";
    /// <summary>
    /// The farewell takes 30 seconds, which leaves a time when the work is over but the thing still
    /// stands.
    /// </summary>
    private const string Slowly = """{ "$type": "DestroyReaction", "action": { "$type": "Delay", "duration": 30 } }""";
    private const string Rests = """{ "$type": "Cooldown", "duration": 6 }""";

    /// <summary>
    /// Registers the keeper for each test, but he is on the map only where a row contains K.
    /// </summary>
    public WorkTests() => Thing('K', """
        "behaviour": { "$type": "Character" }, "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people"
        """);

    [Fact]
    public void A_thing_trembles_for_as_long_as_it_is_worked_on_and_then_stands_upright_whatever_taps_it_gets()
    {
        Obstacle('D', Takes(8), Gives("1 Coin"), Stays);
        EnterRow("wZssDsw");
        var body = Find('D').SceneObject.Get<EntityLook>()!.Body;
        Use(4, 1);
        Host.Seconds(3);
        Touch(4);
        Assert.True(Leans());
        Host.Until(() => Record.EntityProcessRecord.Processes.Count == 0);
        Host.Frames(4);
        // This tap comes after the work has ended. Whatever movement it causes must have died down
        // a second later, with rotation and scale back at their resting values.
        Tap(4, 1);
        Host.Seconds(1);
        Assert.False(Leans());
        Assert.Equal((Vector3.Zero, Vector3.One), (body.LocalEuler, body.LocalScale));

        bool Leans()
        {
            // A trembling body can be upright in a single frame, so 90 frames are watched and one
            // turned frame is enough. The loop runs to its end even after a hit.
            var leans = false;
            for (var i = 0; i < 90; i++)
            {
                leans |= body.LocalEuler != Vector3.Zero;
                Host.Frames(1);
            }

            return leans;
        }
    }

    [Fact]
    public void Work_that_is_finished_for_coins_ends_alone_and_the_rest_is_still_to_be_done()
    {
        Obstacle('D', ByKeeper, Gives("1 Coin"));
        Obstacle('B', ByKeeper, Takes(60), Gives("1 Coin"), """{ "$type": "SpeedupCost", "cost": 5 }""");
        Enter("wwwwwwwwwwwwwww", "wKZsssssssDsBsw", "wsssssssssssssw", "wwwwwwwwwwwwwww");
        var (keeper, wood) = (Find('K'), Find('D'));
        // D is ordered first and B second. Paying is meant for B alone: B must vanish within a
        // second while D still waits for the keeper.
        Use(10, 2);
        Use(12, 2);
        Host.Tap("EntityProcessInlay/Pay");
        Host.Seconds(1);
        Assert.Equal((null, wood), (At(12, 2), At(10, 2)));
        Host.Until(() => wood.IsDestroyed);
        // A squared distance of 1 means that the keeper ended on a cell next to D, so he really
        // walked there. Both entities were fetched early because D is no longer on the map by now.
        Assert.Equal(1, (keeper.AxialPosition - wood.AxialPosition).SqrMagnitude);
    }

    [Fact]
    public void What_was_done_while_nobody_was_there_has_gone_when_they_come_back()
    {
        Leaving('D', Slowly, Takes(60), Gives("3 Coin"));
        EnterRow("wZssDsw");
        var coins = Amount(Coin);
        Use(4, 1);
        // 70 seconds cover the 60 of work but not the 30 of farewell on top. The thing must
        // therefore be gone at once on return, without playing its farewell, and the reward must
        // be there.
        Restart(secondsLater: 70);
        Assert.Equal((null, coins + 3), (At(4, 1), Amount(Coin)));
    }

    [Fact]
    public void Whoever_works_on_one_shore_goes_over_to_the_other_when_they_have_done_it()
    {
        Obstacle('D', ByKeeper, Gives("1 Coin"));
        Obstacle('E', ByKeeper, Gives("1 Coin"));
        // Columns 8 and 9 are w in all rows and part the shores: x below 8 is the near one, x
        // above 9 the far one.
        Enter("wwwwwwwwwwwwwwwww", "wssssssswwssssssw", "wKZsssDswwssZssEw", "wssssssswwssssssw", "wwwwwwwwwwwwwwwww");
        var (keeper, near, far) = (Find('K'), Find('D'), Find('E'));
        Use(6, 2);
        Use(15, 2);
        Tap(12, 3);
        Assert.Equal((near, true), (At(6, 2), keeper.AxialPosition.X < 8));
        Host.Until(() => far.IsDestroyed);
        Assert.True(keeper.AxialPosition.X > 9);
        // Once the keeper has crossed, no ground cell on the near shore may still be reserved for
        // movement.
        Assert.DoesNotContain(Map.Ground.Keys, cell => cell.X < 8 && !Map.HasTileWithoutFlags(cell, TileFlags.MovementReserved));
    }

    [Fact]
    public void The_end_of_work_wants_to_be_seen_and_the_end_of_a_rest_does_not()
    {
        Obstacle('D', Takes(6), Gives("1 Coin"), Rests, Stays, """{ "$type": "ProcessFinishConfirmation" }""");
        EnterRow("wZssDsw");
        Use(4, 1);
        Host.Until(() => Host.CanTap("ProcessFinishedTooltip/Paper"));
        Host.Seconds(0.5);
        Host.Tap("ProcessFinishedTooltip/Paper");
        // Nine seconds outlast the rest of six. The empty record shows that the rest is really
        // over, so the missing tooltip is not just one that has yet to come.
        Host.Seconds(9);
        Assert.Null(Host.TryFind("ProcessFinishedTooltip"));
        Assert.Empty(Record.EntityProcessRecord.Processes);
    }

    [Fact]
    public void Nothing_goes_on_where_a_thing_has_gone()
    {
        Obstacle('D', ByKeeper, Takes(60), Gives("1 Coin"));
        Obstacle('E', Gives("1 Coin"), Rests);
        Obstacle('F', Costs("5 Energy", "1 MetaEnergy"));
        Enter("wwwwwwwwwwwww", "wKZssDsEsFssw", "wssssssssssww", "wwwwwwwwwwwww");
        Use(5, 2);
        Host.Seconds(4);
        Assert.NotNull(Host.TryFind("EntityProcessInlay"));
        // Takes the thing away in the middle of its 60 seconds of work. The only job runner must
        // become free instead of staying bound to an entity that is gone.
        Map.RemoveEntity(Find('D'));
        Host.Seconds(1);
        Assert.False(Get<CharactersManager>().GetJobRunners().Single().IsBusy);
        // E needs no time and does not stay, so it goes as soon as it is used. Its Cooldown must
        // not leave a process behind for a thing that no longer exists.
        Use(7, 2);
        Host.Seconds(1);
        Assert.Empty(Record.EntityProcessRecord.Processes);
        Assert.Null(Host.TryFind("EntityProcessInlay"));

        // The next thing offers itself.
        Host.Tap("ComplexInteractionTooltip/Paper/Items/MetaEnergy");
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("ComplexInteractionInProgressInlay"));
        // Marks the interaction as verified directly on the entity, without paying the rest of the
        // price, to see that the inlay closes with it.
        Get<IEcsController>().GetEntity(Find('F').InstanceId).Add<InteractionVerified>();
        Host.Seconds(2);
        Assert.Null(Host.TryFind("ComplexInteractionInProgressInlay"));
    }

    [Fact]
    public void No_work_begins_at_what_is_on_its_way_out()
    {
        Leaving('D', Slowly, Takes(2), Gives("1 Coin"));
        EnterRow("wZssDsw");
        Use(4, 1);
        Host.Until(() => Record.EntityProcessRecord.Processes.Count == 0);
        // The process is over but the 30 seconds of farewell are not, so D can still be found. A
        // new verification in this state must not start the work again.
        Get<IEcsController>().GetEntity(Find('D').InstanceId).Add<InteractionVerified>();
        Host.Frames(2);
        Assert.Empty(Record.EntityProcessRecord.Processes);
    }

    [Fact]
    public void What_is_to_go_after_long_work_elsewhere_keeps_nobody_waiting()
    {
        Thing(
            'M',
            """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """,
            Gives("2 Coin"),
            tags: "\"Mist\"");
        Obstacle('B', Takes(30), Gives("1 Coin"), """
            { "$type": "InteractionTrigger", "actions": [{ "$type": "VerifyEntitiesInteraction", "tagSelector": { "$type": "TagSelector", "include": ["Mist"] } }] }
            """);
        Enter("wwwwwwwww", "wsssssssw", "wZssMsBsw", "wwwwwwwww");
        var coins = Amount(Coin);
        Use(6, 1);
        Host.Seconds(10);
        // After ten seconds B still has about twenty to go. M's 2 coins are already credited, M
        // itself still stands, and the player's attention is not held.
        Assert.Equal(("M", coins + 2, true), (At(4, 1)?.EntityConfig.Id, Amount(Coin), Get<Attention>().IsFree));
        // By now the 30 seconds are over: M has gone, and B's own coin makes the total 3.
        Host.Seconds(26);
        Assert.Equal((null, coins + 3), (At(4, 1), Amount(Coin)));
    }

    [Fact]
    public void A_late_reward_flies_also_from_what_goes_in_an_instant()
    {
        // The thing goes without a farewell action, while its reward is shown half a second later.
        // The flying item must still appear although its source has left.
        Leaving('D', AtOnce, Gives("3 Coin"), """{ "$type": "VisualRewardGrantDelay", "delay": 0.5 }""");
        EnterRow("wZssDsw");
        Use(4, 1);
        Host.Until(() => LoadedScenes.Current.Find<UIFlyItem>() is not null);
    }

    private static string Takes(int seconds) => $$"""{ "$type": "InteractionTime", "duration": {{seconds}} }""";

    private static string Gives(string pack) => $$"""{ "$type": "InteractionReward", "loot": ["{{pack}}"] }""";

    private void Obstacle(char letter, params string[] components) => Work(letter, string.Join(',', components));

    /// <summary>
    /// Work always gives the blueprint a NavigationRequirement as its component. This helper calls
    /// Thing itself so that the farewell can stand there instead.
    /// </summary>
    private void Leaving(char letter, string farewell, params string[] components) => Thing(
        letter,
        $$""" "behaviour": { "$type": "Obstacle" }, "components": [{{farewell}}], "picture": "map/objects/driftwood" """,
        string.Join(',', components));
}
