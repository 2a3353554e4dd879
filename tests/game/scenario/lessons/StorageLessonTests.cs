/*
 * Covers two lessons on the reef's board: one about taking something out of a full basket, and one
 * about searching for more when a basket is empty. Each test lays out baskets with Fill, lets time
 * pass or taps cells, and ends by checking that the lesson is completed and nothing remains on the
 * screen. The first speech gives way to the second by a tap, a move of the basket or time alone.
 * The empty one also needs the wreck quest to have begun, which the constructor sees to.
 */
using Core.Localization;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Input;
using Game.Location;
using Game.Merge.Data;
using Game.Module.Tutorial.Triggers;
using Game.Profile;
using Game.Quests;
using Game.Tutorial;

/// <summary>What the reef says about baskets: how a full one is used, and where more comes from when one is empty.</summary>
public sealed class StorageLessonTests : BoardFixture
{
    private const string Full = "MergeStorageTutorial";
    private const string Empty = "SearchOnLocationTutorial";

    /// <summary>
    /// Without this the search would lead nowhere yet, and the lesson about empty baskets would
    /// stay away.
    /// </summary>
    public StorageLessonTests() => Wreck.Status = QuestStatus.Initiated;

    private static QuestRecord Wreck =>
        Get<IQuestProvider>().Profile.Get(AssetStore.Current.LoadNow<QuestConfig>("Expeditions/P_001PE/Quests/P_001PE_Quest03")!.Reference);

    [Fact]
    public void Who_has_nothing_to_merge_learns_to_take_something_out_of_a_basket()
    {
        Fill(3);
        Host.Seconds(6);
        Assert.True(Host.Shows("A basket."));
        // A tap on an empty cell only moves the speech on; the lesson stays open until something
        // comes out of the basket.
        Host.Tap(Cell(6, 6));
        Host.Seconds(0.5);
        Assert.True(Host.Shows("Tap it"));
        Assert.False(IsPassed(Full));
        Host.Tap(Cell(1, 3));
        // The basket and the one twig taken out of it.
        Assert.Equal(2, Record.Board.Count);
        AssertOver(Full);
    }

    [Fact]
    public void Who_taps_the_basket_that_somebody_speaks_of_has_learnt_it()
    {
        Fill(3);
        Host.Seconds(6);
        // Taps during the first speech, before the lesson has asked for it, and it must count all
        // the same.
        Tap(1, 3);
        AssertOver(Full);
        Assert.Equal(2, Record.Board.Count);
        Assert.False(Host.Shows(Get<ILocalizationManager>().Localize("tutor.lock.hint")));
    }

    [Fact]
    public void The_lesson_is_about_the_same_basket_wherever_it_is_put()
    {
        Fill(3);
        Record.AddItem(Item("a3"), AxialPosition.Zero);
        Screen.Refresh();
        Host.Seconds(6);
        Assert.True(Host.Shows("A basket."));
        Drag(1, 3, 2, 3);
        Host.Seconds(1);
        Assert.True(Host.Shows("Tap it"));

        // Drops the a3 onto the basket at (2, 3), and the two change places: the basket goes to
        // (0, 0). The next drag therefore moves the a3 on to (5, 5), and the lesson must still
        // mean the basket, now at (0, 0).
        Drag(0, 0, 2, 3);
        Host.Seconds(0.5);
        Drag(2, 3, 5, 5);
        Assert.Equal(Item("a3"), At(5, 5)!.Reference);
        Assert.True(Host.Shows("Tap it"));
        Tap(0, 0, times: 2);
        AssertOver(Full);
    }

    [Fact]
    public void Who_has_taken_something_out_before_is_told_nothing()
    {
        Fill(3);
        Tap(1, 3, times: 2);
        AssertOver(Full);
    }

    [Fact]
    public void Who_ended_the_game_in_the_middle_of_it_is_told_again()
    {
        // Leaves a record of the lesson that is not completed, as if it had been begun in an
        // earlier game.
        Get<IProfileManager>().Get<TutorialProfile>().ScriptsRecord.Acquire(ReferenceOf(Full));
        Fill(3);
        Host.Seconds(6);
        Assert.True(Host.Shows("A basket."));
    }

