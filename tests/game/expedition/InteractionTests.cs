/*
 * Plays out interactions on small maps, mostly by tapping, and compares what the player holds and
 * what stands on the map before and after. A test first defines its things by letter through
 * Obstacle or Thing, then calls Enter with rows of those letters, and only then reads balances,
 * which are compared as differences from that moment. Coordinates are column and row from zero,
 * with rows counted from the last string upwards. Touch and Use tap a cell and let time pass, and
 * Restart reloads the game, so that what follows rests on saved state.
 */
using System.Numerics;
using Core.Events;
using Core.Items;
using Core.UI.Components.HUD;
using Engine.Assets;
using Engine.Drawing;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Views;
using Game.Expedition.Features.Interaction;
using Game.Expedition.MapTooltips;
using Game.Expedition.UI;
using Game.FlyItems;
using Game.Location.CameraControl;
using Game.Profile;
using Game.Profile.Events;
using Game.TamselECS;
using Game.UI;
using Shared.TaskUtils;

/// <summary>From the tap on a thing to what becomes of it.</summary>
public sealed class InteractionTests : MapFixture
{
    private const string Energy = "Common/Items/Energy";
    private const string Coin = "Common/Items/Coin";
    private const string MetaEnergy = "Common/Items/MetaEnergy";
    /// <summary>
    /// Keeps a thing on the map after its reward, which lets a test pay for the same thing twice.
    /// </summary>
    private const string Stays = """{ "$type": "MultipleEntity" }""";
    /// <summary>
    /// Only K can do work that carries this, so the rows of such a test need a K.
    /// </summary>
    private const string Keeper = """{ "$type": "CharacterRequirement", "characters": ["Test/Blueprints/K"] }""";

    /// <summary>
    /// Holds a thing back until level 9, the level that the test of the mark later gives the
    /// player.
    /// </summary>
    private const string Later =
        """{ "$type": "InteractionRequirement", "requirements": [{ "$type": "RequirementLevelReached", "level": 9, "value": true }] }""";

    /// <summary>
    /// xUnit makes a new instance for each test, so K is defined before the test body adds its own
    /// things and enters the map.
    /// </summary>
    public InteractionTests() => Thing('K', """ "behaviour": { "$type": "Character" }, "passable": "All", "group": "Characters" """);

    /// <summary>
    /// L stands in the column between the two D but waits for level 9, so after the first D is paid
    /// for, the tooltip has to pass over L and open at the D on (6, 2).
    /// </summary>
    [Fact]
    public void A_thing_is_paid_for_once_gives_its_reward_once_and_hands_over_to_the_next_whose_turn_has_come()
    {
        Obstacle('D', Cost(Energy, 5), Reward(Coin, 3), Keeper);
        Obstacle('L', Cost(Energy, 5), Later);
        Enter(
            "wwwwwwwww",
            "wssssLsww",
            "wKZsDsDww",
            "wssssssww",
            "wwwwwwwww");
        var (energy, coins) = (Amount(Energy), Amount(Coin));

        // The first tap opens the tooltip and takes nothing. The second pays, and the third falls
        // on a thing already paid for: with 5 energy and 3 coins expected in all, a second payment
        // or reward would show.
        Touch(4, 2);
        Assert.Equal(energy, Amount(Energy));
        Touch(4, 2);
        Touch(4, 2);
        Assert.Equal((energy - 5, coins + 3), (Amount(Energy), Amount(Coin)));
        Assert.True(Get<MapTooltipController>().IsTooltipOpened(At(6, 2)!));
        Host.Seconds(3);
        Assert.Null(At(4, 2));

        // The reload must neither bring the finished thing back nor give its reward again, and the
        // other D must still be there.
        Restart();
        Assert.Null(At(4, 2));
        Assert.NotNull(At(6, 2));
        Assert.Equal((energy - 5, coins + 3), (Amount(Energy), Amount(Coin)));
    }

