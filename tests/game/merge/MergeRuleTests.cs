/// <summary>
/// Checks what a drop does to the board and which events it raises. Boards are written as text, one
/// word per cell, and Look gives the result in the same notation, without trailing empty cells.
/// </summary>
public sealed class MergeRuleTests : BoardFixture
{
    public static TheoryData<string, string> Drops => new()
    {
        { "a1 a1", ". a2" },
        { "a1 .", ". a1" },
        { "a1 b1", "b1 a1" },
        { "a1 #a1", ". a2" },
        { "a1 #b1", "a1 #b1" },
        { "a1 ~a1", "a1 ~a1" },
        { "a1 !a1", "a1 !a1" },
        { "a1 oa1", "a1 oa1" },
        { "#a1 a1", "#a1 a1" },
        { "~a1 a1", "~a1 a1" },
        { "@a1 a1", "@a1 a1" },
        { "a7 a7", "a7 a7" },
    };

    [Theory]
    [MemberData(nameof(Drops))]
    public void A_drop_merges_moves_swaps_or_returns(string before, string after)
    {
        Board(before);
        Drag(0, 0, 1, 0);
        Assert.Equal([after], Look());
    }

    /// <summary>
    /// The merge ends at (2, 1). Fog above and to the right turns into nets, diagonal cells keep
    /// theirs, and so does the padlocked one below.
    /// </summary>
    [Fact]
    public void A_merge_turns_the_fog_beside_it_into_nets()
    {
        Board(
            ".   ~b1 ~b2 .",
            "~b1 a1  a1  ~b2",
            ".   ~b1 !~b2");
        Drag(1, 1, 2, 1);
        Assert.Equal([". ~b1 #b2", "~b1 . a2 #b2", ". ~b1 ~!b2"], Look());
    }

    [Fact]
    public void A_merge_is_told_in_its_order_with_the_amounts_before_and_after()
    {
        Board("a1 a1 a1");
        Drag(0, 0, 1, 0);
        Assert.Equal(
            [
                "MergeItemEvent.SELECTED",
                "MergeItemEvent.SELECTED",
                "MergeItemEvent.MERGED",
                "ItemEvent.CHANGE 3 -> 1",
                "ItemEvent.CHANGE 0 -> 1",
            ],
            Heard.Events);
    }

    /// <summary>
    /// Two pieces go, but the count falls only from 1 to 0, as the one under the net was never
    /// counted.
    /// </summary>
    [Fact]
    public void An_item_under_a_net_is_no_property_yet_so_merging_onto_it_takes_one()
    {
        Board("a1 #a1");
        Drag(0, 0, 1, 0);
        Assert.Contains("ItemEvent.CHANGE 1 -> 0", Heard.Events);
    }
}