    [Fact]
    public void A_new_level_comes_after_the_lesson_however_long_a_finger_rests_in_the_middle_of_it()
    {
        Fill(3);
        Host.Seconds(6);
        // The level comes in the middle of the lesson, so its window must wait until the twig is
        // out.
        Get<PlayerController>().ProvideLevel(5);
        Touch(6, 6, TouchPhase.Began);
        Host.Seconds(3);
        Touch(6, 6, TouchPhase.Ended);
        Host.Seconds(0.5);
        Assert.True(Host.Shows("Tap it"));
        Tap(1, 3);
        Assert.Equal(2, Record.Board.Count);
        Host.Until(() => Host.CanTap("LevelUpWindow/Continue"));
    }

    [Fact]
    public void Who_leaves_the_board_instead_is_free()
    {
        Fill(3);
        // Long enough for the second speech to come without a tap; after 6 seconds the first one
        // still shows.
        Host.Seconds(11);
        Assert.True(Host.Shows("Tap it"));
        Host.Tap("Page/Home");
        AssertOver(Full);
    }

    [Fact]
    public void Who_asks_an_empty_basket_is_shown_where_more_comes_from()
    {
        Fill(0);
        Tap(1, 3, times: 2);
        Host.Seconds(0.5);
        // Asking the basket is not enough. The lesson is passed by the search, which also closes
        // the board.
        Assert.False(IsPassed(Empty));
        Host.Tap("Storage/Search");
        AssertOver(Empty);
        Assert.False(Get<Game.Merge.IMergeContext>().IsBoardOpen);
    }

    [Fact]
    public void Who_asks_an_empty_basket_while_a_full_one_is_meant_goes_on_and_learns_of_it_later()
    {
        // The full basket lies at (1, 3) and the empty one at (2, 3).
        Fill(3, 0);
        Host.Seconds(11);
        Tap(2, 3, times: 2);
        Tap(1, 3, times: 2);
        AssertOver(Full);
        // Asking the empty basket during the other lesson must not use up its own lesson, which
        // comes with the next taps on it.
        Assert.False(IsPassed(Empty));
        Tap(2, 3, times: 2);
        Host.Seconds(0.5);
        Host.Tap("Storage/Search");
        AssertOver(Empty);
    }

    [Fact]
    public void Nobody_is_led_to_more_before_they_can_get_it()
    {
        Wreck.Status = QuestStatus.Undefined;
        Fill(0);
        Tap(1, 3, times: 2);
        Host.Seconds(0.5);
        // The veil stands for the lesson here: while the wreck quest has not begun, an empty
        // basket brings none.
        Assert.False(Get<WindowManager>().IsActive<FullVeilWindowModel>());

        Wreck.Status = QuestStatus.Initiated;
        Tap(1, 3);
        Host.Seconds(0.5);
        Assert.True(Get<WindowManager>().IsActive<FullVeilWindowModel>());
    }

    [Fact]
    public void Who_loses_sight_of_the_search_button_is_free()
    {
        Fill(0);
        Tap(1, 3, times: 2);
        Host.Seconds(0.5);
        // Without a selection the search button is gone, so the lesson could never be finished by
        // tapping it. It has to end as completed.
        Manager.ClearSelection();
        AssertOver(Empty);
    }

    /// <summary>Lays out a board with nothing but baskets of so many twigs each.</summary>
    private void Fill(params int[] twigs)
    {
        Board();
        // Picks the basket by its content, the first storage that holds b1, so no item name is
        // fixed here.
        var basket = Config.StorageItems.First(storage => storage.ContentItem.Equals(Item("b1"))).StorageItem;
        for (var i = 0; i < twigs.Length; i++)
        {
            // Baskets lie side by side from (1, 3) on: Fill(3, 0) puts three twigs at (1, 3) and
            // none at (2, 3).
            var item = new MergeItemRecord(basket, new AxialPosition(1 + i, 3));
            item.AddComponent(new StorageItemComponent(Item("b1"), twigs[i]));
            Record.AddItem(item);
        }

        // The items went straight into the record, so the screen has to be told to show them.
        Screen.Refresh();
    }

    private void AssertOver(string lesson)
    {
        Host.Seconds(1);
        Assert.True(IsPassed(lesson));
        Assert.Empty(Leftovers.Find());
    }

    private static bool IsPassed(string lesson) => Get<IProfileManager>().Get<TutorialProfile>().IsCompleted(ReferenceOf(lesson));

    private static TutorialScriptReference ReferenceOf(string lesson) =>
        AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/P_001PE/Lessons/" + lesson)!.Reference;
}