    [Fact]
    public void What_waits_for_a_level_is_marked_as_soon_as_the_player_has_it()
    {
        Thing('D', """ "picture": "map/objects/chest_closed", "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "OpeningBehaviour", "mark": "ui/hand" }] """, Later);
        Enter(
            "wwwwww",
            "wKZsDw",
            "wwwwww");
        Assert.Null(At(4, 1)!.SceneObject.Transform.Find("Body/Mark"));

        // The record is set before the event goes out, so that whoever reads the level on hearing
        // of it finds 9.
        Get<PlayerController>().PlayerRecord.Level = 9;
        Get<EventDispatcher>().Dispatch(new LevelOfProfileEvent(0, 9));
        Assert.NotNull(At(4, 1)!.SceneObject.Transform.Find("Body/Mark"));
    }

    /// <summary>
    /// The reward belongs to the end of the work, not to its payment: the coins stay the same
    /// through further taps and a first reload, and rise by 3 only after a reload that skips the
    /// rest of the time.
    /// </summary>
    [Fact]
    public void Work_that_takes_its_time_goes_on_while_the_game_is_closed_and_is_rewarded_once()
    {
        Obstacle('D', Cost(Energy, 5), Reward(Coin, 3), Keeper, """{ "$type": "InteractionTime", "duration": 60 }""");
        Enter(
            "wwwwwww",
            "wKZsDsw",
            "wwwwwww");
        var (energy, coins) = (Amount(Energy), Amount(Coin));
        Touch(4, 1);
        Touch(4, 1);
        Assert.NotNull(Host.TryFind("EntityProcessInlay"));
        // Work is now under way, so these two taps must neither take another 5 energy nor bring
        // the coins early.
        Touch(4, 1);
        Touch(4, 1);
        Assert.Equal((energy - 5, coins), (Amount(Energy), Amount(Coin)));

        Host.Seconds(10);
        Restart();
        Assert.NotNull(Host.TryFind("EntityProcessInlay"));
        // K started at (1, 1) and must be found beside the thing after the reload. From (3, 1) to
        // (4, 1) the difference is (1, 0), whose squared length is 1.
        Assert.Equal(1, (Map.Entities.Single(entity => entity.EntityConfig.Id == "K").AxialPosition - At(4, 1)!.AxialPosition).SqrMagnitude);
        Assert.Equal(coins, Amount(Coin));
        // 62 seconds away outlast the full 60, however much was already done, so the work ends
        // while the game is closed.
        Restart(secondsLater: 62);
        Assert.Null(At(4, 1));
        Assert.Equal((energy - 5, coins + 3), (Amount(Energy), Amount(Coin)));
    }

    /// <summary>
    /// Compares how densely the sound is heard at the start of the work and later on. The worker is
    /// an M with a figure and a skeleton, used in place of the plain K.
    /// </summary>
    [Fact]
    public void Long_work_is_heard_at_first_and_then_now_and_again()
    {
        Thing('M', """ "behaviour": { "$type": "Character" }, "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people" """);
        Thing(
            'D',
            """ "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }, "components": [{ "$type": "NavigationRequirement" }], "picture": "map/objects/driftwood" """,
            $$"""{{Cost(Energy, 5)}}, { "$type": "CharacterRequirement", "characters": ["Test/Blueprints/M"] }, { "$type": "InteractionTime", "duration": 60 }""");
        Enter("wwwwwww", "wMZsDsw", "wwwwwww");
        Touch(4, 1);
        Touch(4, 1);
        // M has to walk to the tree first, so counting starts only when the first sound is heard.
        Host.Until(() => Host.Hears("harvest_tree"));
        // Four seconds make 8 samples, of which 4 to 7 must hold the sound: often, but not without
        // a break. The 20 seconds after that make 40 samples, of which only 2 to 10 may.
        Assert.InRange(SoundsIn(4), 4, 7);
        Assert.InRange(SoundsIn(20), 2, 10);

        int SoundsIn(int seconds)
        {
            // Counts half-second samples in which the sound is heard, not separate sounds, so one
            // that spans two samples counts twice.
            var heard = 0;
            for (var i = 0; i < seconds * 2; i++)
            {
                heard += Host.Hears("harvest_tree") ? 1 : 0;
                Host.Seconds(0.5);
            }

            return heard;
        }
    }

