using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

public partial class ItemAmountView
{
    /// <summary>Makes the element such an amount, as high as its letters. It can warn of what is lacking.</summary>
    public static ItemAmountView Build(Ui ui, float size = Sizes.Count, bool warns = true)
    {
        ui.Horizontal(align: Align.Center).States(ENOUGH, NOT_ENOUGH);
        ui.Element.GetOrAdd<LeftToRight>();
        var view = ui.Add<ItemAmountView>();
        view._container = ui.Get<StateViewContainer>();
        view._leftLabel = ui.Child("Amount").Text("", size, Inks.Ink)
            .When(NOT_ENOUGH, text => text.Tint(warns ? Inks.Lacking : Inks.Ink)).Otherwise(text => text.Tint(Inks.Ink)).Get<Label>();
        view._rightLabel = ui.Child("Needed").Text("", size, Inks.Ink).Get<Label>();
        return view;
    }
}
