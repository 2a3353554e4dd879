/*
 * Shows one stage of a chain as an item with its number, an arrow from the stage before and a look
 * for known or unknown. Build creates the parts and stores them in the view's fields; Initialize
 * then fills them from Model, and has nothing to wait for.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Journal;

[Template(Address)]
public sealed class ItemsJournalItemView : ListViewComponent<ItemsJournalItemModel>
{
    public const string Address = "Assets/GameAssets/UI/Merge/JournalItem";
    /// <summary>
    /// Build declares the states under these names and Initialize selects one of them, so both must
    /// use the same constants.
    /// </summary>
    public const string ENABLE = "Enable";
    public const string DISABLE = "Disable";

    /// <summary>Width and height; the arrow stands between two.</summary>
    public const float SIZE = 80 * Sizes.Unit;

    /// <summary>Room for an arrow. With it, a whole row is as wide as its card.</summary>
    public const float GAP = 64 * Sizes.Unit;
    private ItemView _itemView = null!;
    private Label _number = null!;
    private SceneObject _arrow = null!;
    private StateViewContainer _states = null!;

    public override Flow Initialize()
    {
        _itemView.Item = Model.Reference;
        _number.Text = $"{Model.Number}";
        _arrow.SetActive(Model.IsVisibleArrow);
        _states.State = Model.IsEnable ? ENABLE : DISABLE;
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var entry = Ui.New("Stage").States(ENABLE, DISABLE);
        var item = entry.ItemTray(SIZE);
        // An item the player has never had is drawn at 40 percent opacity instead of being hidden.
        item.When(ENABLE, look => look.Tint(Inks.White)).Otherwise(look => look.Tint(Inks.White.WithAlpha(0.4f)));
        // The arrow lies outside its own entry, shifted from the left edge by half of GAP, 32
        // units, into the space after the stage before.
        var arrow = entry.Child("Arrow").Anchor(0, 0.5f).At(-GAP / 2, 0).Size(GAP * 0.5f, GAP * 0.5f).OnwardArrow();
        var number = entry.Child("Number").Anchor(0.84f, 0.14f).Size(SIZE * 0.34f, SIZE * 0.3f).Count();
        var view = entry.Add<ItemsJournalItemView>();
        view._itemView = item.Get<ItemView>();
        view._number = number.Get<Label>();
        view._arrow = arrow;
        view._states = entry.Get<StateViewContainer>();
        return entry;
    }
}