    /// <summary>
    /// Q's work takes 8 seconds and then waits to be confirmed, so after 14 seconds it is finished
    /// while K still belongs to it. Asking for K at the far D must turn the camera back to Q.
    /// </summary>
    [Fact]
    public void Whoever_is_busy_with_finished_work_is_looked_for_there()
    {
        Obstacle('Q', Cost(Energy, 5), Keeper, """{ "$type": "InteractionTime", "duration": 8 }, { "$type": "ProcessFinishConfirmation" }""");
        Obstacle('D', Cost(Energy, 5), Keeper);
        Enter("wwwwwwwwwwwwwwwwwwwwwwwwwwwwww", "wQsKZsssssssssssssssssssssssDw", "wwwwwwwwwwwwwwwwwwwwwwwwwwwwww");
        var (camera, work, other) = (Get<CameraController>(), At(1, 1)!, At(28, 1)!);
        camera.ZoomAsync(5, duration: 0).SafeForget();
        Use(work);
        Host.Seconds(14);
        Use(other);
        Host.Seconds(1);
        // Use has just moved the camera to the far thing, so being nearer to the work proves that
        // the refused request moved it back.
        Assert.True(Vector3.Distance(camera.TargetWorldPosition, work.WorldPosition) < Vector3.Distance(camera.TargetWorldPosition, other.WorldPosition));

        void Use(IEntity thing)
        {
            // The two things lie 27 columns apart, so the camera goes to the thing first and the
            // tap finds it on the screen.
            camera.ScrollToAsync(thing.WorldPosition, duration: 0).SafeForget();
            Host.Seconds(0.5);
            // The local function hides the method of the same name, so the one that takes
            // coordinates is reached through this.
            this.Use(thing.AxialPosition.X, thing.AxialPosition.Y);
        }
    }

    /// <summary>
    /// The reload finds a clock 100,000 seconds behind the start of the work. If the end were still
    /// awaited by that clock, 62 more seconds would not come near it; the reward must arrive after
    /// them all the same.
    /// </summary>
    [Fact]
    public void Nobody_works_longer_because_the_clock_was_set_back()
    {
        Obstacle('D', Cost(Energy, 5), Reward(Coin, 3), Keeper, """{ "$type": "InteractionTime", "duration": 60 }""");
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var coins = Amount(Coin);
        Touch(4, 1);
        Touch(4, 1);
        Restart(secondsLater: -100_000);
        Host.Seconds(62);
        Assert.Equal(coins + 3, Amount(Coin));
    }

    /// <summary>
    /// In the first row K is busy with T at (1, 1). In the second there is no T, and the water at
    /// column 4 cuts K off from D. Both attempts must leave the balances alone and show their
    /// answer in a label.
    /// </summary>
    [Theory]
    [InlineData(5, "wTKZsDsssw", "Whoever does that is busy.")]
    [InlineData(5, "wsKZwDsssw", "Not yet. What is in the way goes first.")]
    public void What_is_refused_costs_nothing_says_why_and_can_be_tried_again(int price, string row, string answer)
    {
        Obstacle('D', Cost(Energy, price), Reward(Coin, 3), Keeper);
        Obstacle('T', Cost(Energy, 1), Keeper, """{ "$type": "InteractionTime", "duration": 60 }""");
        Enter("wwwwwwwwww", row, "wwwwwwwwww");
        // T is paid for here, before the balances are read, so its 1 energy doesn't count as a
        // cost of the refused thing. The 4 seconds give K time to get to work.
        if (At(1, 1) is not null)
        {
            Use(1, 1);
            Host.Seconds(4);
        }

        var (energy, coins) = (Amount(Energy), Amount(Coin));
        for (var i = 0; i < 4; i++)
        {
            Touch(5, 1);
        }

        Assert.Contains(answer, LoadedScenes.Current.FindAll<Label>().Select(label => label.Text));
        Assert.Equal((energy, coins), (Amount(Energy), Amount(Coin)));
        Host.Seconds(5);
        Touch(5, 1);
        // Column 4 tells the rows apart: with land there, the tooltip opens again on a later tap,
        // and with water it must stay closed.
        Assert.Equal(row[4] == 's', Get<MapTooltipController>().IsTooltipOpened(At(5, 1)!));
    }

