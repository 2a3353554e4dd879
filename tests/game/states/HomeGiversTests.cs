/*
 * Plays through the things on the home island with real taps and compares the player's items
 * before and after each one. Every test starts at the usual place and travels to "MetaState", and
 * two of them start the game a second time on the same data folder to see what was carried over.
 * TapThing turns an entity's place on the map into a point on the screen, and Change wraps a deed
 * and checks the amounts it should move. Find, Apply and Amount ask the services of the running
 * game, so they only work while one is being played.
 */
using System.Numerics;
using Core.Items;
using Driver;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Views;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.TamselECS;

/// <summary>A round over the home island with the mouse, and what it brings.</summary>
public sealed class HomeGiversTests : LocationFixture
{
    [Fact]
    public void Everything_at_home_gives_what_it_promises()
    {
        using var game = Play();
        game.Tap("Travel");
        Arrive(game, "MetaState");

        TapThing(game, "Stall_00");
        Assert.True(game.Shows("Not yet. Something else comes first."));

        // The story uncovers the porch chest and opens the stall.
        foreach (var id in new[] { "M_001ML_Heap", "M_001ML_Stall_00" })
        {
            Get<IEcsController>().GetEntity(Find(id).InstanceId).Add<InteractionVerified>();
        }

        game.Seconds(4);
        Assert.Equal(("items/pots_1", "items/lantern_oil"), (SignOf("ClayPit"), SignOf("Stall_01")));
        // A change is written as amount and item, and a negative amount is a price: here four
        // Pots1 come in and two MetaEnergy go out.
        Expect("ClayPit", "4 Pots1", "-2 MetaEnergy");
        Expect("Wheat", "4 Bakes1", "-2 MetaEnergy");
        Expect("Berries", "4 Garden1", "-2 MetaEnergy");
        game.Seconds(610);
        Expect("Beehive", "4 MetaEnergy");
        Expect("Well", "5 Coin");
        // The price of the stall is handed over first. Change reads the amounts only afterwards,
        // so this gift is not counted as part of the trade.
        Apply("2 Pots2");
        Expect("Stall_01", "-2 Pots2");
        // The stall takes its price at one tap and pays at a later one, so the clock moves on 600
        // seconds between the two expectations.
        game.Clock.Advance(600);
        game.Seconds(1);
        Expect("Stall_01", "6 MetaEnergy", "5 Coin");
        Change(() => game.Tap("FreeGeneratorInlay/Gift/Paper"), "1 PorchChest");
        game.Seconds(2);
        // Opening and taking are one deed, because the chest is used up and its contents arrive in
        // the course of both taps.
        Change(
            () =>
            {
                game.Tap("RewardChestPopup/Body/Open");
                game.Seconds(2);
                game.Tap("RewardChestPopup/Body/Take");
                game.Seconds(2);
            },
            "-1 PorchChest", "15 Coin", "6 MetaEnergy", "2 Pots1", "2 Bakes1");

        // The first tap may only show the price.
        void Expect(string thing, params string[] changes) => Change(
            () =>
            {
                for (var i = 0; i < (thing is "Wheat" or "Berries" ? 2 : 1); i++)
                {
                    TapThing(game, thing);
                }
            },
            changes);
    }

    [Fact]
    public void A_cold_kitchen_is_warmed_and_makes_toast_also_if_the_player_goes_meanwhile()
    {
        // The braces end the first game before the second starts on the same folder.
        using (var game = Play())
        {
            game.Tap("Travel");
            Arrive(game, "MetaState");
            Apply("1 Pots3");
            Apply("1 Pots2");
            Apply("2 Bakes2");
            TapThing(game, "Kitchen_00");
            game.Tap("ComplexInteractionTooltip/Paper/Items/Pots3");
            game.Seconds(0.5);
            game.Tap("ComplexInteractionTooltip/Paper/Items/Pots2");
            game.Seconds(5);
            Assert.Equal(Vector3.One, Find("M_001ML_Kitchen_01").SceneObject.Get<EntityLook>()!.Body.LocalScale);
            game.Seconds(25);
            TapThing(game, "Kitchen_02");
            // The last tab is one that the building cannot make yet, so it must show the level it
            // needs.
            game.Tap(game.PointOf(game.Find("Tabs/Content").Transform.Children[^1].SceneObject));
            game.Frames(2);
            Assert.True(game.Shows("The building learns this at level 2."));
            // Only the ingredients are checked here; the toast is collected in the next game,
            // which starts while it is still being made.
            Change(() => game.Tap("ProductionBuildingPopup/Buttons/Main"), "-2 Bakes2");
        }

        using (var game = Play("MetaState"))
        {
            game.Seconds(21);
            Change(() => game.Tap("CraftResultTooltip/Paper"), "15 Energy");
        }
    }

    [Fact]
    public void What_waits_to_be_taken_leaves_no_garbage()
    {
        using (var game = Play())
        {
            game.Tap("Travel");
            Arrive(game, "MetaState");
            game.Seconds(3600);
        }

        using (var game = Play("MetaState"))
        {
            game.Seconds(10);
            // Makes sure that something is really waiting on the screen, or else the count below
            // would only measure an idle island.
            Assert.NotNull(game.TryFind("ProductionReadyTooltip"));
            // The smallest of 600 frames counts, so a frame in which something else allocates does
            // no harm. Frames of 0, 480 and 0 bytes give 0, but a tooltip that takes 24 bytes in
            // each frame leaves at least 24 and fails.
            var least = long.MaxValue;
            for (var i = 0; i < 600; i++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                game.Frames(1);
                least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
            }

            Assert.Equal(0, least);
        }
    }

    /// <summary>
    /// Throws if no entity has this id, so a misspelt name fails at once.
    /// </summary>
    private static IEntity Find(string id) => Get<IExpeditionContext>().Model!.Map!.Entities.First(entity => entity.EntityConfig.Id == id);

    /// <summary>What the board beside a thing says that one gets there.</summary>
    private static string? SignOf(string thing) =>
        Find("M_001ML_" + thing).SceneObject.Get<ProductionTableView>()?.Product?.Picture?.Name;

    /// <summary>
    /// The middle of the thing is projected with the camera as it is now, so the point must be
    /// worked out anew for each tap.
    /// </summary>
    private static void TapThing(HeadlessHost game, string thing)
    {
        var place = Find("M_001ML_" + thing).GetPivot(PivotType.Middle).WorldPosition;
        game.Tap(Vector2.Transform(new Vector2(place.X, place.Y), Camera.Main!.View.ToPixels));
        game.Seconds(0.7);
    }

    private static void Apply(string pack) => Assert.True(Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse(pack), "test")));

    /// <summary>
    /// The amounts are read before the deed and the change is added: with 100 coins, "15 Coin"
    /// expects 115. Only the named items are compared, so others may change unnoticed, and an item
    /// should be named once with its total.
    /// </summary>
    private static void Change(Action deed, params string[] changes)
    {
        var packs = changes.Select(ConsumablePack.Parse).ToList();
        var expected = packs.ConvertAll(pack => Amount(pack) + pack.Amount);
        deed();
        Assert.Equal(expected, packs.ConvertAll(Amount));
    }

    /// <summary>
    /// Only the kind of item in the pack matters here; the result is what the player owns, not the
    /// pack's own amount.
    /// </summary>
    private static int Amount(ConsumablePack pack) => Get<ItemManager>().Get<ConsumablePack>(pack.Reference).Amount;
}
