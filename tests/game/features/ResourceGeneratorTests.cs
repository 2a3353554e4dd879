/*
 * Checks a map object that makes two coins every 60 seconds, up to a capacity or a number of
 * charges. Each test places the hive with EnterHive, moves time with Host.Seconds or Restart, and
 * collects by Touch or by tapping the tooltip. Results are read from the model's record through
 * Held and from the coin count, so the hive must be entered before either is looked at.
 */
using Game.Expedition;
using Game.Expedition.Features;

/// <summary>Things that fill by themselves.</summary>
public sealed class ResourceGeneratorTests : GiverFixture
{
    /// <summary>
    /// The hive's record has key 3. A missing record reads as -1, so a hive that is gone can't pass
    /// for an empty one.
    /// </summary>
    private int Held => Items.TryGetValue(3, out var item) ? item.AmountGenerated : -1;

    private static IReadOnlyDictionary<int, EntityGeneratorItem> Items =>
        Get<IMergeExpeditionContext>().Model!.Record.GeneratorRecord.GeneratorItems;

    [Fact]
    public void A_hive_fills_by_the_clock_until_it_is_full_and_gives_all_at_one_tap()
    {
        EnterHive(capacity: 5);
        var coins = Amount(Coin);
        Touch(4);
        Assert.NotNull(Host.TryFind("ProductionTooltip"));
        Assert.Equal(coins, Amount(Coin));
        Host.Seconds(61);
        Assert.Equal(2, Held);
        // At least 301 seconds have passed, enough for five rounds or ten coins, but the capacity
        // cuts them to 5.
        Host.Seconds(240);
        Assert.Equal(5, Held);
        Touch(4);
        Assert.Equal((0, coins + 5), (Held, Amount(Coin)));
        Host.Seconds(2);
        Assert.Null(Host.TryFind("ProductionReadyTooltip"));

        // A full one begins anew when it is emptied.
        Host.Seconds(50);
        Assert.Equal(0, Held);
        Host.Seconds(12);
        Assert.Equal(2, Held);
        Host.Tap("ProductionReadyTooltip/Paper");
        Host.Tap("ProductionReadyTooltip/Paper");
        Assert.Equal(coins + 7, Amount(Coin));
    }

    [Theory]
    [InlineData(-100000, 0)]
    [InlineData(20, 0)]
    [InlineData(95, 2)]
    [InlineData(155, 4)]
    [InlineData(100_000_000, 5)]
    public void It_fills_while_the_game_is_closed_whatever_the_clock_does(double later, int expected)
    {
        EnterHive(capacity: 5);
        Restart(later);
        Assert.Equal(expected, Held);
        // Begun rounds count on: 95 seconds give 2 coins and leave 35, and 61 more complete one
        // further round, 4 in all. A clock set back gives nothing, yet the hive goes on filling.
        Host.Seconds(61);
        Assert.Equal(Math.Min(5, expected + 2), Held);
    }

    [Fact]
    public void A_worn_out_one_gives_its_last_and_goes()
    {
        EnterHive(capacity: 0, charges: 3);
        var coins = Amount(Coin);
        Host.Seconds(61);
        Touch(4);
        // One of three charges is spent, so even 100,000 seconds add only the other two, 4 coins.
        // A capacity of 0 doesn't limit them.
        Restart(100_000);
        Assert.Equal(4, Held);
        Assert.True(Host.TryFind("ProductionReadyTooltip") is not null);
        Touch(4);
        Host.Seconds(3);
        Assert.Equal(coins + 6, Amount(Coin));
        Assert.Null(At(4, 1));
        Assert.Empty(Items);
        Restart();
        Assert.Null(At(4, 1));
    }

    [Fact]
    public void One_that_holds_more_than_fits_in_since_an_update_keeps_it()
    {
        EnterHive(capacity: 5);
        // Puts more into the record than the capacity of 5 allows; ten minutes away must change
        // neither number.
        Items[3].Update(Items[3].Timestamp, chargesUsed: 9, amountGenerated: 8);
        Restart(600);
        Assert.Equal((8, 9), (Held, Items[3].ChargesUsed));
        var coins = Amount(Coin);
        Touch(4);
        Assert.Equal(coins + 8, Amount(Coin));
    }

    [Fact]
    public void Developers_fill_it_at_once()
    {
        EnterHive(capacity: 5);
        var manager = Get<ResourceGeneratorManager>();
        manager.ForceCompleteTimer(3);
        Host.Seconds(0.1);
        Assert.Equal(2, Held);
        manager.ForceCompleteTimerToFullCapacity(3);
        Host.Seconds(0.1);
        Assert.Equal((5, true), (Held, manager.IsFull(3)));
    }

    // Two coins a minute.
    private void EnterHive(int capacity, int charges = 0)
    {
        Giver(
            'H',
            "ResourceGeneratorBehaviour",
            $$"""
            {
              "$type": "ResourceGenerator",
              "item": "{{Coin}}", "incrementAmount": 2, "generationTime": 60, "capacity": {{capacity}}, "charges": {{charges}}
            }
            """);
        Giver('K', "DummyBehaviour");
        EnterRow("wKZsHsw");
    }
}