    /// <summary>
    /// The price of 200 is meant to exceed what the player starts with, so the second tap opens the
    /// shop instead of paying. Closing the shop must not complete the purchase.
    /// </summary>
    [Fact]
    public void Who_has_too_little_energy_is_led_to_the_shop_and_pays_nothing()
    {
        Obstacle('D', Cost(Energy, 200), Reward(Coin, 3), Keeper);
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var energy = Amount(Energy);
        Touch(4, 1);
        Touch(4, 1);
        Host.Seconds(1);
        Assert.True(Host.Shows("Snack"));
        Host.Press(Key.Escape);
        Host.Seconds(1);
        Assert.Equal((energy, false), (Amount(Energy), Host.Shows("Snack")));
    }

    /// <summary>
    /// With two packs in the price, each is given by its own tap in the tooltip. What was given
    /// survives a reload, and only the last piece turns D into H, which must then survive a reload
    /// too.
    /// </summary>
    [Fact]
    public void Several_things_are_given_one_by_one_over_several_visits()
    {
        Obstacle('D', Cost((Energy, 5), (Coin, 7)), Keeper, """{ "$type": "Upgradable", "nextEntity": "Test/Views/H" }""");
        Obstacle('H');
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var (energy, coins) = (Amount(Energy), Amount(Coin));
        Touch(4, 1);
        Host.Tap("ComplexInteractionTooltip/Paper/Items/Coin");
        Host.Seconds(0.2);
        // The coins were given by the tap before, so this one must take nothing: the balance falls
        // by 7, not by 14.
        Host.Tap("ComplexInteractionTooltip/Paper/Items/Coin");
        Host.Seconds(0.2);
        Assert.Equal((energy, coins - 7), (Amount(Energy), Amount(Coin)));

        Restart();
        Assert.NotNull(Host.TryFind("ComplexInteractionInProgressInlay"));
        Touch(4, 1);
        Host.Tap("ComplexInteractionTooltip/Paper/Items/Energy");
        Host.Seconds(3);
        Assert.Equal((energy - 5, coins - 7), (Amount(Energy), Amount(Coin)));
        Assert.Equal("H", At(4, 1)!.EntityConfig.Id);
        Restart();
        Assert.Equal("H", At(4, 1)!.EntityConfig.Id);
    }

    [Theory]
    [InlineData("Common/Items/Shells1")]
    [InlineData(Coin)]
    public void Each_thing_that_is_given_flies_there_once(string item)
    {
        Obstacle('D', Cost(item, 2));
        Enter("wwwwwww", "wsZsDsw", "wwwwwww");
        // The player gets exactly the price as a gift, so that payment can't fail for want of the
        // item. The 3 seconds after it keep anything the gift itself sets in motion out of the
        // count below.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Reference(item), 2), "test"));
        Host.Seconds(3);
        Touch(4, 1);
        // Tap is used here because Touch would let 0.4 seconds pass. Three frames later the
        // flights are still under way, one for each of the 2 pieces.
        Tap(4, 1);
        Host.Frames(3);
        Assert.Equal(2, LoadedScenes.Current.FindAll<UIFlyItem>().Count(flight => flight.IsActiveAndEnabled));
    }

    [Fact]
    public void Who_ends_the_game_right_after_giving_the_last_piece_need_not_give_anything_more()
    {
        Obstacle('D', Cost((Energy, 5), (Coin, 7)));
        Enter("wwwwwww", "wsZsDsw", "wwwwwww");
        // Both pieces are entered in the record by hand and the thing is not completed, which is
        // the state of a game that ended right after the last gift. After the reload one tap must
        // be enough to finish it.
        var given = Record.GetEntityInteractionRecord(At(4, 1)!.InstanceId);
        given.AddItem(Reference(Energy));
        given.AddItem(Reference(Coin));
        Restart();
        Touch(4, 1);
        Host.Seconds(3);
        Assert.Null(At(4, 1));
    }

