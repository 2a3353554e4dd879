/*
 * Checks the info panel below the board and the item windows that are reached from it or through
 * MergeItemInfoManager. Tests of the panel set up pieces, tap a cell with Select and compare the
 * title and buttons that Panel reads from the scene. Where Panel is called alone, the selection
 * stays as it was, so the panel must have followed a change by itself. Tests of the windows look
 * up the views in the loaded scene or the texts on the screen.
 */
using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Boosters;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.MergeHints;
using Game.Merge.UI;
using Game.Profile;
using Game.Profile.Events;

/// <summary>The panel below the board and the windows that it opens.</summary>
public sealed class ItemInfoTests : HomeBoardFixture
{
    /// <summary>
    /// Row 0 holds one piece for each state and row 1 a storage and a booster. The same a7 offers
    /// buttons at (1, 0) but none as the closet at (5, 0), so the state of a piece decides and not
    /// just its kind. The empty cell (5, 5) gives an empty title.
    /// </summary>
    [Fact]
    public void The_panel_tells_what_the_selected_item_is_and_offers_what_fits()
    {
        Board("a1 a7 #a3 ~a2 !a4 @a7 d1 ob1");
        Put("SeedSack", 0, 1, new StorageItemComponent(Item("a1"), 0));
        Put("Scissors", 1, 1, new BoosterItemComponent(BoosterType.Scissors));

        Assert.Equal(["Clay · Level 1", "Search", "Trash", "Info"], Select(0, 0));
        Assert.Equal(["Shell Fountain · Level 7", "Search", "Trash", "Info"], Select(1, 0));
        Assert.True(Host.Shows("It can't get any better than this!"));
        Assert.Equal(["Mug · Level 3", "Unlock", "Info"], Select(2, 0));
        Assert.Equal(["Something in the Fog"], Select(3, 0));
        Assert.Equal(["Locked"], Select(4, 0));
        Assert.True(Host.Shows("Opens when you reach level 5"));
        Assert.Equal(["Shell Fountain · Level 7"], Select(5, 0));
        Assert.Equal(["Pile of Coins", "Info"], Select(6, 0));
        Assert.Equal([""], Select(7, 0));
        Assert.Equal(["Sack of Seeds · Empty", "Search"], Select(0, 1));
        Assert.Equal(["Scissors"], Select(1, 1));
        Assert.Equal([""], Select(5, 5));
    }

    [Fact]
    public void The_panel_follows_what_happens_to_its_item()
    {
        // The piece has a padlock and a net. Taking the padlock's component away leaves the net,
        // which is what Unlock then removes.
        Board("!#a3 a2");
        Select(0, 0);
        At(0, 0)!.RemoveComponent<RestrictedItemComponent>();
        Assert.Equal(["Mug · Level 3", "Unlock", "Info"], Select(0, 0));
        Host.Tap("Unlock");
        Assert.Equal(["Mug · Level 3", "Search", "Trash", "Info"], Panel());

        Host.Tap("Trash");
        Assert.Equal(["Thrown away", "Bring back", "Info"], Panel());
        Host.Tap("Bring back");
        // The piece is back in its cell but no longer selected, so the panel is empty until the
        // next tap.
        Assert.Equal([""], Panel());
        Assert.Equal(["a3 a2"], Look());
    }

