/*
 * Checks which piece a search on the board leads to when several match. Each case lays out one
 * row, runs the on-board strategy for a2 and compares the position of the highlighted piece with
 * the expected column. The answer arrives by event, not as a return value.
 */
using Core.Common;
using Core.Events;
using Game.Expedition.Search.Model;
using Game.Location;
using Game.Merge.Data;
using Game.Search;
using Game.Search.Strategy;

/// <summary>Whoever looks for a piece that they have is led to it, not to one that nobody has freed yet.</summary>
public sealed class SearchOnBoardTests : BoardFixture
{
    private MergeItemRecord? _shown;

    [Theory]
    [InlineData("~a2 #a2 a2", 2)]
    [InlineData("~a2 #a2 @b1", 2)]
    [InlineData("~a3 a1 ~a1 a1", 1)]
    public void A_piece_that_can_be_used_comes_before_those_under_fog_and_nets(string row, int column)
    {
        Board(row);
        if (row.Contains('@'))
        {
            Record.AddItemToInventory(new MergeItemRecord(Item("a2"), default));
        }

        // Injecting the test first connects OnHighlight, which fills _shown during the search.
        ContainerContext.Instance.Inject(this);
        Assert.True(Get<SearchService>().Search<SearchItemOnBoardStrategy>(new ItemReferenceSearchModel(Item("a2"), self: true)));
        Assert.Equal(new AxialPosition(column, 0), _shown!.Position);
    }

    [EventHandler("MergeItemEvent.HIGHLIGHT")]
    private void OnHighlight(MergeItemRecord item) => _shown = item;
}