    /// <summary>
    /// 500 energy are more than the player is meant to have, so a tap that names no piece has to
    /// skip it. The second tap on the thing gives the 7 coins and nothing else.
    /// </summary>
    [Fact]
    public void Taps_on_the_thing_and_between_the_pieces_of_its_price_give_what_the_player_has()
    {
        Obstacle('D', Cost((Energy, 500), (Coin, 7), (MetaEnergy, 2)));
        Enter("wwwwwww", "wsZsDsw", "wwwwwww");
        var (coins, oil) = (Amount(Coin), Amount(MetaEnergy));
        Touch(4, 1);
        Touch(4, 1);
        Assert.Equal((coins - 7, oil), (Amount(Coin), Amount(MetaEnergy)));
        // The point halfway between two pieces belongs to neither. With the coins given and the
        // energy out of reach, the tap must give the 2 MetaEnergy.
        Host.Tap((Host.PointOf(Host.Find("Items/Coin")) + Host.PointOf(Host.Find("Items/MetaEnergy"))) / 2);
        Host.Seconds(0.4);
        Assert.Equal((coins - 7, oil - 2), (Amount(Coin), Amount(MetaEnergy)));
    }

    [Fact]
    public void Nobody_gives_anything_for_what_is_leaving()
    {
        Obstacle('D', Cost((Energy, 5), (Coin, 7)));
        Enter("wwwwwww", "wsZsDsw", "wwwwwww");
        var coins = Amount(Coin);
        Touch(4, 1);
        // Marks the thing as completed directly in the ECS while its tooltip is open. The short
        // wait lets the mark take effect, yet leaves the tooltip there for the tap that must no
        // longer take coins.
        Get<IEcsController>().GetEntity(At(4, 1)!.InstanceId).Add<InteractionVerified>();
        Host.Seconds(0.05);
        Host.Tap("ComplexInteractionTooltip/Paper/Items/Coin");
        Host.Seconds(1);
        Assert.Equal((coins, null), (Amount(Coin), At(4, 1)));
    }

    [Fact]
    public void Finished_work_waits_until_the_player_has_seen_it()
    {
        Obstacle(
            'D',
            Cost(Energy, 5),
            Reward(Coin, 3),
            """{ "$type": "InteractionTime", "duration": 8 }""",
            """{ "$type": "ProcessFinishConfirmation" }""");
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var coins = Amount(Coin);
        Use(4, 1);
        // 30 seconds are far more than the 8 of the work, so only the missing confirmation can
        // hold the reward back. The reload below must not count as one.
        Host.Seconds(30);
        Assert.Equal(coins, Amount(Coin));

        Restart();
        Host.Seconds(1);
        Assert.Equal(coins, Amount(Coin));
        Host.Tap("ProcessFinishedTooltip/Paper");
        Host.Seconds(2);
        Assert.Equal(coins + 3, Amount(Coin));
        Assert.Null(At(4, 1));
        Assert.Null(Host.TryFind("ProcessFinishedTooltip"));
    }

    /// <summary>
    /// The thing stays after its reward and rests for 15 seconds, grey and without a tooltip, also
    /// across a reload. The 17 seconds then outlast the whole rest, and a second round must cost
    /// and give the same again: 10 energy and 6 coins in all.
    /// </summary>
    [Fact]
    public void What_rests_can_neither_be_paid_for_nor_give_anything_until_it_has_rested()
    {
        Obstacle('D', Cost((Energy, 5), (MetaEnergy, 1)), Reward(Coin, 3), Stays, """{ "$type": "Cooldown", "duration": 15 }""");
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var (energy, coins) = (Amount(Energy), Amount(Coin));
        Give();
        Assert.Equal((energy - 5, coins + 3), (Amount(Energy), Amount(Coin)));

        Touch(4, 1);
        Assert.Null(Get<MapTooltipController>().GetActiveTooltip(At(4, 1)!));
        Restart();
        Touch(4, 1);
        Assert.Null(Get<MapTooltipController>().GetActiveTooltip(At(4, 1)!));
        Assert.Same(Material.Grey, Look().Material);
        Host.Seconds(17);
        Assert.Null(Look().Material);
        // The end of the rest brings no reward of its own; only the next payment does.
        Assert.Equal((energy - 5, coins + 3), (Amount(Energy), Amount(Coin)));

        Give();
        Assert.Equal((energy - 10, coins + 6), (Amount(Energy), Amount(Coin)));

        // Goes through At on each call, so after the reload it reads the look of the thing that
        // stands there now.
        SpriteRenderer Look() => At(4, 1)!.SceneObject.Get<EntityLook>()!.Body.SceneObject.Get<SpriteRenderer>()!;

        void Give()
        {
            Touch(4, 1);
            Host.Tap("ComplexInteractionTooltip/Paper/Items/Energy");
            Host.Tap("ComplexInteractionTooltip/Paper/Items/MetaEnergy");
            Host.Seconds(1);
        }
    }

