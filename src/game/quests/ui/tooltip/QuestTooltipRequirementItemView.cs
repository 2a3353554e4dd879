/*
 * Shows one needed item with its amount and a state, and leads on from a tap. The record works out
 * the state from the two amounts, and Initialize hands it to the state container, which decides
 * whether the check mark is shown. OnClick reads the same state to choose between a search for the
 * item and one for the task.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

/// <summary>One kind of item that a task still needs.</summary>
/// <param name="QuestModel">The task.</param>
/// <param name="Item">The item.</param>
/// <param name="Current">How many the player has.</param>
/// <param name="Total">How many are still to be brought.</param>
public sealed record QuestTooltipRequirementItem(IQuestTaskModel QuestModel, ItemReference Item, int Current, int Total)
{
    /// <summary>
    /// These strings are also the state names that Build registers, so State can be passed on as it
    /// is.
    /// </summary>
    public const string FILLED = "Filled";
    public const string ENOUGH = "Enough";
    public const string NOT_ENOUGH = "NotEnough";

    /// <summary>
    /// Having 2 of 5 gives NotEnough, 5 of 5 Enough, and a total of 0 Filled. Zero is tested first,
    /// since it would otherwise count as Enough.
    /// </summary>
    public string State => Total == 0 ? FILLED : Current < Total ? NOT_ENOUGH : ENOUGH;
}

/// <summary>A tap shows where the player can get what is missing, or else where to bring it.</summary>
[Template(Address)]
public sealed class QuestTooltipRequirementItemView : ListViewComponent<QuestTooltipRequirementItem>
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipRequirementItem";

    private const float Size = 84 * Sizes.Unit;

    private ItemView _itemView = null!;
    private ItemAmountView _amount = null!;
    private StateViewContainer _stateView = null!;

    [Inject]
    private QuestSearch QuestSearch { get; set; } = null!;

    /// <summary>
    /// The amounts are read once from an immutable record, so a change shows only when the list is
    /// spawned again with new records.
    /// </summary>
    public override Flow Initialize()
    {
        _itemView.Item = Model!.Item;
        _amount.SetValues(Model.Current, Model.Total);
        _stateView.State = Model.State;
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var place = Ui.New("Item").Vertical(4).States(
            QuestTooltipRequirementItem.FILLED, QuestTooltipRequirementItem.ENOUGH, QuestTooltipRequirementItem.NOT_ENOUGH);
        var view = place.Add<QuestTooltipRequirementItemView>();
        place.Button(view.OnClick).Clicks();
        view._stateView = place.Get<StateViewContainer>();
        var tray = place.Child("Tray");
        view._itemView = tray.ItemTray(Size).Get<ItemView>();
        // Despite its name the mark belongs to two states, Filled and Enough.
        tray.Child("Enough").Anchor(0.88f, 0.12f).Size(Size * 0.4f, Size * 0.4f).Icon("ui/icon_check")
            .ShownIn(QuestTooltipRequirementItem.FILLED, QuestTooltipRequirementItem.ENOUGH);
        view._amount = ItemAmountView.Build(place.Child("Amount"));
        return place;
    }

    private void OnClick()
    {
        // A tap on an element without a model is ignored.
        if (Model is not { } model)
        {
            return;
        }

        // The item search gets this view's transform as its source. The task search needs none,
        // and does nothing for a task that can't be searched for.
        if (model.State == QuestTooltipRequirementItem.NOT_ENOUGH)
        {
            QuestSearch.Search(model.Item, Transform);
        }
        else
        {
            QuestSearch.Search(model.QuestModel);
        }
    }
}
