/*
 * Builds the scene object of one cost slot and stores the parts that the view writes to later.
 * Three states decide what shows: the count until the item is given, the search button only while
 * it is lacking, and the check mark once it is done. UpdateView relies on the fields filled here.
 */
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Buildings.UI;

[Template(BuildingPriceItemModel.Address)]
public sealed partial class BuildingPriceItemView
{
    private const float Width = 164 * Sizes.Unit;
    private const float Height = 214 * Sizes.Unit;
    private const float Margin = 16 * Sizes.Unit;

    private static SceneObject Build()
    {
        var slot = Ui.New("BuildingPriceItem").Size(Width, Height).States(NO_FULL, FULL, COMPLETED);
        var view = slot.Add<BuildingPriceItemView>();
        // The whole card is the button, so the texts and pictures drawn over it are untouchable
        // and leave the taps to it.
        slot.Button("ui/panel_card", view.OnClick).Clicks();
        slot.Child("Ready").Fill().Card(isReady: true).Untouchable().ShownIn(FULL, COMPLETED);
        view._itemName = slot.Child("Name").Dock(Edge.Top, 36 * Sizes.Unit, Margin).CardTitle().Untouchable()
            .Get<LocalizationModule>();
        var tray = slot.Child("Tray").Anchor(0.5f, 0.51f);
        var item = tray.ItemTray(104 * Sizes.Unit).Untouchable();
        tray.Untouchable();
        var count = slot.Child("Count").Dock(Edge.Bottom, 36 * Sizes.Unit, Margin).ShownIn(NO_FULL, FULL);
        count.Element.GetOrAdd<LeftToRight>();
        // Each label takes half of the inner width and leans to the middle, so "3" and "/5" read
        // as 3/5. The inner width is 164 - 2 * 16 = 132 units, and the inset of 82 - 16 = 66
        // leaves the other half free.
        view._currValue = count.Child("Current").Fill(right: (Width / 2) - Margin).Heading().AlignText(TextAlign.Right).Untouchable()
            .When(NO_FULL, static text => text.Tint(Inks.Lacking)).Otherwise(static text => text.Tint(Inks.Ink)).Get<Label>();
        view._targetValue = count.Child("Target").Fill(left: (Width / 2) - Margin).Heading().AlignText(TextAlign.Left).Untouchable().Get<Label>();
        slot.Child("Done").Anchor(0.5f, 0).At(0, 34 * Sizes.Unit).Size(40 * Sizes.Unit, 40 * Sizes.Unit).Icon("ui/icon_check")
            .Untouchable().ShownIn(COMPLETED);
        slot.Child("Search").Anchor(1, 0.5f).At(-20 * Sizes.Unit, -38 * Sizes.Unit)
            .RoundButton(Paint.Blue, "ui/icon_search", view.Search, 52 * Sizes.Unit).ShownIn(NO_FULL);
        view._stateContainer = slot.Get<StateViewContainer>();
        view._itemView = item.Get<ItemView>();
        view._useAnchor = slot.Add<Anchor>();
        view._useAnchorCenter = tray.Add<Anchor>();
        return slot;
    }
}