    /// <summary>
    /// The two rewards are of different types. The range [2, 2] leaves nothing to chance, so the
    /// exact sum can be checked.
    /// </summary>
    [Fact]
    public void Each_of_two_rewards_is_given_once()
    {
        Obstacle(
            'D',
            Reward(Coin, 3),
            $$"""
            { "$type": "InteractionComplexReward", "loot": [{ "$type": "ProbableLootItems", "items": [{ "itemReference": "{{MetaEnergy}}", "amountRange": [2, 2] }] }] }
            """);
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var (oil, coins) = (Amount(MetaEnergy), Amount(Coin));
        Use(4, 1);
        Assert.Equal((oil + 2, coins + 3), (Amount(MetaEnergy), Amount(Coin)));
    }

    [Fact]
    public void A_thing_stays_when_nothing_can_take_its_place()
    {
        Obstacle('D', """{ "$type": "Upgradable", "nextEntity": "Test/Views/H" }""", Reward(Coin, 3));
        // H exists but has no entity config, so D can't be turned into it.
        Thing('H', """ "entityConfig": null, "behaviour": { "$type": "Obstacle" } """);
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        // The error has to be announced before the taps that cause it.
        Host.ExpectError("so it stays");
        Use(4, 1);
        Host.Seconds(2);
        Assert.Equal("wKZsDsw", Look()[1]);
        Restart();
        Assert.Equal("wKZsDsw", Look()[1]);
        Touch(4, 1);
        Assert.True(Get<MapTooltipController>().IsTooltipOpened(At(4, 1)!));
    }

    /// <summary>
    /// The disabled requirement keeps M from being done by hand, so only B's trigger can clear the
    /// two of them. A begins without a tap and turns into d after its 5 seconds.
    /// </summary>
    [Fact]
    public void A_thing_can_clear_others_away_and_another_begins_by_itself()
    {
        Obstacle('B', """
            { "$type": "InteractionTrigger", "actions": [{ "$type": "VerifyEntitiesInteraction", "tagSelector": { "$type": "TagSelector", "include": ["Mist"] } }] }
            """, Reward(Coin, 1));
        Thing(
            'M',
            """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """,
            Reward(Coin, 2) + """, { "$type": "InteractionRequirement", "requirements": [{ "$type": "RequirementDISABLED" }] }""",
            tags: "\"Mist\"");
        Obstacle(
            'A',
            """{ "$type": "AutoStartInteraction" }, { "$type": "InteractionTime", "duration": 5 }, { "$type": "Upgradable", "nextEntity": "Test/Views/d" }""");
        Enter("wwwwwwww", "wMsssMsw", "wsZsBsAw", "wwwwwwww");
        var coins = Amount(Coin);
        // Column 1, row 2 is the left M. Using it must change nothing.
        Use(1, 2);
        Assert.NotNull(At(1, 2));
        Use(4, 1);
        Host.Seconds(8);
        Assert.Equal(["wwwwwwww", "wssssssw", "wsZsssdw", "wwwwwwww"], Look());
        // B gives 1 coin and the two M give 2 each: 1 + 2 * 2 = 5.
        Assert.Equal(coins + 5, Amount(Coin));
    }

    /// <summary>
    /// K is still walking to M when B clears it. M's 2 coins must come once, with the clearing, and
    /// not again when K would have arrived.
    /// </summary>
    [Fact]
    public void What_somebody_is_on_the_way_to_gives_nothing_more_when_it_is_cleared_away_by_another_thing()
    {
        Obstacle('B', """
            { "$type": "InteractionTrigger", "actions": [{ "$type": "VerifyEntitiesInteraction", "tagSelector": { "$type": "TagSelector", "include": ["Mist"] } }] }
            """, Reward(Coin, 1));
        Thing(
            'M',
            """ "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "NavigationRequirement" }], "picture": "map/objects/driftwood" """,
            $"{Reward(Coin, 2)}, {Keeper}",
            tags: "\"Mist\"");
        Enter("wwwwwwwwww", "wZKsssssMw", "wsssBssssw", "wwwwwwwwww");
        var coins = Amount(Coin);
        Use(8, 2);
        Use(4, 1);
        // M is still on the map, yet the sum is already there: 1 coin from B and 2 from M. The
        // wait below covers both its leaving and K's walk.
        Assert.NotNull(At(8, 2));
        Assert.Equal(coins + 3, Amount(Coin));
        Host.Seconds(8);
        Assert.Null(At(8, 2));
        Assert.Equal(coins + 3, Amount(Coin));
    }

