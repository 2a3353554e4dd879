using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Journal;

[Template(TEMPLATE)]
public sealed class ItemsJournalItemView : ListViewComponent<ItemsJournalItemModel>
{
    public const string TEMPLATE = "Assets/GameAssets/UI/Merge/JournalItem";
    public const string ENABLE = "Enable";
    public const string DISABLE = "Disable";

    /// <summary>Width and height; the arrow stands between two.</summary>
    public const float SIZE = 96 * Sizes.Unit;

    /// <summary>Room for an arrow.</summary>
    public const float GAP = 32 * Sizes.Unit;

    private ItemView ItemView { get; init; } = null!;

    private Label Number { get; init; } = null!;

    private SceneObject Arrow { get; init; } = null!;

    private StateViewContainer States { get; init; } = null!;

    public override Flow Initialize()
    {
        ItemView.Item = Model.Reference;
        Number.Text = $"{Model.Number}";
        Arrow.SetActive(Model.IsVisibleArrow);
        States.State = Model.IsEnable ? ENABLE : DISABLE;
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var entry = Ui.New("Stage").States(ENABLE, DISABLE);
        var item = entry.ItemTray(SIZE);
        item.When(ENABLE, look => look.Tint(Inks.White)).Otherwise(look => look.Tint(Inks.Ink.WithAlpha(0.35f)));
        var arrow = entry.Child("Arrow").Anchor(0, 0.5f).At(-GAP / 2, 0).Size(GAP * 0.85f, GAP * 0.85f).OnwardArrow();
        var number = entry.Child("Number").Anchor(0.84f, 0.14f).Size(SIZE * 0.34f, SIZE * 0.3f).Count();
        entry.Add<RTLPage>();
        return entry.Element.Add(new ItemsJournalItemView
        {
            ItemView = item.Get<ItemView>(),
            Number = number.Get<Label>(),
            Arrow = arrow,
            States = entry.Get<StateViewContainer>(),
        }).SceneObject;
    }
}
