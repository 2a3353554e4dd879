/*
 * Plays on the real home map and checks that its buildings can be improved and used, and that they
 * pay exactly what is expected. The story isn't played: Reach writes the status of a quest
 * straight into the profile, so each building finds the state it needs. Tap finds a building by
 * its blueprint and taps its place on the screen, and Expect compares the player's amounts before
 * and after such a deed. An improved building has another blueprint, so finding the new name
 * proves the improvement.
 */
using System.Numerics;
using Core.Events;
using Core.GameState;
using Core.Items;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Meta;
using Game.Quests;
using Game.TamselECS;
using Game.UI.Transition;

/// <summary>What stands on the real home, with the story as far as each thing needs it.</summary>
public sealed class HomeBuildingTests : LocationFixture
{
    [Fact]
    public void The_order_board_and_the_big_lamp_stand_again_when_the_story_wants_it()
    {
        using var game = PlayAtHome();
        Give("1 Pots4, 1 Garden3, 1 Pots5, 1 Bakes5, 1 Garden5");
        game.Seconds(3);

        // Before its quest is initiated, the board can be tapped but offers no upgrade.
        Tap(game, "M_001ML_Orders_01");
        Assert.Null(game.TryFind("UpgradeBuildingWindow"));
        Reach("M_001ML_Quest04", QuestStatus.Initiated);
        Improve(game, "M_001ML_Orders_01");
        Assert.NotNull(Find("M_001ML_Orders_02"));

        Reach("M_001ML_Quest10", QuestStatus.Concluded);
        // Reach only writes the status, so the event that goes with a concluded quest is sent by
        // hand. The zone must be gone some seconds later.
        Get<EventDispatcher>().Dispatch(new QuestEvent(QuestEvent.CONCLUDED));
        game.Seconds(5);
        Assert.Null(Find("M_001ML_Zone_2"));

        Reach("M_001ML_Quest14", QuestStatus.Initiated);
        Improve(game, "M_001ML_Light_01");
        // The improved lamp brings up something to be continued, and the lamp can't be used until
        // that is done.
        game.Until(() => game.CanTap("Continue"));
        game.Seconds(1);
        game.Tap("Continue");
        game.Seconds(2);
        Expect("10 MetaEnergy", () => Tap(game, "M_001ML_Light_02", times: 2));
    }

    [Fact]
    public void A_day_of_work_at_home_pays_as_promised()
    {
        using var game = PlayAtHome();

        Expect("-2 MetaEnergy, 4 Pots1", () => Tap(game, "M_001ML_ClayPit"));
        // The field takes two taps, one for the price and one to pay, and so do the berries below;
        // the clay pit above trades on the first.
        Expect("-2 MetaEnergy, 4 Bakes1", () => Tap(game, "M_001ML_Wheat", times: 2));
        Expect("-2 MetaEnergy, 4 Garden1", () => Tap(game, "M_001ML_Berries", times: 2));
        // Moves the clock ahead without playing the time in between, so that the beehive and the
        // well have something to give. The second after it lets the game notice.
        game.Clock.Advance(100_000);
        game.Seconds(1);
        Expect("6 MetaEnergy", () => Tap(game, "M_001ML_Beehive"));
        Expect("25 Coin", () => Tap(game, "M_001ML_Well"));

        Give("1 Pots3, 1 Pots2, 2 Bakes2, 1 Pots4");
        Expect("-1 Pots3, -1 Pots2, 10 Experience", () =>
        {
            Tap(game, "M_001ML_Kitchen_00");
            game.Tap("ComplexInteractionTooltip/Paper/Items/Pots3");
            game.Seconds(1);
            game.Tap("ComplexInteractionTooltip/Paper/Items/Pots2");
            game.Until(() => game.Hears("building_upgrade"), seconds: 60);
            Assert.NotNull(Find("M_001ML_Kitchen_02"));
            // Expect reads the amounts as soon as the deed returns, so the deed has to last until
            // the experience has arrived.
            game.Seconds(30);
        });
        Expect("-2 Bakes2, 15 Energy", () =>
        {
            Tap(game, "M_001ML_Kitchen_02");
            game.Tap("Buttons/Main");
            // The first tap on the button starts the recipe and the one after this wait collects
            // it.
            game.Seconds(22);
            game.Tap("Buttons/Main");
            game.Tap("ProductionBuildingPopup/Body/Close");
            game.Seconds(1);
        });
        // This one is bought: the one Pots4 goes in together with 32 coins, after a confirmation.
        Expect("-1 Pots4, -32 Coin, 20 Experience", () =>
        {
            Tap(game, "M_001ML_Cottage_01");
            game.Tap("Main/Buy");
            game.Seconds(1);
            game.Tap("BuyConfirmationPopup/Body/Page/Ok");
            game.Seconds(5);
        });
        Assert.NotNull(Find("M_001ML_Cottage_02"));

        foreach (var thing in new[] { "M_001ML_Heap", "M_001ML_Stall_00" })
        {
            // Marks the entity as dealt with directly instead of playing the interaction. After
            // the wait below the stall is found under its next blueprint.
            Get<IEcsController>().GetEntity(Find(thing)!.InstanceId).Add<InteractionVerified>();
        }

        game.Seconds(5);
        Give("2 Pots2");
        Expect("-2 Pots2, 6 MetaEnergy, 5 Coin", () =>
        {
            Tap(game, "M_001ML_Stall_01");
            game.Clock.Advance(600);
            game.Seconds(2);
            game.Tap("ProductionReadyTooltip/Paper");
        });
        Expect("15 Coin, 6 MetaEnergy, 2 Pots1, 2 Bakes1", () =>
        {
            // The gift is a chest, so the deed must go on through its window: nothing in it counts
            // before Take.
            game.Tap("FreeGeneratorInlay/Gift/Paper");
            game.Seconds(3);
            game.Tap("RewardChestPopup/Body/Open");
            Assert.True(game.Hears("lootbox_open"));
            game.Seconds(3);
            game.Tap("RewardChestPopup/Body/Take");
            game.Seconds(2);
        });
    }

