/*
 * Shows one required item with its amount, a check mark when it is in stock, and a button that
 * starts a search for it. The internal Build draws it at a given size and serves both templates,
 * the one for cards and the smaller one. Initialize fills the view from its item; afterwards the
 * owner changes IsInStock on that item and calls UpdateState. A search first marks the place on
 * the screen, then hides the order window if there is one, and only then hands over to the search
 * service.
 */
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Search.Model;
using Game.Look;
using Game.Merge;
using Game.Merge.UI;
using Game.Search;
using Game.Search.Strategy;
using Game.UI;

namespace Game.OrderBoard.UI;

/// <summary>One thing that somebody ordered. A tap explains it; the magnifier leads to where it is, or can be got.</summary>
[Template(Address)]
public sealed class OrderRequirementsPackView : ListViewComponent<OrderRequirementsPackItem>
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderRequirement";
    public const string NOT_IN_STOCK = "NotInStock";
    public const string IN_STOCK = "InStock";

    internal const float Size = 92 * Sizes.Unit;

    private ItemPackView _itemPackView = null!;
    private StateViewContainer _stateViewContainer = null!;

    [Inject]
    private MergeItemInfoManager ItemInfoManager { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    public override Flow Initialize()
    {
        _itemPackView.Setup(Model.Pack);
        // An amount of 1 shows no number, while 2 and more do.
        _itemPackView.Amount!.SceneObject.SetActive(Model.Pack.Amount > 1);
        UpdateState();
        return Flow.Completed;
    }

    /// <summary>
    /// Reads the flag from the model at each call, so whoever changes the flag has to call this as
    /// well.
    /// </summary>
    public void UpdateState() => _stateViewContainer.State = Model.IsInStock ? IN_STOCK : NOT_IN_STOCK;

    /// <summary>
    /// Nearly all measures are shares of size, so the view scales as a whole: the icon's side inset
    /// is 0.08 of it, about 7 units at 92 and 5 at 64. The search button has a size of its own,
    /// because a plain share would make it smaller beside the merge board: half of 64 is 32, not
    /// 34.
    /// </summary>
    internal static SceneObject Build(float size, float searchSize)
    {
        var tray = Ui.New("Requirement").Size(size, size).States(IN_STOCK, NOT_IN_STOCK);
        var view = tray.Add<OrderRequirementsPackView>();
        tray.Button("ui/panel_inset", view.OnClicked).Clicks();
        var icon = tray.Child("Item").Fill(size * 0.08f, size * 0.06f, size * 0.08f, size * 0.1f).Icon("items/coin").Untouchable();
        var amount = tray.Child("Amount").Anchor(0.14f, 0.86f).Size(size * 0.5f, size * 0.4f).Number(Sizes.Count).Untouchable();
        view._itemPackView = tray.Element.Add(new ItemPackView { Icon = icon.Get<Image>(), Amount = amount.Get<Label>() });
        // States has to come first, as it gives the tray the container that is fetched here.
        view._stateViewContainer = tray.Get<StateViewContainer>();
        tray.Child("Check").Anchor(0.88f, 0.86f).Size(size * 0.4f, size * 0.4f).Icon("ui/icon_check").Untouchable().ShownIn(IN_STOCK);
        // Unlike the check mark, the magnifier is bound to no state, so it stays when the item is
        // in stock.
        tray.Child("Search").Anchor(0.9f, 0.12f).RoundButton(Paint.Blue, "ui/icon_search", view.OnSearchItemClicked, searchSize);
        return tray;
    }

    private static SceneObject Build() => Build(Size, 46 * Sizes.Unit);

    private void OnClicked()
    {
        if (!UITutorialLocker.Check())
        {
            ItemInfoManager.ShowInfo(Model.Pack.Reference, ItemInfoSource.OrdersPopup);
        }
    }

    private void OnSearchItemClicked()
    {
        if (!UITutorialLocker.Check())
        {
            Search().SafeForget();
        }
    }

    // The card may be gone by the time when the search begins, so something else marks its place.
    private async Flow Search()
    {
        var source = new SceneObject("SearchSource");
        // The marker goes to the active scene and not under the card, so hiding the window cannot
        // take it along.
        LoadedScenes.Current.Active.Add(source);
        // The position is copied before anything is awaited, while this view is still in place.
        source.Transform.Position = Transform.Position;
        try
        {
            await SearchItem(source.Transform);
        }
        finally
        {
            // Runs after a failure too, so no marker is left in the scene.
            source.Destroy();
        }
    }

    private async Flow SearchItem(Transform source)
    {
        // Read before the wait below, since the view may have lost its model once the window is
        // hidden.
        var item = Model.Pack.Reference;
        // Without an open order window there is nothing to wait for, and the search starts at
        // once.
        if (WindowManager.GetUIComponentsBehaviors<OrderBoardView>().FirstOrDefault() is { } window)
        {
            await window.Hide();
        }

        SearchTracker?.TrackSearch(item, SearchSource.ORDER_BOARD);
        SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item, self: true) { Source = source });
    }
}

/// <summary>The same beside the merge board, where there is less room.</summary>
[Template(Address)]
internal static class SmallOrderRequirement
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/SmallOrderRequirement";

    private static SceneObject Build() => OrderRequirementsPackView.Build(64 * Sizes.Unit, 34 * Sizes.Unit);
}
