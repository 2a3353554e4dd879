/*
 * Checks which hint the board gives and when. The first tests ask MergeHintSearch directly through
 * Find, which writes the answer as the hint's type and the pieces in the notation of the board.
 * The later ones let time pass and ask MergeBoardHintManager whether a hint is active, since
 * pauses, touches, windows and locks matter there.
 */
using Core.UI.Components.Window;
using Game.Location;
using Game.Merge.Data;
using Game.Merge.MergeHints;
using Game.Settings;

public sealed class MergeHintTests : BoardFixture
{
    /// <summary>
    /// Each row has a label, the board and the expected hint. In the fourth, a1 finds its equal
    /// only in the fog and both b1 lie under nets, so no piece can be dragged onto another. In the
    /// third, the free piece comes first because it is the one to drag.
    /// </summary>
    public static TheoryData<string, string[], string> Boards => new()
    {
        { "the highest pair", ["a1 a1 a3 a3"], "MergeItems a3 a3" },
        { "the chain written last", ["a2 a2 b2 b2"], "MergeItems b2 b2" },
        { "a net to tear before a near free pair", ["a1 a1 . . . #a1"], "MergeItems a1 #a1" },
        { "no pair in fog or without a free item", ["a1 ~a1 #b1 #b1"], "HomeButton" },
        { "nothing after the last stage", ["a7 a7"], "HomeButton" },
    };

    [Theory]
    [MemberData(nameof(Boards))]
    public void The_board_suggests(string what, string[] board, string hint)
    {
        Assert.NotEmpty(what);
        Board(board);
        Assert.Equal(hint, Find());
    }

    /// <summary>
    /// Merging two b1 is a step towards the wanted b3, so it wins over the higher a5 pair.
    /// </summary>
    [Fact]
    public void What_a_quest_needs_comes_before_better_pairs()
    {
        Board("a5 a5 b1 b1");
        Want("b3", 1);
        Assert.Equal("MergeItems b1 b1", Find());
    }

    /// <summary>
    /// The basket already holds the six b1 that are wanted, so tapping it would gain nothing and
    /// the ordinary pair is suggested.
    /// </summary>
    [Fact]
    public void Emptying_a_storage_brings_nobody_nearer_to_what_is_in_it()
    {
        Board("a2 a2");
        var basket = Config.StorageItems.First(storage => storage.ContentItem.Equals(Item("b1"))).StorageItem;
        Record.AddItem(basket, new AxialPosition(3, 3)).AddComponent(new StorageItemComponent(Item("b1"), 6));
        Screen.Refresh();
        Want("b1", 6);
        Assert.Equal("MergeItems a2 a2", Find());
    }

    [Fact]
    public void Without_pairs_the_fullest_storage_is_tapped()
    {
        Board("a1 b1 c1");
        At(0, 0)!.AddComponent(new StorageItemComponent(Item("a2"), 3));
        At(1, 0)!.AddComponent(new StorageItemComponent(Item("b2"), 9));
        // The hint names the piece that holds the storage, b1 with 9 inside, and not its content
        // b2.
        Assert.Equal("StoreTap b1", Find());
    }

    [Fact]
    public void On_a_full_board_without_pairs_the_closet_is_shown()
    {
        // The free pieces in the first two rows all differ, and c6 is kept out of them because it
        // would pair with the nets below.
        Board(["@a7 a1 b1 c1 a2 b2 c2 a3 b3", "c3 a4 b4 c4 a5 b5 c5 a6 b6", .. Enumerable.Repeat("#c6 #c6 #c6 #c6 #c6 #c6 #c6 #c6 #c6", 5)]);
        Assert.Equal("Inventory a6 @a7", Find());
    }

    /// <summary>
    /// The pause ends between 4.5 and 5.5 seconds after the reset. Even a tap on an empty cell ends
    /// the hint.
    /// </summary>
    [Fact]
    public void A_hint_comes_after_the_pause_and_goes_with_the_next_touch()
    {
        var hints = Get<MergeBoardHintManager>();
        Board("a1 a1");
        hints.ResetHint();
        Host.Seconds(4.5);
        Assert.False(hints.HasActiveHint);
        Host.Seconds(1);
        Assert.True(hints.HasActiveHint);
        Tap(5, 5);
        Assert.False(hints.HasActiveHint);
    }

    [Fact]
    public void Below_a_window_no_hint_goes_on_and_none_comes()
    {
        var hints = Get<MergeBoardHintManager>();
        Board("a1 a1");
        Host.Seconds(6);
        Assert.True(hints.HasActiveHint);
        var window = new SettingsModel();
        Get<WindowManager>().Show(window);
        Host.Seconds(10);
        Assert.False(hints.HasActiveHint);
        Get<WindowManager>().Hide(window);
        Host.Seconds(6);
        Assert.True(hints.HasActiveHint);
    }

    /// <summary>
    /// Locks are counted: hints return after as many removals as additions, and one removal more
    /// throws.
    /// </summary>
    [Fact]
    public void Two_locks_need_two_keys()
    {
        var hints = Get<MergeBoardHintManager>();
        Board("a1 a1");
        hints.AddHintLock();
        hints.AddHintLock();
        hints.RemoveHintLock();
        Host.Seconds(6);
        Assert.False(hints.HasActiveHint);
        hints.RemoveHintLock();
        Host.Seconds(6);
        Assert.True(hints.HasActiveHint);
        Assert.Throws<InvalidOperationException>(hints.RemoveHintLock);
    }

    private string Find()
    {
        var hint = Get<MergeHintSearch>().FindHint();
        return string.Join(' ', new[] { hint.Type.ToString(), Name(hint.ItemA), Name(hint.ItemB) }.Where(part => part.Length > 0));
    }

    /// <summary>
    /// Takes the piece's word from its row in Look, so that marks such as # and @ are part of the
    /// name.
    /// </summary>
    private string Name(MergeItemRecord? item) => item is null ? "" : Look()[item.Position.Y].Split(' ')[item.Position.X];
}