    [Fact]
    public void The_panel_notices_a_padlock_that_opens_with_a_level_and_a_storage_whose_last_piece_is_spent()
    {
        Board("!a3");
        Assert.Equal(["Locked"], Select(0, 0));
        // Setting the level is only half of it: the event that the level-up window has closed
        // follows, and the panel is read two seconds later without another tap.
        Get<IProfileManager>().Get<PlayerRecord>().Level = 5;
        Get<EventDispatcher>().Dispatch(new LevelUpWindowEvent(LevelUpWindowEvent.CLOSED));
        Host.Seconds(2);
        Assert.Equal(["Mug · Level 3", "Search", "Trash", "Info"], Panel());

        Put("SeedSack", 1, 0, new StorageItemComponent(Item("a1"), 1));
        Assert.Equal(["Sack of Seeds"], Select(1, 0));
        // The board has no free a1, so the payment comes out of the selected storage and takes its
        // amount from 1 to 0.
        Assert.True(Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("a1"), -1), "test")));
        Assert.Equal(["Sack of Seeds · Empty", "Search"], Panel());
    }

    /// <summary>
    /// The three sacks share one item reference and differ only in their component's amount.
    /// Selecting one after another shows that the panel is filled from the piece itself, even when
    /// the kind stays the same.
    /// </summary>
    [Fact]
    public void Another_storage_of_the_same_kind_shows_its_own_amount()
    {
        Board();
        Put("SeedSack", 0, 0, new StorageItemComponent(Item("a1"), 0));
        Put("SeedSack", 1, 0, new StorageItemComponent(Item("a1"), 3));
        Put("SeedSack", 2, 0, new StorageItemComponent(Item("a1"), 1));
        Assert.Equal(["Sack of Seeds · Empty", "Search"], Select(0, 0));
        Assert.True(Host.Shows("Nothing is left in it. What finds no room on the board lands here."));
        Assert.Equal(["Sack of Seeds"], Select(1, 0));
        Assert.True(Host.Shows("Tap it again to take one out."));
        Assert.False(Host.Shows("Nothing is left in it. What finds no room on the board lands here."));

        // Taking the last one out empties it.
        Select(2, 0);
        Assert.Equal(["Sack of Seeds · Empty", "Search"], Select(2, 0));
    }

    /// <summary>
    /// Both pieces are a4, but the first opens at level 5 and the second at 8. A panel that kept
    /// the first one's text would still show a 5.
    /// </summary>
    [Fact]
    public void Another_padlock_over_the_same_piece_shows_its_own_level()
    {
        Board("!a4 a4");
        At(1, 0)!.AddComponent(new RestrictedItemComponent(8));
        Screen.Refresh();
        Select(0, 0);
        Select(1, 0);
        var numbers = new List<Engine.Text.Label>();
        Host.Find("Page/Info").GetAllInChildren(numbers);
        Assert.Contains(numbers, label => label.Text == "8");
        Assert.DoesNotContain(numbers, label => label.Text.Contains('5'));
    }

    [Fact]
    public void A_window_that_is_hidden_while_it_opens_points_at_nothing_later()
    {
        Board("a2");
        Get<MergeItemInfoManager>().ShowInfo(Item("a2"), ItemInfoSource.MergeScreen);
        Host.Until(() => Host.TryFind(nameof(ItemInfoPopup)) is not null);
        // A tenth of a second is meant to fall within the opening. The ten seconds after hiding
        // leave time for whatever the window had still planned to do.
        Host.Seconds(0.1);
        _ = Engine.Scenes.LoadedScenes.Current.FindAll<ItemInfoPopup>().Single().Hide();
        Host.Seconds(10);
        Assert.Null(Host.TryFind(nameof(ItemInfoPopup)));
    }

    /// <summary>
    /// ShowInfo has to return without opening a window for an item that belongs to no chain of a
    /// board.
    /// </summary>
    [Fact]
    public void About_what_no_board_makes_there_is_no_window()
    {
        var lens = AssetStore.Current.LoadNow<Item>("Common/Items/ReefLens")!.Reference;
        Get<MergeItemInfoManager>().ShowInfo(lens, ItemInfoSource.MergeScreen);
        Assert.False(Get<WindowManager>().HasActive);
    }

    [Fact]
    public void A_window_lists_the_chain_in_rows_with_arrows_between_and_keeps_hints_away()
    {
        Board("a4");
        Select(0, 0);
        Host.Tap("Info/Info");
        Host.Seconds(0.5);

        var stages = Engine.Scenes.LoadedScenes.Current.FindAll<MergeChainItemView>().Select(view => view.Model).ToArray();
        // The chain has seven stages in rows of four. Stage 4 has no arrow because its row ends
        // there, and stage 7 has none because nothing follows it; the other five point to their
        // successor.
        Assert.Equal([1, 2, 3, 5, 6], stages.Where(stage => stage.Next).Select(stage => stage.Index + 1));
        Assert.Equal(Item("a4"), Assert.Single(stages, stage => stage.Selected).Item);
        Assert.True(Host.Shows("Level 4"));
        // RemoveHintLock throws when no lock is left, so two calls in a row throw if at most one
        // lock is held.
        Assert.Throws<InvalidOperationException>(() =>
        {
            Get<MergeBoardHintManager>().RemoveHintLock();
            Get<MergeBoardHintManager>().RemoveHintLock();
        });
    }

    [Fact]
    public void A_window_tells_what_using_up_a_bonus_item_gives()
    {
        Board("d1");
        Select(0, 0);
        Host.Tap("Info/Info");
        Host.Seconds(0.5);
        Assert.True(Host.Shows("Tap it on the board to get 10 coins."));
    }

    [Fact]
    public void A_window_shows_what_a_lootbox_can_drop_and_how_often()
    {
        Board();
        // Taking one of the six pieces out makes the amount left, 5, differ from the total, 6, so
        // that the window can be checked for both numbers.
        Put("Lootbox", 0, 0, new LootboxItemComponent(1, 6)).GetComponent<LootboxItemComponent>()!.ReduceAmount();
        Select(0, 0);
        Host.Tap("Info/Info");
        Host.Seconds(0.5);
        var drops = Engine.Scenes.LoadedScenes.Current.FindAll<MergeLootBoxItemInfo>();
        Assert.Equal(12, drops.Count);
        Assert.True(Host.Shows("5") && Host.Shows("6"));
    }

    private List<string> Select(int x, int y)
    {
        Tap(x, y);
        return Panel();
    }

    /// <summary>The item's title and the names of the buttons that there are.</summary>
    private List<string> Panel()
    {
        var title = Host.TryFind("Info/Title")?.Get<Engine.Text.Label>()!.Text.Trim() ?? "";
        string[] buttons = ["Unlock", "Search", "Trash", "Bring back", "Info"];
        return [title, .. buttons.Where(button => Host.TryFind($"Page/Info/{button}") is not null)];
    }
}