    [Fact]
    public void What_a_full_board_has_no_room_for_waits()
    {
        const string Lantern = "Common/Items/Lanterns2";
        Obstacle('D', Cost(Energy, 5), Reward(Lantern, 1));
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var items = Get<ItemManager>();
        // Apply returns false once the board takes no more lanterns, which ends the loop with a
        // full board.
        while (items.Apply(new Transaction(new ConsumablePack(Reference(Lantern), 1), "test")))
        {
        }

        var lanterns = Amount(Lantern);
        Use(4, 1);
        Host.Seconds(1);
        Assert.Equal(lanterns, Amount(Lantern));
        // Taking 2 away makes room, and after the reload the waiting reward fills one place:
        // lanterns - 2 + 1 = lanterns - 1.
        items.Apply(new Transaction(new ConsumablePack(Reference(Lantern), -2), "test"));
        Restart();
        Host.Seconds(3);
        Assert.Equal(lanterns - 1, Amount(Lantern));
    }

    /// <summary>
    /// The work takes 60 seconds. After 1 second the button costs 5 coins, and after 35, with less
    /// than 25 left, it costs nothing; either way the reward comes in full.
    /// </summary>
    [Theory]
    [InlineData(1, "Pay", 5)]
    [InlineData(35, "Free", 0)]
    public void Work_can_be_finished_early_for_coins_and_at_last_for_nothing(int seconds, string button, int coins)
    {
        Obstacle('D', Cost(Energy, 5), Reward(MetaEnergy, 3), """{ "$type": "InteractionTime", "duration": 60 }""", """{ "$type": "SpeedupCost", "cost": 5 }""");
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        var before = (Coins: Amount(Coin), Oil: Amount(MetaEnergy));
        Use(4, 1);
        Host.Seconds(seconds);

        // Only one of the two is offered at a time.
        Assert.Single(new[] { "Pay", "Free" }, name => Host.TryFind("EntityProcessInlay/" + name) is not null);
        Host.Find("EntityProcessInlay/" + button).Get<Button>()!.Click();
        Host.Seconds(2);
        Assert.Equal((before.Coins - coins, before.Oil + 3), (Amount(Coin), Amount(MetaEnergy)));
        Assert.Null(At(4, 1));
        Assert.Null(Host.TryFind("EntityProcessInlay"));
    }

    [Fact]
    public void The_mark_that_leads_to_work_out_of_sight_lies_beside_the_buttons_of_the_hud_and_leaves_and_is_locked_with_them()
    {
        Obstacle('D', Cost(Energy, 5), Keeper, """{ "$type": "InteractionTime", "duration": 60 }""");
        // The land has 6 + 33 + 1 = 40 cells, the same as the coast rows, which leaves room to
        // scroll the work out of sight.
        var (coast, land) = (new string('w', 40), "wKZsDs" + new string('s', 33) + "w");
        Enter(coast, land, coast);
        Get<CameraController>().ScrollToAsync(At(4, 1)!.WorldPosition, duration: 0).SafeForget();
        Host.Seconds(0.5);
        Use(4, 1);
        Assert.Null(Host.TryFind("ProcessDirectionMarker/Moved"));
        Get<CameraController>().ScrollToAsync(new Vector3(Map.Grid.CenterToWorld(new Cell(35, 1)), 0), duration: 0).SafeForget();
        Host.Seconds(0.5);
        foreach (var (change, isSeen) in new[] { (HUDEvent.HIDE, false), (HUDEvent.SHOW, true) })
        {
            // The marker must be in the opposite state before each event, so the check after it
            // can't pass unless the event changed something. HIDE therefore comes first, while the
            // marker is shown.
            Assert.NotEqual(isSeen, Host.TryFind("ProcessDirectionMarker/Moved") is not null);
            Get<EventDispatcher>().Dispatch(new HUDEvent(change));
            Host.Frames(2);
            Assert.Equal(isSeen, Host.TryFind("ProcessDirectionMarker/Moved") is not null);
        }

        Host.Seconds(1);
        // The locked tap comes first because it must leave the marker there for the second one.
        // The unlocked tap leads to the work, and with the work in view the marker goes away.
        foreach (var isLocked in new[] { true, false })
        {
            Get<UITutorialLocker>().Locked = isLocked;
            Host.Tap("ProcessDirectionMarker/Moved/Round");
            Host.Seconds(1);
            Assert.Equal(isLocked, Host.TryFind("ProcessDirectionMarker/Moved") is not null);
        }
    }

