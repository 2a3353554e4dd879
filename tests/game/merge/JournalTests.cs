/*
 * Checks the journal: its button, the window that the button opens and the search in that window.
 * xUnit creates the class anew for each test, so the constructor's merge and the hiding of the
 * board come before every one of them.
 */
using Core.Events;
using Engine.Scenes;
using Game.Expedition;
using Game.Journal;
using Game.Quests;
using Game.UI;

public sealed class JournalTests : HomeBoardFixture
{
    private static JournalButton Button => LoadedScenes.Current.Find<JournalButton>()!;

    /// <summary>
    /// Merging two a1 makes a2 count as found. The button is used once the board's screen is gone.
    /// </summary>
    public JournalTests()
    {
        Board("a1 a1");
        Drag(0, 0, 1, 0);
        _ = Screen.Hide();
        Host.Seconds(1);
    }

    [Fact]
    public void It_shows_what_has_been_found_even_if_it_is_gone_again()
    {
        Record.RemoveItem(At(1, 0)!.Id);
        Host.Tap("Journal/Button");
        Host.Seconds(0.7);
        Assert.True(Host.Shows("Journal: Lantern Isle"));
        var items = LoadedScenes.Current.FindAll<ItemsJournalItemView>().Select(view => view.Model).ToArray();
        Assert.Equal([false, true, true, true, true, true, false], items.Take(7).Select(item => item.IsVisibleArrow));
        // Only the merged a2 is enabled, even after its removal; the a1 pieces that the fixture
        // laid out don't count as found.
        Assert.Equal([Item("a2")], items.Where(item => item.IsEnable).Select(item => item.Reference));
    }

    /// <summary>
    /// The second event comes at 2.5 seconds and restarts the three seconds. At 5 the button still
    /// waves, though the first span ended at 3; at 6 it rests.
    /// </summary>
    [Fact]
    public void The_button_waves_for_three_seconds_after_the_latest_quest()
    {
        Tell();
        Host.Seconds(2.5);
        Assert.Equal(JournalButton.States.journal_open_idle, Button.State);
        Tell();
        Host.Seconds(2.5);
        Assert.Equal(JournalButton.States.journal_open_idle, Button.State);
        Host.Seconds(1);
        Assert.Equal(JournalButton.States.journal_idle, Button.State);
    }

    [Fact]
    public void A_tutorial_can_keep_it_closed()
    {
        Get<UITutorialLocker>().Locked = true;
        Host.Tap("Journal/Button");
        Host.Seconds(0.5);
        Assert.Null(Host.TryFind("ItemsJournalPopup"));
    }

    [Fact]
    public void A_search_that_finds_nothing_says_so()
    {
        var map = Get<IExpeditionContext>().Model!.Map!;
        // ToList makes a copy, since removing entities would change the collection while it is
        // being walked.
        map.Entities.ToList().ForEach(map.RemoveEntity);
        Host.Tap("Journal/Button");
        Host.Seconds(0.7);
        Host.Tap("Chain/Search");
        Host.Seconds(0.7);
        Assert.True(Host.Shows("There's none on the map now"));
    }

    private static void Tell() => Get<EventDispatcher>().Dispatch(new QuestEvent(QuestEvent.LAST_ACTIVATED));
}
