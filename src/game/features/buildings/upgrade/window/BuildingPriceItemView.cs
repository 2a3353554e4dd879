/*
 * Shows one slot model as a card and turns taps into calls on that model. UpdateView does the
 * redrawing: at the start, on a FILL event, when the required item changes and when the window
 * redraws. The name comes later, through UpdateName, because the item has to be loaded first.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Game.Expedition.Features.Interaction.Events;

namespace Game.Buildings.UI;

/// <summary>Shows one thing that a building costs. A tap gives it, or leads to where it can be got.</summary>
public sealed partial class BuildingPriceItemView : ListViewComponent<BuildingPriceItemModel>, IEventListener
{
    public const string NO_FULL = "NoFull";
    public const string FULL = "Full";
    public const string COMPLETED = "Completed";

    private LocalizationModule _itemName = null!;
    private ItemView _itemView = null!;
    private StateViewContainer _stateContainer = null!;
    private Label _currValue = null!;
    private Label _targetValue = null!;
    private Anchor _useAnchor = null!;
    private Anchor _useAnchorCenter = null!;

    public bool IsListenerActive => Model is not null && SceneObject.IsActiveSelf;

    public bool IsListenerKilled => IsDestroyed;

    public override Flow Initialize()
    {
        UpdateView();
        return Flow.Completed;
    }

    [EventHandler(InteractionEvent.FILL)]
    public void UpdateView()
    {
        // An empty slot is hidden and not drawn further. Being hidden also makes IsListenerActive
        // false, so the window's own call is what brings the slot back.
        SceneObject.SetActive(Model.IsVisible);
        if (Model.BuildingItemData is not { } item)
        {
            return;
        }

        _itemView.Item = item.Current.Reference;
        UpdateName(item.Required.Reference).SafeForget();
        if (item.IsCollected)
        {
            // A collected item can no longer be used, so its anchors lose their ids.
            SetAnchors("");
            _stateContainer.State = COMPLETED;
            return;
        }

        SetAnchors(item.Required.Reference.Guid);
        _currValue.Text = $"{item.Current.Amount}";
        _targetValue.Text = $"/{item.Required.Amount}";
        _stateContainer.State = Model.IsFull ? FULL : NO_FULL;
    }

    /// <summary>
    /// Without a model the view stops being an active listener, and a name still loading is not
    /// written.
    /// </summary>
    protected override void OnDestroy() => Model = null!;

    private void SetAnchors(string guid)
    {
        // The guid "ab12" gives "ab12_Use" and "ab12_Use-Center", an empty one clears both.
        // Comparing the first is enough, as both are set together.
        var id = guid.Length == 0 ? "" : guid + "_Use";
        if (_useAnchor.Id != id)
        {
            _useAnchor.SetId(id);
            _useAnchorCenter.SetId(guid.Length == 0 ? "" : id + "-Center");
        }
    }

    private async Flow UpdateName(ItemReference reference)
    {
        // The slot may have got another building's item during the load, so a name that comes too
        // late is dropped.
        if (await AssetStore.Current.Load<Item>(reference) is { } item && Model?.BuildingItemData?.Required.Reference == reference)
        {
            _itemName.UpdateKey(item.Name);
        }
    }

    private void Search() => Model.OnSearchClicked();

    private void OnUseClicked() => Model.OnUseClick();

    private void OnBuyClicked() => Search();

    private void OnClick()
    {
        // A lacking item leads to the search, since OnBuyClicked only forwards to Search.
        if (Model.IsLacking)
        {
            OnBuyClicked();
        }
        else
        {
            OnUseClicked();
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void HandleItemChange(IPack origin)
    {
        if (Model.BuildingItemData?.Required.Reference == origin.Reference)
        {
            UpdateView();
        }
    }
}