    private HeadlessHost PlayAtHome()
    {
        var game = Play();
        // Only asks for the change of state; Arrive then sees the game through to it.
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        Arrive(game, "MetaState");
        return game;
    }

    /// <summary>
    /// All packs go into one transaction, and the test fails here if it is refused.
    /// </summary>
    private static void Give(string packs) =>
        Assert.True(Get<ItemManager>().Apply(new Transaction(packs.Split(", ").Select(ConsumablePack.Parse), "test")));

    /// <summary>Does something that changes what the player has like this.</summary>
    private static void Expect(string change, Action deed)
    {
        // The text is both the list of what to measure and the expected result. With "-2
        // MetaEnergy, 4 Pots1", amounts going from 30 and 0 to 28 and 4 print the same text again.
        // A gain is written without a plus, and a change in an item that isn't named goes
        // unnoticed.
        var packs = change.Split(", ").Select(ConsumablePack.Parse).ToList();
        var before = packs.ConvertAll(Amount);
        deed();
        Assert.Equal(change, string.Join(", ", packs.Select((pack, i) => $"{Amount(pack) - before[i]} {pack.Reference.AssetName}")));
    }

    private static int Amount(ConsumablePack pack) => Get<ItemManager>().Get<ConsumablePack>(pack.Reference).Amount;

    private static void Reach(string quest, QuestStatus status) => Get<IQuestProvider>().Profile
        .Get(new QuestReference(AssetStore.Current.Catalogue.Find("Expeditions/M_001ML/Quests/" + quest)!.Guid)).Status = status;

    /// <summary>
    /// Null when no such thing stands on the map, which the tests use to see that something has
    /// gone or been replaced.
    /// </summary>
    private static IEntity? Find(string blueprint) =>
        Get<IExpeditionContext>().Model!.Map!.Entities.FirstOrDefault(entity => entity.EntityConfig.Id == blueprint);

    private static void Improve(HeadlessHost game, string blueprint)
    {
        Tap(game, blueprint);
        game.Tap("Main/Upgrade");
        game.Seconds(5);
    }

    private static void Tap(HeadlessHost game, string blueprint, int times = 1)
    {
        for (; times > 0; times--)
        {
            // Looked up anew for each tap, as the thing or the camera may have moved since the
            // last one. The second after the tap gives a bubble time to open before the next.
            var place = Find(blueprint)!.GetPivot(PivotType.Middle).WorldPosition;
            game.Tap(Vector2.Transform(new Vector2(place.X, place.Y), Camera.Main!.View.ToPixels));
            game.Seconds(1);
        }
    }
}
