using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;
using Game.Quests;
using Game.Quests.UI;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>One kind of item that a quest's card asks for.</summary>
/// <param name="TaskModel">The quest's task.</param>
/// <param name="Item">The item.</param>
/// <param name="Current">How many there are.</param>
/// <param name="Total">How many it takes.</param>
/// <param name="IsFilled">Whether nothing of it is missing any more.</param>
public sealed record MergeQuestGoalItemModel(IQuestTaskModel TaskModel, ItemReference Item, int Current, int Total, bool IsFilled);

/// <summary>A tap explains the item, or leads on if there is nothing to say about it or the card wants nothing more.</summary>
[Template(Address)]
public sealed class MergeQuestGoalItemView : ListViewComponent<MergeQuestGoalItemModel>
{
    public const string Address = "Assets/GameAssets/UI/Merge/QuestCardGoal";

    private const string Filled = "Filled";
    private const string Enough = "Enough";
    private const string NotEnough = "NotEnough";
    private const float Size = 54 * Sizes.Unit;

    private ItemView _itemView = null!;
    private ItemAmountView _amountView = null!;
    private StateViewContainer _stateView = null!;
    private Anchor _anchor = null!;

    [Inject]
    private MergeItemInfoManager ItemInfoManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    public static string AnchorOf(QuestReference quest, ItemReference item) => $"{quest}_{item}_goal";

    public override Flow Initialize()
    {
        var goal = Model!;
        _itemView.Item = goal.Item;
        _amountView.SetValues(goal.Current, goal.Total);
        _stateView.State = goal.IsFilled ? Filled : goal.Current < goal.Total ? NotEnough : Enough;
        _anchor.SetId(AnchorOf(goal.TaskModel.Reference, goal.Item));
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var place = Ui.New("Goal").Vertical(2).States(Filled, Enough, NotEnough);
        var view = place.Add<MergeQuestGoalItemView>();
        place.Button(view.OnClicked).Clicks();
        view._stateView = place.Get<StateViewContainer>();
        var tray = place.Child("Tray");
        view._anchor = tray.Add<Anchor>();
        view._itemView = tray.ItemTray(Size).Get<ItemView>();
        tray.Child("Check").Anchor(0.9f, 0.14f).Size(Size * 0.46f, Size * 0.46f).Icon("ui/icon_check").ShownIn(Filled, Enough);
        view._amountView = ItemAmountView.Build(place.Child("Amount"));
        return place;
    }

    private void OnClicked()
    {
        var card = SceneObject.GetInParents<MergeQuestWidget>()!;
        if (!UITutorialLocker.Check() && (card.IsReady || !ItemInfoManager.ShowInfo(Model!.Item, ItemInfoSource.MergeScreen)))
        {
            card.OnClick();
        }
    }
}
