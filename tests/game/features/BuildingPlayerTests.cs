/*
 * Lets a seeded random player tap houses and buttons, wait, restart and kill the game, and checks
 * after each deed that the total wealth is unchanged. Act picks the deed, and Wealth adds up
 * coins, pieces held and pieces already given to unfinished houses, all in coins. This sum can
 * stay constant only because each house pays back exactly the price of its pieces and then becomes
 * itself again, so the play never runs out.
 */
using System.Globalization;
using System.Numerics;
using Core.Items;
using Engine.Drawing;
using Game.Expedition;
using Game.Location;

/// <summary>
/// Somebody without any sense among houses, windows and questions. Each house gives as much as it costs, so whatever they
/// do, and whenever the game is killed, nothing may be lost, made up or paid twice.
/// </summary>
public sealed class BuildingPlayerTests : MapFixture
{
    private const int Deeds = 150;

    // With what a single one costs.
    private static readonly (string Item, int Price)[] s_pieces = [("Pots2", 8), ("Bakes2", 8), ("Garden1", 4)];

    /// <summary>
    /// A button that is listed twice is drawn twice as often, which favours buying and confirming
    /// over closing.
    /// </summary>
    private static readonly string[] s_buttons =
    [
        "BuildingPriceItem", "Main/Buy", "Main/Buy", "Main/Upgrade", "Page/Next", "Page/Previous", "UpgradeBuildingWindow/Body/Close",
        "BuyConfirmationPopup/Body/Page/Ok", "BuyConfirmationPopup/Body/Page/Ok", "BuyConfirmationPopup/Body/Close",
    ];

    /// <summary>
    /// Without the variable the seeds are 0 and 1. A larger number adds more seeds, and a text that
    /// is no number throws.
    /// </summary>
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(0, int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? "2", CultureInfo.InvariantCulture))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_is_lost_made_up_or_paid_twice(int seed)
    {
        // The reward must equal the sum of the prices: 8 + 8 + 4 = 20 here, 8 for J and 4 + 8 = 12
        // for K.
        House('H', """ "1 Pots2", "1 Bakes2", "1 Garden1" """, 20);
        House('J', """ "1 Pots2" """, 8);
        House('K', """ "1 Garden1", "1 Bakes2" """, 12);
        Enter(
            "wwwwwwwww",
            "wssssssww",
            "wsHsJsKsw",
            "wssssssww",
            "wssZsssww",
            "wwwwwwwww");
        GoHome();
        var gifts = s_pieces.Select(piece => ConsumablePack.Parse($"1 {piece.Item}"));
        Assert.True(Get<ItemManager>().Apply(new Transaction([ConsumablePack.Parse("40 Coin"), .. gifts], "test")));
        // A kill may be the very first deed, so the gifts have to be saved before the wealth is
        // measured.
        Save();

        var random = new Random(seed);
        var wealth = Wealth();
        for (var i = 0; i < Deeds; i++)
        {
            Act(random);
            Assert.Equal(wealth, Wealth());
        }

        Restart();
        Assert.Equal(wealth, Wealth());
    }

    private static int Amount(string item) => Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;

    /// <summary>What the player holds, and what they have given for houses that are not better yet.</summary>
    private static int Wealth()
    {
        // A piece handed to a house leaves the inventory but is kept in the interaction record
        // until the upgrade. Without this part each gift would look like a loss.
        var given = Get<LocationManager>().Get<IExpeditionModel>("M_001ML")!.Record.EntityInteractions.Values
            .SelectMany(record => record.CollectedItems).ToList();
        return Amount("Coin") + s_pieces.Sum(piece =>
            piece.Price * (Amount(piece.Item) + given.Count(item => item == ConsumablePack.Parse($"0 {piece.Item}").Reference)));
    }

    private void House(char letter, string cost, int reward) => Thing(
        letter,
        """ "behaviour": { "$type": "Building" }, "picture": "map/objects/order_board" """,
        $$"""
        { "$type": "IsBuilding", "type": "{{letter}}" },
        { "$type": "BuildingInfo", "level": 1, "description": "zone.level" },
        { "$type": "InteractionCost", "packs": [{{cost}}] },
        { "$type": "InteractionReward", "loot": ["{{reward}} Coin"] },
        { "$type": "Upgradable", "nextEntity": "Test/Views/{{letter}}" }
        """);

    private void Act(Random random)
    {
        switch (random.Next(20))
        {
            case 0:
                Kill();
                break;
            case 1:
                Restart(random.Next(8));
                break;
            // With the window open, 2 to 4 fall through to the buttons below. The houses stand at
            // x 2, 4 and 6.
            case < 5 when Host.TryFind("UpgradeBuildingWindow") is null:
                Tap(2 + (2 * random.Next(3)), 3);
                break;
            // The guard itself draws the button; if that one is missing or inactive, the deed
            // becomes a plain wait.
            case < 17 when s_buttons[random.Next(s_buttons.Length)] is var button && Host.TryFind(button) is { IsActive: true }:
                Poke(button);
                // This can be 0 frames, so the next deed may come before the game has reacted to
                // the button.
                Host.Frames(random.Next(60));
                break;
            default:
                Host.Frames(random.Next(1, 60));
                break;
        }
    }

    // What lies under something else is missed, as by any hand.
    private void Poke(string button)
    {
        // Taps the place on the screen and not the button by name, so whatever lies on top there
        // gets the tap.
        var place = Host.Find(button).Transform.Position;
        Host.Tap(Vector2.Transform(new Vector2(place.X, place.Y), Camera.Main!.View.ToPixels));
    }
}
