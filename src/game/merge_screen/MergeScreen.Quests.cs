using Core.UI.Components;
using Game.Kovra;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Quests;

namespace Game.UI;

/// <summary>The cards of the quests that the board helps with.</summary>
public sealed partial class MergeScreen
{
    private bool _questsChanged;
    private bool _refreshingQuests;
    private ListView _questsList = null!;

    /// <summary>Whether the cards of this showing are there.</summary>
    public bool IsQuestsListReady { get; private set; }

    /// <summary>The cards of those for which there is enough of everything.</summary>
    public IEnumerable<MergeQuestWidget> ReadyCards => _questsList.ActiveInstances<MergeQuestWidget>().Where(card => card.IsReady);

    [EventHandler(MergeQuestWidgetEvent.QUESTS_CHANGED)]
    private void UpdateQuestsHighlights() => SpawnQuests().SafeForget();

    /// <summary>Makes the cards anew, one time after the other. Hiding the screen breaks it off.</summary>
    private async Flow SpawnQuests()
    {
        _questsChanged = true;
        if (_refreshingQuests)
        {
            return;
        }

        _refreshingQuests = true;
        try
        {
            // What changes meanwhile is taken up in the next round.
            while (_questsChanged)
            {
                _questsChanged = false;
                await WaitForLeavingCards();
                Manager.UpdateHighlightItemsForQuests();
                await _questsList.Spawn<IQuestTaskModel, MergeQuestWidget>([.. Manager.GetFilteredQuests()]).AttachToken(ShowingToken);
                SpaceCards();
            }
        }
        finally
        {
            _refreshingQuests = false;
        }

        if (!IsQuestsListReady)
        {
            IsQuestsListReady = true;
            Dispatcher.Dispatch(new MergeScreenEvent(MergeScreenEvent.QUESTS_READY, this));
        }
    }

    // Cards serve again, so those that take their leave must be gone.
    private async Flow WaitForLeavingCards()
    {
        const int MostRounds = 5;
        for (var i = 0; i < MostRounds && _questsList.ActiveInstances<MergeQuestWidget>().Find(card => card.IsAnimating) is { } card; i++)
        {
            await card.AnimationTask.AttachToken(ShowingToken);
        }
    }
}
