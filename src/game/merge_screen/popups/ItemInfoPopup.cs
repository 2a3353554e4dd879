/*
 * Fills the window once, in Initialize: the chain's stages go into a list, the item gets its level
 * or name, and the chain's source, the search button and the bonus text are filled only if the
 * window has a place for them. ShowInitiation takes a hold on the board's hints and HideCompletion
 * gives it back, so the hold spans the time on screen. ShowCompletion may start the window's own
 * hint, which HideInitiation stops. Search is about the chain's first item, whichever stage is
 * explained.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Game.Merge.Configs;
using Game.Merge.Events;
using Game.Merge.MergeHints;
using Game.Search;

namespace Game.Merge.UI;

/// <summary>Explains an item: all stages of its chain, where the chain begins, and what a bonus item gives.</summary>
public sealed partial class ItemInfoPopup : Window<ItemInfoPopupModel>
{
    private const string Normal = "Normal";
    private const string Disabled = "Disabled";

    private ItemReference _chainFirstItem = ItemReference.None;
    private IDisposable? _hintLock;
    private LocalizationModule _title = null!;
    private LocalizationModule _itemLevel = null!;
    private ItemView _itemView = null!;
    private ListView _chainList = null!;
    // Where the chain begins.
    private ItemView? _storageItemView;
    private LocalizationModule? _description;
    private StateViewContainer? _searchButton;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    protected override async Flow Initialize()
    {
        var stages = Model.ChainConfig.Stages;
        _hintAnchor = SEARCH_BUTTON_ANCHOR;
        // Needs a chain with at least one stage; an empty one fails here.
        _chainFirstItem = stages[0].Item;
        _title.UpdateKey(Model.ChainConfig.Title);
        FitStages(stages.Count);
        await _chainList.Spawn<MergeChainItem, MergeChainItemView>(
            [.. stages.Select((stage, index) => BuildItem(stage.Item, index, stages.Count))]);
        ShowLevel();
        _itemView.Item = Model.Item;
        if (_storageItemView is not null)
        {
            _storageItemView.Item = GetItemSourceItem();
        }

        if (_searchButton is not null)
        {
            _searchButton.State = SearchService.HasItemOnMap(_chainFirstItem) ? Normal : Disabled;
        }

        DescribeBonus();
    }

    protected override Flow ShowInitiation()
    {
        _hintLock = HintManager.HoldHints();
        return base.ShowInitiation();
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        // Initialize has set this state, so the hint starts only if the chain's first item was
        // found on the map. Without a button the comparison is with null, and nothing starts.
        if (Model is { AutoHint: true } && _searchButton?.State == Normal)
        {
            StartAutoHint().SafeForget();
        }

        Dispatcher.Dispatch(new MergeItemInfoEvent(MergeItemInfoEvent.SHOWN));
    }

    protected override Flow HideInitiation()
    {
        StopAutoHint();
        return base.HideInitiation();
    }

    protected override Flow HideCompletion()
    {
        // Closed before it was shown, it holds none.
        _hintLock?.Dispose();
        // Cleared so that another hide can't dispose the same hold again.
        _hintLock = null;
        return base.HideCompletion();
    }

    // What is the only stage of its chain has no level, but a name.
    private void ShowLevel()
    {
        var hasLevels = Model.ChainConfig.Stages.Count > 1;
        // One label serves both cases: lent to the item view for the name, or kept from it and
        // filled with the level below.
        _itemView.Name = hasLevels ? null : _itemLevel;
        if (hasLevels)
        {
            _itemLevel.UpdateKey("ui.merge.item.info.level", [Model.ChainConfig.GetIndex(Model.Item) + 1]);
        }
    }

    /// <summary>
    /// There is no arrow after the last stage or at the end of a row: were Columns 4, a chain of 6
    /// stages would have none at indexes 3 and 5.
    /// </summary>
    private MergeChainItem BuildItem(ItemReference item, int index, int size) => new(
        index,
        Next: index + 1 < size && (index + 1) % Columns != 0,
        Unlocked: true,
        Selected: item.Equals(Model.Item),
        item);

    /// <summary>
    /// A storage with a valid content item comes first, then the factory's item. A model from
    /// CreateBonus has neither, which gives null.
    /// </summary>
    private ItemReference? GetItemSourceItem() =>
        Model.Storage is { ContentItem.IsKeyValid: true } storage ? storage.ContentItem : Model.FactoryConfig?.FactoryItem;

    private void DescribeBonus()
    {
        // The amount belongs to the explained item, while the wording follows the bonus item of
        // its whole chain.
        if (_description is not null && Model.ChainConfig is MergeBonusChainConfig chain)
        {
            var amount = Context.Config.MergeBoard.GetBonus(Model.Item).RewardAmount;
            _description.UpdateKey(BonusTexts.Describe(ItemConfig, chain.BonusItem), [amount]);
        }
    }

    private void OnSearchClick()
    {
        if (_searchButton!.State != Normal)
        {
            return;
        }

        SearchTracker?.TrackSearch(_chainFirstItem, Model.Source switch
        {
            ItemInfoSource.MergeScreen => SearchSource.ITEM_INFO_POPUP_MERGE,
            ItemInfoSource.OrdersPopup => SearchSource.ITEM_INFO_POPUP_ORDERS,
            _ => "",
        });
        // Not awaited, so the search on the map doesn't wait until the window is gone.
        Hide().SafeForget();
        SearchService.ShowItemOnMap(_chainFirstItem);
    }
}
