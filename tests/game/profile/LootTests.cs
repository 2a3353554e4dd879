/*
 * Checks the loot tables that configs describe in JSON, and the handling of the packs they yield.
 * Read wraps a table in a Chest asset, writes it and loads it through the real asset path; Roll
 * then draws from it many times. Random results are judged by the set of values seen or by counts
 * with a wide tolerance.
 */
using Core.Items;
using Engine.Assets;
using Game.Items;

public sealed class LootTests : PlayFixture
{
    /// <summary>
    /// The coin has a range of 2 to 5; the hat has none and comes as 1.
    /// </summary>
    private const string Two = """[{ "itemReference": "Items/Coin", "amountRange": [2, 5] }, { "itemReference": "Items/Hat" }]""";

    [Fact]
    public void A_fixed_table_gives_everything_in_amounts_of_its_ranges()
    {
        var table = Read($$"""{ "$type": "FixedLootItems", "items": {{Two}} }""");

        // Single also checks that each roll holds exactly one coin pack.
        var amounts = Roll(table, 200).Select(loot => loot.Single(pack => pack.Reference == Coin).Amount);

        Assert.Equal([2, 3, 4, 5], amounts.Distinct().Order());
        // The dump shows the upper end of a range, hence 5 coins.
        Assert.Equal([(Coin, 5), (Hat, 1)], table.GetLootDump().Select(pack => (pack.Reference, pack.Amount)));
        Assert.Equal([Coin, Hat], table.GetAllItems());
        Assert.True(table.Contains(Hat));
        Assert.False(table.Contains(Energy));
    }

    [Fact]
    public void A_weighted_table_gives_one_entry_or_nothing_as_often_as_they_weigh()
    {
        var table = Read("""
            {
              "$type": "WeightedLootItems",
              "noneWeight": 3,
              "items": [{ "itemReference": "Items/Coin" }, { "itemReference": "Items/Hat", "weight": 2 }]
            }
            """);

        var rolls = Roll(table, 6000);

        // The weights are 3 for nothing, 1 by default for the coin and 2 for the hat, 6 in sum. Of
        // 6000 rolls, 3000 should be empty and 2000 a hat. The tolerance of 250 is over six
        // standard deviations, so chance hardly ever fails this.
        Assert.Equal(3000, rolls.Count(loot => loot.Length == 0), 250.0);
        Assert.Equal(2000, rolls.Count(loot => loot is [var pack] && pack.Reference == Hat), 250.0);
    }

    [Fact]
    public void A_weighted_table_whose_entries_weigh_nothing_gives_the_first()
    {
        var table = Read("""
            {
              "$type": "WeightedLootItems",
              "items": [{ "itemReference": "Items/Coin", "weight": 0 }, { "itemReference": "Items/Hat", "weight": 0 }]
            }
            """);
        // With a total weight of zero there is nothing to draw by, so the first entry is the rule.
        // Without any entry there is no first, and resolving throws.
        Assert.All(Roll(table, 20), loot => Assert.Equal(Coin, Assert.Single(loot).Reference));
        Assert.Throws<InvalidOperationException>(() => Read("""{ "$type": "WeightedLootItems" }""").ResolveLoot());
    }

    [Fact]
    public void Groups_hold_other_tables_to_any_depth()
    {
        var table = Read($$"""
            {
              "$type": "WeightedLootGroups",
              "groups": [{ "containers": [
                { "$type": "ProbableLootGroups", "groups": [
                  { "probability": 1, "containers": [{ "$type": "FixedLootItems", "items": {{Two}} }] },
                  { "probability": 0.5, "containers": [{ "$type": "FixedLootItems", "items": {{Two}} }] }
                ] }
              ] }]
            }
            """);

        // The outer table has one group, so it is always chosen. Inside, the group with
        // probability 1 brings two packs and the other adds two in about half of the rolls. The
        // dump lists all four regardless.
        Assert.Equal([2, 4], Roll(table, 100).Select(loot => loot.Length).Distinct().Order());
        Assert.Equal(4, table.GetLootDump().Count());
        Assert.True(table.Contains(Hat));
    }

    [Fact]
    public void Packs_with_a_probability_come_as_they_were_written()
    {
        // Three of these must drop out: the one without a pack, the one without an amount and the
        // one with a negative probability.
        Loot[] loot = [new(null), new(new ConsumablePack(Coin)), new(new ConsumablePack(Coin, 7)), new(new ConsumablePack(Hat, 1), -1)];

        Assert.Same(loot[2].Pack, Assert.Single(loot.Resolve()));

        var text = Core.JsonCore.Json.Serialize(loot[2]);
        Assert.Equal($$$"""{"Pack":{"__type":"ConsumablePack","Reference":"{{{Coin}}}","Amount":7},"Probability":1.0}""", text);
        Assert.Equal(7, ((ConsumablePack)Core.JsonCore.Json.Deserialize<Loot>(text)!.Pack!).Amount);
    }

    [Fact]
    public void Only_given_amounts_start_at_the_view_of_their_pack()
    {
        // The coins are taken away, not given, so they get no anchor; the null must be passed
        // over.
        var context = new AnchorContext().AddPacks([new ConsumablePack(Coin, -3), new TransientPack(Hat, 2), null]);

        Assert.False(context.TryGetAnchor(Coin, out _));
        Assert.True(context.TryGetAnchor(Hat, out var anchor));
        Assert.Equal($"pack_{Hat}", anchor);
    }

    /// <summary>
    /// Rolls are drawn at once into a list, so counting twice looks at the same rolls.
    /// </summary>
    private static List<ConsumablePack[]> Roll(ILootContainer table, int times) =>
        [.. Enumerable.Range(0, times).Select(_ => table.ResolveLoot().Cast<ConsumablePack>().ToArray())];

    private ILootContainer Read(string json)
    {
        Write("Chest", $$"""{ "$type": "Chest", "loot": {{json}} }""");
        // Tests may write the asset under the same name several times, so it has to be loaded
        // anew.
        return LoadAnew<Chest>("Chest").Loot;
    }

    public sealed class Chest : ConfigAsset
    {
        public ILootContainer Loot { get; private set; } = null!;
    }
}
