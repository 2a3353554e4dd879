/*
 * Shows the merge chains of the current board and turns a click on one into a search for its first
 * item. Initialize fills the list with one group view per chain. ShowInitiation and HideCompletion
 * frame the time the window is up: the first registers for language changes and hides the HUD, the
 * second undoes both. A click goes through OnMergeGroupClicked to SearchFirstItem, which closes
 * the window before it searches.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Engine.Ui;
using Game.Expedition.Search.Model;
using Game.Merge;
using Game.Merge.Configs;
using Game.Requirements;
using Game.Search;
using Game.Search.Strategy;
using Game.Tutorial;
using Game.UI.Notifications;

namespace Game.Journal;

public sealed class ItemsJournalPopupModel() : WindowModel(ItemsJournalPopup.Address);

/// <summary>Shows which items of the location's board the player has found, and helps to find more.</summary>
public sealed partial class ItemsJournalPopup : Window<ItemsJournalPopupModel>, ILocalizable
{
    private LocalizationModule _header = null!;
    private ListView _groups = null!;
    private ScrollView _scroll = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private ILocalizationManager LocalizationManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ViewRequirements Requirements { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    [Inject]
    private ItemsJournalTracker Tracker { get; set; } = null!;

    [Inject]
    private NotificationController Notifications { get; set; } = null!;

    /// <summary>
    /// The location's name is itself translated before it goes into the title as a parameter, so a
    /// change of language has to run this again.
    /// </summary>
    public void Localize() =>
        _header.UpdateParameters([LocalizationManager.Localize(Context.Config.Name)]);

    protected override Flow Initialize()
    {
        Localize();
        // Dummy chains get no group. The callback gives each spawned view its click handler.
        return _groups.Spawn<MergeChainConfig, ItemsJournalGroupView>(
            [.. Context.Config.MergeBoard.Chains.Where(chain => !chain.IsDummy)],
            callback: (_, view) => view.MergeGroupClicked = OnMergeGroupClicked);
    }

    protected override Flow ShowInitiation()
    {
        LocalizationManager.AddLocalizable(this);
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        return base.ShowInitiation();
    }

    protected override async Flow ShowCompletion()
    {
        // Set before the base completion is awaited, so the list stands at its starting position
        // before the showing is finished and reported.
        _scroll.NormalizedPosition = new(0, 1);
        await base.ShowCompletion();
        Tracker.Show();
    }

    protected override async Flow HideCompletion()
    {
        await base.HideCompletion();
        Tracker.Hide();
        LocalizationManager.RemoveLocalizable(this);
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
    }

    /// <summary>
    /// Covers a popup that is destroyed without HideCompletion having run; otherwise the manager
    /// would keep a reference to it.
    /// </summary>
    protected override void OnDestroyed() => LocalizationManager.RemoveLocalizable(this);

    private void OnMergeGroupClicked(MergeChainConfig chain)
    {
        if (RequirementChecker.Check(Requirements.JournalTutorial))
        {
            Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.SEARCH_CLICK));
        }

        Tracker.Search(chain);
        SearchFirstItem(chain).SafeForget();
    }

    private async Flow SearchFirstItem(MergeChainConfig chain)
    {
        // The hiding is awaited first, so the search and its possible notification don't start
        // under an open window.
        await Hide();
        // Needs a chain with at least one stage.
        var item = chain.Stages[0].Item;
        SearchTracker?.TrackSearch(item, SearchSource.JOURNAL);
        // A false result means that no search was started, and the player is told so instead.
        if (!SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item, self: false)))
        {
            await Notifications.Show("ui.merge.item.search.not_available");
        }
    }
}
