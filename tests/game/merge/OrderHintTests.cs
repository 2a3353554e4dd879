/*
 * Checks that hints spare the pieces which orders and quests still need. Orders are written
 * straight into the controller's list, and Suggested gives the first piece of the hint found next.
 */
using Core.Items;
using Game.Merge.MergeHints;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Records;

/// <summary>What the board suggests while somebody waits for what they have ordered.</summary>
public sealed class OrderHintTests : HomeBoardFixture
{
    private static List<OrderRecord> Orders => Get<OrderBoardController>().OrderBoardRecord.ActualOrders;

    private ItemReference? Suggested => Get<MergeHintSearch>().FindHint().ItemA?.Reference;

    /// <summary>
    /// One a3 must remain for the order. Two free ones would both be used up, while three leave
    /// one. Merging onto a net uses only one free piece, so two free ones are enough there.
    /// </summary>
    [Theory]
    [InlineData("a3 a3 b1 b1", "b1")]
    [InlineData("a3 a3 a3 b1 b1", "a3")]
    [InlineData("a3 #a3 b1 b1", "b1")]
    [InlineData("a3 a3 #a3 b1 b1", "a3")]
    public void An_ordered_piece_is_left_alone_until_the_order_has_gone(string board, string merged)
    {
        Board(board);
        Order("a3");
        Assert.Equal(Item(merged), Suggested);
        Orders.Clear();
        Assert.Equal(Item("a3"), Suggested);
    }

    /// <summary>
    /// With one a3 stored and two on the board, the order alone is served from the closet. The
    /// quest needs a second one, and merging would leave just one.
    /// </summary>
    [Fact]
    public void A_piece_in_the_closet_is_there_for_an_order_or_for_a_quest_but_not_for_both()
    {
        Board("a3 a3 a3 b1 b1 @a7");
        Drag(0, 0, 5, 0);
        Order("a3");
        Assert.Equal(Item("a3"), Suggested);
        Want("a3", 1);
        Assert.Equal(Item("b1"), Suggested);
    }

    private void Order(string item) =>
        Orders.Add(new OrderRecord(default, [new ConsumablePack(Item(item), 1)], [new ConsumablePack(Coin, 7)], characterPortrait: 0));
}