    [Fact]
    public void Waiting_for_work_to_end_leaves_no_garbage()
    {
        Obstacle('D', Cost(Energy, 5), Reward(Coin, 3), Keeper, """{ "$type": "InteractionTime", "duration": 60 }""", """{ "$type": "SpeedupCost", "cost": 5 }""");
        Enter("wwwwwww", "wKZsDsw", "wwwwwww");
        Use(4, 1);
        // K gets to the thing and the work begins, so that what is allocated once at the start
        // lies outside the measurement.
        Host.Seconds(5);
        // The objects are looked up and put into arrays beforehand, since the lookups allocate and
        // would otherwise count as garbage of the loop.
        ITick[] ticks = [Get<EntityProcessManager>(), (ITick)Get<IEcsController>()];
        IUpdate[] updates = [LoadedScenes.Current.FindAll<EntityProcessInlay>().Single(), LoadedScenes.Current.FindAll<ProcessDirectionMarker>().Single()];
        var before = GC.GetAllocatedBytesForCurrentThread();
        // A hundred rounds on this thread also catch an allocation that doesn't happen on each
        // call.
        for (var i = 0; i < 100; i++)
        {
            ticks[0].Tick();
            ticks[1].Tick();
            updates[0].Update();
            updates[1].Update();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// With $$ only doubled braces are filled in, so the single ones stay as JSON. A price of one
    /// pack is paid whole by the second tap on the thing, while several packs are given singly
    /// through ComplexInteractionTooltip.
    /// </summary>
    private static string Cost(params (string Item, int Amount)[] packs) =>
        $$"""{ "$type": "InteractionCost", "packs": [{{string.Join(',', packs.Select(pack => Pack(pack.Item, pack.Amount)))}}] }""";

    private static string Cost(string item, int amount) => Cost((item, amount));

    private static string Reward(string item, int amount) =>
        $$"""{ "$type": "InteractionReward", "loot": [{ "pack": {{Pack(item, amount)}} }] }""";

    private static string Pack(string item, int amount) =>
        $$"""{ "$type": "ConsumablePack", "reference": "{{item}}", "amount": {{amount}} }""";

    private static int Amount(string item) => Get<ItemManager>().Get<ConsumablePack>(Reference(item)).Amount;

    /// <summary>
    /// The item's path has to be in the catalogue, because the guid is read from the result without
    /// a check for null.
    /// </summary>
    private static ItemReference Reference(string item) => new(AssetStore.Current.Catalogue.Find(item)!.Guid);

    /// <summary>
    /// Each string is placed as it is between commas, so one string may hold several components, as
    /// for Q. NavigationRequirement makes the thing depend on a way to it, which the row with the
    /// water relies on.
    /// </summary>
    private void Obstacle(char letter, params string[] components) => Thing(
        letter, """ "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "NavigationRequirement" }], "picture": "map/objects/driftwood" """, string.Join(',', components));

    /// <summary>
    /// The first tap opens the tooltip and the second accepts it, so 0.8 seconds have passed when
    /// this returns.
    /// </summary>
    private void Use(int x, int y)
    {
        Touch(x, y);
        Touch(x, y);
    }

    /// <summary>
    /// The wait lets the tap take effect before a test reads balances or taps again.
    /// </summary>
    private void Touch(int x, int y)
    {
        Tap(x, y);
        Host.Seconds(0.4);
    }
}
