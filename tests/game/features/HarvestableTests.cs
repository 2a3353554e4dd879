/*
 * Checks things on the map that give items for a price: fields that must grow again after a
 * harvest, and pits that trade at once. A ripe field takes two taps, the first to swap its ready
 * bubble for the price and the second to pay, while a pit pays out on the first. The tests tap
 * either the bubbles or the thing itself, let time pass and compare oil and coins with what they
 * were. Most of them start from EnterField, which puts one field at x = 4.
 */
using System.Numerics;
using Game.Expedition.MapTooltips;

/// <summary>Fields, bushes and pits, which give for a price.</summary>
public sealed class HarvestableTests : GiverFixture
{
    private const string Ready = "HarvestReadyTooltip";
    private const string Price = "EnergyTooltip";

    // Four coins a minute.
    private const string Field = """{ "$type": "HarvestableGenerator", "generationTime": 60, "cost": "2 MetaEnergy", "items": ["4 Coin"] }""";

    [Fact]
    public void A_ripe_field_is_harvested_for_its_price_and_grows_again()
    {
        EnterField();
        Give(Oil, 10);
        var (oil, coins) = (Amount(Oil), Amount(Coin));
        // The first tap costs nothing; it only replaces the ready bubble with the price.
        Host.Tap(Ready + "/Paper");
        Host.Seconds(0.6);
        Assert.Null(Host.TryFind(Ready));
        Host.Tap(Price + "/Paper");
        Host.Seconds(0.6);
        Assert.Equal((oil - 2, coins + 4), (Amount(Oil), Amount(Coin)));

        Touch(4);
        Assert.NotNull(Host.TryFind("HarvestGrowingTooltip"));
        // While the field grows, more taps must neither take the price again nor give anything.
        Touch(4);
        Touch(4);
        Assert.Equal((oil - 2, coins + 4), (Amount(Oil), Amount(Coin)));
        Host.Seconds(62);
        Assert.NotNull(Host.TryFind(Ready));

        // Tapping the field itself does the same.
        Touch(4);
        Touch(4);
        // Two harvests in all: 2 × 2 oil paid and 2 × 4 coins received.
        Assert.Equal((oil - 4, coins + 8), (Amount(Oil), Amount(Coin)));
    }

    /// <summary>
    /// After 20 of the 60 seconds the field isn't ripe, after 61 it is. With the clock set far back
    /// it isn't ripe either, but 61 more seconds must do, so the wait never exceeds one full
    /// growth.
    /// </summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(61, true)]
    [InlineData(-100000, false)]
    public void It_grows_while_the_game_is_closed_and_never_longer_than_the_whole_time(double later, bool isRipe)
    {
        EnterField();
        Give(Oil, 10);
        Touch(4);
        Touch(4);
        Restart(later);
        Assert.Equal(isRipe, Host.TryFind(Ready) is not null);
        Host.Seconds(61);
        Assert.NotNull(Host.TryFind(Ready));
    }

    [Fact]
    public void A_price_that_nobody_pays_gives_way_to_the_ripe_field()
    {
        EnterField();
        // Takes all the oil there is, so that the price can't be met.
        Give(Oil, -Amount(Oil));
        var coins = Amount(Coin);
        Touch(4);
        Assert.NotNull(Host.TryFind(Price));
        // By now the unpaid price has given way to the ready bubble, so the next two taps start
        // over: one for the price, one that fails to pay and leaves the field ripe.
        Host.Seconds(5);
        Assert.NotNull(Host.TryFind(Ready));
        Touch(4);
        Touch(4);
        Host.Seconds(1);
        Assert.Equal(coins, Amount(Coin));
        Assert.NotNull(Host.TryFind(Ready));
    }

