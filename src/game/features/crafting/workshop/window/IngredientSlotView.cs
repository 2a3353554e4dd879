/*
 * Draws one ingredient of a recipe: a tray with the item, a count of what is available against
 * what is required, and a search button. Build makes the elements and fills the view's fields, and
 * Initialize then binds a model to them. From there the model's InProgressChange moves the slot
 * between the Collecting and the Processing state. A tap on the search button only dispatches an
 * event with the item, so finding it is left to whoever listens.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Crafting.Events;
using Game.Look;

namespace Game.Crafting.UI;

/// <summary>Shows one thing that a recipe needs, and helps to find it.</summary>
[Template(Address)]
public sealed class IngredientSlotView : ListViewComponent<IngredientSlotModel>
{
    public const string Address = "Assets/GameAssets/Expeditions/Shared/UI/ProductionBuilding/IngredientSlot";
    public const string PROCESSING = "Processing";
    public const string COLLECTING = "Collecting";

    internal const float Height = 170 * Sizes.Unit;

    private const float Tray = 120 * Sizes.Unit;

    private ItemView _itemView = null!;
    private CollectiblesTextCounter _counter = null!;
    private StateViewContainer _stateViewContainer = null!;
    private IngredientSlotModel? _shown;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public override Flow Initialize()
    {
        // The view can be initialised again with another model. It leaves the earlier one first,
        // or that model would go on changing this slot.
        _shown?.InProgressChange -= ShowProgress;
        _shown = Model;
        _shown.InProgressChange += ShowProgress;
        _itemView.Item = Model.Item;
        _counter.SetCount(Model.Available, Model.Required);
        ShowProgress();
        return Flow.Completed;
    }

    protected override void OnDestroy() => _shown?.InProgressChange -= ShowProgress;

    private static SceneObject Build()
    {
        var slot = Ui.New("Ingredient").Size(Tray * 1.15f, Height).States(PROCESSING, COLLECTING);
        var view = slot.Add<IngredientSlotView>();
        var tray = slot.Child("Tray").Anchor(0.5f, 1).Pivot(0.5f, 1);
        view._itemView = tray.ItemTray(Tray).Get<ItemView>();
        // The count and the search button belong to Collecting, and the check mark to Processing,
        // so a slot in progress shows neither numbers nor search.
        var count = slot.Child("Count").Dock(Edge.Bottom, 40 * Sizes.Unit).ShownIn(COLLECTING);
        view._counter = CollectiblesTextCounter.Build(count.Child("Counter").Size(Tray, 40 * Sizes.Unit));
        slot.Child("Used").Anchor(0.5f, 0).Pivot(0.5f, 0).Size(40 * Sizes.Unit, 40 * Sizes.Unit).Icon("ui/icon_check").ShownIn(PROCESSING);
        slot.Child("Search").Anchor(1, 1).At(-14 * Sizes.Unit, -14 * Sizes.Unit)
            .RoundButton(Paint.Blue, "ui/icon_search", view.Search, 52 * Sizes.Unit).ShownIn(COLLECTING);
        view._stateViewContainer = slot.Get<StateViewContainer>();
        return slot;
    }

    private void ShowProgress() => _stateViewContainer.State = Model.InProgress ? PROCESSING : COLLECTING;

    private void Search() => Dispatcher.Dispatch(new CraftingIngredientSearchEvent(Model.Item));
}
