using Game.Kovra;

namespace Game.UI;

/// <summary>The cards of quests and orders beside the board.</summary>
public sealed partial class MergeScreen
{
    /// <summary>Whether the cards of this showing are there.</summary>
    public bool IsQuestsListReady { get; private set; }

    private Flow SpawnQuests()
    {
        Manager.UpdateHighlightItemsForQuests();
        IsQuestsListReady = true;
        Dispatcher.Dispatch(new MergeScreenEvent(MergeScreenEvent.QUESTS_READY, this));
        return Flow.Completed;
    }

    private Flow SpawnOrderCards() => Flow.Completed;
}
