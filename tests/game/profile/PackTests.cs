/*
 * Pins down the arithmetic of item packs, the run of free use and the way amounts are written. The
 * shared packs in the dictionary are named so that the merge cases can refer to them in
 * attributes, which can't hold objects. Since the tests share them, Merge, Negate and Multiply are
 * read through their results.
 */
using Core.Common;
using Core.Items;

public sealed class PackTests : GameFixture
{
    private static readonly ItemReference Coin = new("coin");
    private static readonly ItemReference Gem = new("gem");

    private static readonly Dictionary<string, IPack> Packs = new()
    {
        ["5 coins"] = new ConsumablePack(Coin, 5),
        ["3 transient coins"] = new TransientPack(Coin, 3),
        ["2 gems"] = new ConsumablePack(Gem, 2),
        ["free coins"] = new UnlimitedPack(Coin, 60),
        ["coins for ever"] = new PermanentPack(Coin, PermanentStatus.Acquired | PermanentStatus.Obtained),
        ["nothing"] = new PermanentPack(Coin),
    };

    /// <summary>
    /// A null means that the packs refuse to merge. Order counts: a consumable pack takes in a
    /// transient one, 5 + 3 = 8, but not the other way round. The 120 is a long because the period
    /// is compared as a boxed value. The last two rows show that permanent states aren't simply
    /// combined by a bitwise or, as 5 could not become 10 that way.
    /// </summary>
    [Theory]
    [InlineData("5 coins", "3 transient coins", 8)]
    [InlineData("3 transient coins", "5 coins", null)]
    [InlineData("3 transient coins", "3 transient coins", 6)]
    [InlineData("5 coins", "2 gems", null)]
    [InlineData("5 coins", "free coins", null)]
    [InlineData("free coins", "free coins", 120L)]
    [InlineData("nothing", "coins for ever", 10)]
    [InlineData("nothing", "nothing", 5)]
    public void Packs_merge_when_item_and_kind_go_together(string first, string second, object? expected)
    {
        var merges = Packs[first].Merge(Packs[second], out var result);

        Assert.Equal(expected is not null, merges);
        Assert.Equal(expected, result switch
        {
            ConsumablePack pack => pack.Amount,
            TransientPack pack => pack.Amount,
            UnlimitedPack pack => pack.Period,
            PermanentPack pack => (int)pack.Status,
            _ => null,
        });
    }

    [Fact]
    public void Arithmetic_counts_what_can_be_counted()
    {
        Assert.Equal(-5, ((ConsumablePack)Packs["5 coins"].Negate()).Amount);
        Assert.Equal(180, ((UnlimitedPack)Packs["free coins"].Multiply(3)).Period);
        Assert.False(Packs["coins for ever"].Negate().Empty);

        IPack[] packs = [Packs["5 coins"], Packs["2 gems"], new ConsumablePack(Coin, -3), Packs["nothing"]];
        // The coins add up to 5 - 3 = 2; the permanent pack has no amount and is filtered out
        // here.
        Assert.Equal([(Coin, 2), (Gem, 2)], packs.Group().OfType<ConsumablePack>().Select(pack => (pack.Reference, pack.Amount)));
        // Split gives eight packs, whose consumable amounts add up to 7. The pack of -3
        // contributes nothing.
        Assert.Equal([5 + 2, 1], [packs.Split().OfType<ConsumablePack>().Sum(pack => pack.Amount), packs.Split().Count - 7]);
    }

    [Fact]
    public void Free_use_goes_on_from_its_end_or_from_now()
    {
        var record = new UnlimitedRecord(Coin);
        record.Apply(new UnlimitedPack(Coin, 100));
        // Free use is still running, so the second period is added to its end: 100 + 3600 = 3700.
        record.Apply(new UnlimitedPack(Coin, 3600));
        Assert.Equal(3700, record.Duration);

        // This is past the end at 3700. The duration must be 0, not negative, and the next pack
        // counts from now without making up for the gap.
        TimeMachine.Timelapse = 10_000;
        Assert.Equal(0, record.Duration);
        record.Apply(new UnlimitedPack(Coin, 3600));
        Assert.Equal(3600, record.Duration);
    }

    /// <summary>
    /// Digits after the first decimal are cut off, so 999999 stays 999.9k and never looks like a
    /// million that the player doesn't have. The smallest int is included because its absolute
    /// value doesn't fit an int.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1k")]
    [InlineData(1099, "1k")]
    [InlineData(12345, "12.3k")]
    [InlineData(999999, "999.9k")]
    [InlineData(1000000, "1M")]
    [InlineData(-1500, "-1.5k")]
    [InlineData(int.MinValue, "-2147.4M")]
    public void Short_amounts_are_never_rounded_up(int amount, string expected) =>
        Assert.Equal(expected, new ConsumablePack(Coin, amount).Format(Format.ShortLiteral));

    /// <summary>
    /// The row with -123 makes sure that no space slips in between the sign and the first group.
    /// </summary>
    [Theory]
    [InlineData(7, "7")]
    [InlineData(1234567, "1 234 567")]
    [InlineData(-1234, "-1 234")]
    [InlineData(-123, "-123")]
    public void Grouped_amounts_have_a_space_at_each_thousand(int amount, string expected) =>
        Assert.Equal(expected, new TransientPack(Coin, amount).Format(Format.DigitGrouping));

    [Fact]
    public void Other_packs_are_written_as_a_duration_or_not_at_all()
    {
        // A period of 60 seconds is written as one minute.
        Assert.Equal("1 m", Packs["free coins"].Format(Format.None));
        Assert.Equal("", Packs["coins for ever"].Format(Format.None));
    }
}
