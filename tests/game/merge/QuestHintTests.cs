using Game.Merge;

public sealed class QuestHintTests : BoardFixture
{
    /// <summary>The cells whose items a quest waits for.</summary>
    private IEnumerable<string> Hinted => Record.Board.Values.Where(Manager.IsHighlightItem).Select(item => $"{item.Position.X}");

    [Fact]
    public void As_many_items_are_marked_as_quests_need_beyond_the_closet_and_the_mark_stays_where_it_is()
    {
        // One a2 goes into the closet, so 3 - 1 = 2 marks remain, on columns 1 and 2; the "#" and
        // "~" pieces get none.
        Board("a2 a2 a2 #a2 ~a2 @a7 a2 a2 a2");
        Drag(0, 0, 5, 0);
        Want("a2", 3);
        Get<MergeQuestHintManager>().UpdateHints();
        Assert.Equal(["1", "2"], Hinted);

        // Moving an unmarked a2 changes nothing. Merging the marked one at column 1 away passes
        // its mark on to the a2 now at column 0.
        Drag(6, 0, 0, 3);
        Assert.Equal(["1", "2"], Hinted);
        Drag(1, 0, 7, 0);
        Assert.Equal(["0", "2"], Hinted.Order());
    }

    [Fact]
    public void Nothing_is_marked_that_the_closet_has()
    {
        // The only a2 needed is in the closet already: 1 - 1 = 0 marks.
        Board("a2 @a7 a2");
        Drag(0, 0, 1, 0);
        Want("a2", 1);
        Get<MergeQuestHintManager>().UpdateHints();
        Assert.Empty(Hinted);
    }
}
