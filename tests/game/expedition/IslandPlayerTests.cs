/*
 * Performs a seeded series of random deeds on two islands and checks after each that the player's
 * wealth is unchanged. Wealth counts a coin and a MetaEnergy as 1 each and adds what has been paid
 * into unfinished work, so a payment only moves value from one term to another until the reward
 * comes. This holds only while each thing gives as many pieces as it costs. At the end the running
 * work is given time to finish, and a reload must show the same map and the same wealth.
 */
using System.Globalization;
using System.Numerics;
using Core.Items;
using Engine.Assets;
using Game.Location;
using Game.Merge;

/// <summary>
/// Somebody without any sense among things of all kinds, on two islands. Each thing gives as much as it costs, so whatever
/// they do, and whenever the game is killed, nothing may be lost or made up.
/// </summary>
public sealed class IslandPlayerTests : MapFixture
{
    private const int Deeds = 120;
    private const string Coin = "Common/Items/Coin";
    private const string Oil = "Common/Items/MetaEnergy";

    // In the windows that a tap may open.
    private static readonly string[] s_buttons =
        ["UpgradeBuildingWindow/Main/Upgrade", "ProductionBuildingPopup/Buttons", "ProductionBuildingPopup/Building/Upgrade"];

    /// <summary>
    /// Without MONKEYS two seeds run, 0 and 1; a value of 50 runs 0 to 49. A value that is no
    /// number throws before any test starts.
    /// </summary>
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(0, int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? "2", CultureInfo.InvariantCulture))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_is_lost_made_up_or_stuck(int seed)
    {
        const string Keeper = """{ "$type": "CharacterRequirement", "characters": ["Test/Blueprints/K"] }""";
        // The rest after a reward is a process too, but one with nothing paid into it, which is
        // why Wealth leaves out processes in cooldown.
        const string Stays = """{ "$type": "MultipleEntity" }, { "$type": "Cooldown", "duration": 3 }""";
        Thing('K', """ "behaviour": { "$type": "Character" }, "passable": "All", "figure": "map/characters/keeper", "skeleton": "figures/people" """);
        // Costs 3 and gives 3 at once. Only things without a duration may have a price other than
        // 2, because Wealth reckons 2 for each running process.
        Obstacle('D', Cost((Oil, 3)), Reward(3), Keeper);
        // Takes 4 seconds, so its price has to be 2: the balance falls by 2 and the running
        // process adds 2 until the coins arrive.
        Obstacle('T', Cost((Oil, 2)), Reward(2), Keeper, """{ "$type": "InteractionTime", "duration": 4 }""");
        // Wealth counts each collected item of a split price as 1, so both packs must have the
        // amount 1. After the first gift the balance is 1 lower and the record holds 1 item.
        Obstacle('C', Cost((Oil, 1), (Coin, 1)), Reward(2), Keeper);
        Obstacle('M', Cost((Oil, 1)), Reward(1), Stays);
        Obstacle('N', Cost((Oil, 1), (Coin, 1)), Reward(2), Stays);
        // Gives back its 1 and then becomes a T, so the map keeps changing during the run.
        Obstacle('U', Cost((Oil, 1)), Reward(1), """{ "$type": "Upgradable", "nextEntity": "Test/Views/T" }""");
        Giver('F', "HarvestableBehaviour", """{ "$type": "HarvestableGenerator", "generationTime": 4, "cost": "2 MetaEnergy", "items": ["2 Coin"] }""");
        Giver('X', "ResourceGeneratorBehaviour", """{ "$type": "ResourceExchanger", "cost": "1 MetaEnergy", "result": ["1 Coin"] }""");
        // Pays 2 and gives the main product and one extra, 1 + 1, after 4 seconds.
        Giver(
            'P',
            "ResourceGeneratorBehaviour",
            """{ "$type": "ProductionBuilding", "cost": ["2 MetaEnergy"], "mainProduct": "1 Coin", "extraProducts": ["1 Coin"], "duration": 4 }""");
        // A running craft also counts as 2 in Wealth, so the recipe's cost and product must both
        // stay at 2.
        Write("Test/Recipe", """{ "$type": "CraftRecipe", "id": "Coins", "cost": ["2 MetaEnergy"], "product": "2 Coin", "duration": 4 }""");
        // Names its own view as the next one, so an upgrade leaves the same kind of building in
        // place.
        Giver('W', "Building", """
            { "$type": "IsBuilding", "type": "W" }, { "$type": "BuildingInfo", "level": 1, "description": "zone.level" },
            { "$type": "Upgradable", "nextEntity": "Test/Views/W" },
            { "$type": "CraftStation", "recipes": ["Test/Recipe"], "speedUpSettings": "Merge/SpeedUp" }
            """);
        Enter(
            "wwwwwwwwwwwww",
            "wssssssssssww",
            "wsDsCsTsUsMsw",
            "wssssssssssww",
            "wsKsZsFsXsNsw",
            "wssPssWsssPww",
            "wsTsDsUsCsDsw",
            "wssssssssssww",
            "wwwwwwwwwwwww");
        // The supply comes before the first reading of the wealth and so belongs to the sum that
        // must stay the same.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Reference(Oil), 200), "test"));
        Host.Seconds(4);
        // The seed fixes the choices, so a failing seed can be run again with the same draws.
        var random = new Random(seed);
        var wealth = Wealth();
        for (var i = 0; i < Deeds; i++)
        {
            Act(random);
            // Comparing after each deed stops the run at the deed that broke the sum.
            Assert.Equal(wealth, Wealth());
        }

        // Whatever was begun comes to its end, and then all things answer again.
        Host.Seconds(20);
        Assert.Equal(wealth, Wealth());
        // No process may be left, not even a rest: the longest here takes 4 seconds, well within
        // the 20 that have passed.
        Assert.Empty(Record.EntityProcessRecord.Processes);
        // ToList runs the query now, so that the comparison below has the rows from before the
        // reload.
        var island = Things().ToList();
        Restart();
        Assert.Equal(island, Things());
        Assert.Equal(wealth, Wealth());
    }

    private static string Cost(params (string Item, int Amount)[] packs) =>
        $$"""{ "$type": "InteractionCost", "packs": [{{string.Join(',', packs.Select(pack => Pack(pack.Item, pack.Amount)))}}] }""";

    private static string Reward(int coins) => $$"""{ "$type": "InteractionReward", "loot": [{ "pack": {{Pack(Coin, coins)}} }] }""";

    private static string Pack(string item, int amount) =>
        $$"""{ "$type": "ConsumablePack", "reference": "{{item}}", "amount": {{amount}} }""";

    private static int Amount(string item) =>
        Get<ItemManager>().Get<ConsumablePack>(Reference(item)).Amount;

    private static ItemReference Reference(string item) => new(AssetStore.Current.Catalogue.Find(item)!.Guid);

    /// <summary>What the player holds, and what they have given for things that have not given anything yet.</summary>
    private static int Wealth() => Amount(Coin) + Amount(Oil) + new[] { "P_001PE", "M_001ML" }
        .Select(place => Get<LocationManager>().Get<IMergeExpeditionModel>(place)!.Record)
        .Sum(record => 2 * record.EntityProcessRecord.Processes.Values.Count(process => !process.IsCooldown)
            + 2 * record.EntityExternalProcessesRecord.Processes.Count
            + 2 * record.EntityCraftRecord.Crafts.Count
            + record.EntityInteractions.Values.Sum(given => given.CollectedItems.Count));

    // People may have walked about.
    private IEnumerable<string> Things() => Look().Select(row => row.Replace('K', 's'));

    /// <summary>
    /// The component string may hold several components with commas between them, as for W.
    /// </summary>
    private void Giver(char letter, string behaviour, string component) => Thing(
        letter, $$""" "behaviour": { "$type": "{{behaviour}}" }, "picture": "map/objects/well" """, component);

    private void Obstacle(char letter, params string[] components) => Thing(
        letter, """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """, string.Join(',', components));

    /// <summary>Taps where something stands, whatever lies over it.</summary>
    private void Touch(string path) => Host.Tap(Host.PointOf(Host.Find(path)));

    /// <summary>
    /// Draws a number from 0 to 13 and takes the first case that fits. A case whose condition fails
    /// passes the draw on: a 3 with no button shown taps a thing instead, and an 11 without
    /// "Travel" only waits.
    /// </summary>
    private void Act(Random random)
    {
        // Gathered anew for each deed, because things leave, change or lie on another island after
        // the one before. K and Z are never chosen as targets.
        var things = Map.Entities.Where(entity => entity.EntityConfig.Id is not ("K" or "Z")).ToList();
        switch (random.Next(14))
        {
            case < 5 when s_buttons.Where(path => Host.TryFind(path) is not null).ToList() is { Count: > 0 } buttons:
                Touch(buttons[random.Next(buttons.Count)]);
                // Waits 1 to 39 frames, so the next deed may fall into the middle of what this one
                // began.
                Host.Frames(random.Next(1, 40));
                break;
            case < 7 when things.Count > 0:
                var cell = things[random.Next(things.Count)].AxialPosition;
                // One to three taps on the same cell, so a thing may be opened, accepted and
                // tapped again while it is at work or leaving.
                for (var taps = random.Next(1, 4); taps > 0; taps--)
                {
                    Tap(cell.X, cell.Y);
                    Host.Frames(random.Next(1, 40));
                }

                break;
            case 7 when things.Count > 0:
                // Perhaps there is a bubble.
                var place = things[random.Next(things.Count)].AxialPosition;
                Host.Tap(PointOf(place.X, place.Y) - new Vector2(0, random.Next(60, 160)));
                break;
            case < 9 when Host.TryFind("ComplexInteractionTooltip") is not null:
                // Both names can be found, because the things with a split price, C and N, each
                // ask for exactly these two items.
                Touch("ComplexInteractionTooltip/Paper/Items/" + (random.Next(2) == 0 ? "Coin" : "MetaEnergy"));
                break;
            case 9:
                Kill();
                break;
            case 10:
                // The game stays closed for 0 to 7 seconds. Rests take 3 and work takes 4, so some
                // end meanwhile and others go on after the reload.
                Restart(random.Next(8));
                break;
            case 12:
                var (from, way) = (new Vector2(random.Next(500, 1100), random.Next(300, 600)), new Vector2(random.Next(-150, 150), random.Next(-100, 100)));
                Host.Drag(from, from + way);
                break;
            case 11 when Host.TryFind("Travel") is not null:
                // Leads to the other island, which is why Wealth adds up the records of both
                // places.
                Touch("Travel");
                Host.Seconds(4);
                break;
            default:
                Host.Frames(random.Next(1, 200));
                break;
        }
    }
}
