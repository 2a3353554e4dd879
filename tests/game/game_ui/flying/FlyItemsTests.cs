/*
 * Checks how an amount of an item turns into a number of flying projectiles, and which
 * configuration entry is picked for an item. Each test builds its own FlyItem or FlyItems in
 * memory, and lookups are compared by reference, so an equal copy would not pass.
 */
using Core.Items;
using Game.FlyItems;

public sealed class FlyItemsTests : GameFixture
{
    private static readonly ItemReference s_coin = new("coin");
    private static readonly ItemReference s_hat = new("hat");

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 2)]
    [InlineData(100, 3)]
    public void Limits_say_how_many_projectiles_stand_for_an_amount(int amount, int projectiles) =>
        Assert.Equal(projectiles, WithLimits().GetLimit(amount));

    [Fact]
    public void An_amount_outside_all_limits_counts_as_the_first_and_is_reported()
    {
        Assert.Equal(1, WithLimits().GetLimit(0));
        Assert.Equal(["[FlyItem] can't get limit 0"], Errors);
    }

    [Fact]
    public void Without_limits_each_item_flies_up_to_a_cap() =>
        Assert.Equal((3, 10), (new FlyItem().GetLimit(3), new FlyItem().GetLimit(25)));

    [Fact]
    public void An_items_own_entry_wins_over_a_groups_and_the_fallback_takes_the_rest()
    {
        var own = new FlyItem { ItemReference = s_coin };
        var group = new FlyItemMultiTarget { Items = [s_coin, s_hat] };
        // Two entries name the coin and the later one is expected, so a duplicate replaces what
        // stood before it.
        var items = new FlyItems { Items = [new FlyItem { ItemReference = s_coin }, own], CustomItems = [group] };

        Assert.Same(own, Find(s_coin));
        Assert.Same(group, Find(s_hat));
        Assert.True(Find(new ItemReference("stranger")).OverrideIcon);

        IFlyItemConfigBase Find(ItemReference item) => items.TryGetItem(item, out var config) ? config : null!;
    }

    /// <summary>
    /// The third number is the result for amounts from the first to the second: 4 lies in 2 to 5
    /// and gives 2. A second number of 0 leaves the range open, so 100 gives 3.
    /// </summary>
    private static FlyItem WithLimits() => new() { Limits = [new(1, 1, 1), new(2, 5, 2), new(6, 0, 3)] };
}
