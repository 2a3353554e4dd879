/*
 * Turns a tap in the quest tooltip into a search, either for the goal of the task or for an item
 * that it needs. Both ways track the search where a tracker is present and dispatch the event that
 * hides the active tooltip.
 */
using Core.Items;
using Core.UI.Tooltips;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Quests.UI;

/// <summary>Leads from a quest's tooltip to what the player is looking for. The tooltip has then done its duty.</summary>
public sealed class QuestSearch
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    public void Search(IQuestTaskModel task)
    {
        // For a task that can't be searched for nothing is tracked and the tooltip stays open.
        if (task is IQuestObjectiveSearch search)
        {
            SearchTracker?.TrackSearch(SearchKind.Quest, task.Reference.AssetName, SearchSource.QUEST_TOOLTIP);
            CloseTooltip();
            search.Search();
        }
    }

    public void Search(ItemReference item, Transform source)
    {
        SearchTracker?.TrackSearch(item, SearchSource.QUEST_TOOLTIP);
        // The source is the transform of the tapped item inside the tooltip, so the search
        // receives it before the tooltip is told to close.
        SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item, self: false) { Source = source });
        CloseTooltip();
    }

    private void CloseTooltip() => Dispatcher.Dispatch(new TooltipEvent(TooltipEvent.HIDE_ACTIVE));
}
