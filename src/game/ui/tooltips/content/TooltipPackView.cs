/*
 * Builds a square list element whose icon and counter are both driven by one ItemPackView. Build
 * wires that view's Icon and Amount when the element is made; Initialize later hands it the Model
 * and completes at once. TooltipContentPack uses this Address as its list's element.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Core.UI.Tooltips;

/// <summary>One item with its amount below it.</summary>
[Template(Address)]
public sealed class TooltipPackView : ListViewComponent<IPack>
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/PackElement";

    private const float Width = 84 * Sizes.Unit;

    private ItemPackView _pack = null!;

    public override Flow Initialize()
    {
        _pack.Setup(Model);
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var element = Ui.New("Pack").Size(Width, Width);
        var view = element.Add<TooltipPackView>();
        view._pack = element.Add<ItemPackView>();
        view._pack.Icon = element.Child("Icon").Fill().Icon("items/coin").Get<Image>();
        view._pack.Amount = element.Child("Amount").Dock(Edge.Bottom, Sizes.Counter).Number().Get<Label>();
        return element;
    }
}
