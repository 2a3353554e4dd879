using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>One kind of lootbox; the one that the window is about is highlighted.</summary>
[Template(TEMPLATE)]
public sealed class LootboxChainItemView : ListViewComponent<ItemReference>
{
    public const string TEMPLATE = "Assets/GameAssets/UI/Merge/LootboxChainItem";
    public const string NORMAL = "Normal";
    public const string HIGHLIGHT = "Highlight";

    private const float Size = 112 * Sizes.Unit;

    private ItemView ItemView { get; init; } = null!;

    private StateViewContainer States { get; init; } = null!;

    public override Flow Initialize()
    {
        ItemView.Item = Model;
        return Flow.Completed;
    }

    public void SetHighlight(bool state) => States.State = state ? HIGHLIGHT : NORMAL;

    private static SceneObject Build()
    {
        var entry = Ui.New("Lootbox").Size(Size, Size).States(NORMAL, HIGHLIGHT);
        entry.When(HIGHLIGHT, look => look.Image("ui/cell_highlight")).Otherwise(look => look.Inset());
        var item = entry.Child("Item").Fill(Size * 0.08f, Size * 0.06f, Size * 0.08f, Size * 0.1f).Item();
        return entry.Element.Add(new LootboxChainItemView
        {
            ItemView = item.Get<ItemView>(),
            States = entry.Get<StateViewContainer>(),
        }).SceneObject;
    }
}
