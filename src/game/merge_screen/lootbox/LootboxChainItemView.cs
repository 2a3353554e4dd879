/*
 * Shows one lootbox in the row of kinds at the top of the lootbox window. Spawning sets the
 * picture through Initialize, while the highlight comes from outside through SetHighlight, because
 * an entry can't know which lootbox the window is about.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>One kind of lootbox; the one that the window is about is highlighted.</summary>
[Template(Address)]
public sealed class LootboxChainItemView : ListViewComponent<ItemReference>
{
    public const string Address = "Assets/GameAssets/UI/Merge/LootboxChainItem";
    public const string NORMAL = "Normal";
    public const string HIGHLIGHT = "Highlight";

    private const float Size = 112 * Sizes.Unit;
    private ItemView _itemView = null!;
    private StateViewContainer _states = null!;

    public override Flow Initialize()
    {
        _itemView.Item = Model;
        return Flow.Completed;
    }

    /// <summary>
    /// The popup calls this from its spawn callback, once for each entry, with true for the lootbox
    /// that equals its own.
    /// </summary>
    public void SetHighlight(bool state) => _states.State = state ? HIGHLIGHT : NORMAL;

    private static SceneObject Build()
    {
        var entry = Ui.New("Lootbox").Size(Size, Size).States(NORMAL, HIGHLIGHT);
        // The same frame changes its look, so the item's picture stays put in both states.
        entry.When(HIGHLIGHT, look => look.Image("ui/cell_highlight")).Otherwise(look => look.Inset());
        var item = entry.Child("Item").Fill(Size * 0.08f, Size * 0.06f, Size * 0.08f, Size * 0.1f).Item();
        var view = entry.Add<LootboxChainItemView>();
        view._itemView = item.Get<ItemView>();
        view._states = entry.Get<StateViewContainer>();
        return entry;
    }
}