    [Fact]
    public void Who_taps_just_when_the_price_goes_harvests_all_the_same()
    {
        EnterField();
        Give(Oil, 10);
        var coins = Amount(Coin);
        Touch(4);
        // With the 0.6 seconds inside Touch, the second tap comes about 3.1 seconds after the
        // first, when the price is about to leave. It must still count as paying.
        Host.Seconds(2.5);
        Touch(4);
        Assert.Equal(coins + 4, Amount(Coin));
        Assert.Null(Host.TryFind("HarvestGrowingTooltip"));
    }

    [Fact]
    public void Beside_the_price_of_a_field_the_next_one_takes_a_tap_where_its_bubble_has_made_room()
    {
        Thing(
            'F',
            """
            "behaviour": { "$type": "HarvestableBehaviour" }, "picture": "map/objects/wheat_1",
            "states": { "NotReady": "map/objects/wheat_1", "Ready": "map/objects/wheat_2" }
            """,
            Field);
        EnterRow("wsZsFFsw");
        // A point 30 off that of the second field, among its ears. With the price of the first
        // field open, a tap there must reach the second field itself.
        var ears = Host.PointOf(At(5, 1)!.SceneObject) - new Vector2(0, 30);
        Touch(4);
        Host.Tap(ears);
        Host.Seconds(0.6);
        Assert.True(Get<MapTooltipController>().IsTooltipOpened(At(5, 1)!));
    }

    [Fact]
    public void A_pit_trades_as_often_as_the_player_can_pay_and_says_why_not()
    {
        Giver('C', "ResourceGeneratorBehaviour", $$"""{ "$type": "ResourceExchanger", "cost": "2 MetaEnergy", "result": ["4 Coin"] }""");
        EnterRow("wsZsCsw");
        // Sets the oil to exactly 5, whatever the player started with. The touch and the tap on
        // the price each trade once, 5 → 3 → 1, for 2 × 4 coins. The single oil left doesn't pay
        // for a third, and only then does the info popup appear.
        Give(Oil, 5 - Amount(Oil));
        var coins = Amount(Coin);
        Touch(4);
        Host.Tap(Price + "/Paper");
        Host.Seconds(1);
        Assert.Equal((1, coins + 8), (Amount(Oil), Amount(Coin)));
        Assert.Null(Host.TryFind("MetaEnergyInfoPopup"));
        Touch(4);
        Host.Seconds(1);
        Assert.Equal((1, coins + 8), (Amount(Oil), Amount(Coin)));
        Assert.NotNull(Host.TryFind("MetaEnergyInfoPopup"));
    }

    [Fact]
    public void With_a_full_board_they_keep_what_they_have_and_say_why()
    {
        Giver('F', "HarvestableBehaviour", """{ "$type": "HarvestableGenerator", "generationTime": 60, "cost": "2 MetaEnergy", "items": ["4 Lanterns2"] }""");
        Giver('C', "ResourceGeneratorBehaviour", """{ "$type": "ResourceExchanger", "cost": "2 MetaEnergy", "result": ["4 Lanterns2"] }""");
        EnterRow("wsZsFsCsw");
        Give(Oil, 10);
        FillBoard("Common/Items/Lanterns2");
        // Read after the board is full, so AssertTold can show that a refused harvest or trade
        // costs no oil.
        var oil = Amount(Oil);
        Touch(4);
        // The field needs a second touch to pay, the pit below only one.
        Touch(4);
        AssertTold();
        Touch(6);
        AssertTold();

        void AssertTold()
        {
            Assert.True(Host.Shows("There's no room on the board."));
            // Waits until the message is gone, so that the next call can't mistake the old one for
            // its own. The missing info popup shows that the refusal isn't put down to a lack of
            // oil.
            Host.Seconds(5);
            Assert.False(Host.Shows("There's no room on the board."));
            Assert.Equal(oil, Amount(Oil));
            Assert.Null(Host.TryFind("MetaEnergyInfoPopup"));
            Assert.Null(Host.TryFind("MapArrow"));
        }
    }

    private void EnterField()
    {
        Giver('F', "HarvestableBehaviour", Field);
        EnterRow("wsZsFsw");
    }
}
