/*
 * Builds the header with tray, title and counter, the container for the kind-specific panel, and
 * the info button, then hands them to the component. Header and container are siblings, so SetItem
 * can hide the header while the empty panel stays visible. The tray's states also control how the
 * icon and the counter look.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed partial class ItemInfoTooltip
{
    public static ItemInfoTooltip Build(Ui place)
    {
        const float Tray = 76 * Sizes.Unit;
        place.Card();
        var header = place.Child("Header").Fill();
        // The tray spans 16 to 92 units from the left, which leaves 16 before the texts at
        // InfoPanels.LEFT, 108.
        var tray = header.Child("Tray").Anchor(0, 0.5f).Pivot(0, 0.5f).At(16 * Sizes.Unit, 0)
            .States(MergeStorageCounterView.CLEAR, MergeStorageCounterView.FILLED, MergeStorageCounterView.EMPTY);
        var icon = tray.ItemTray(Tray);
        // Laid out at full cell size and scaled down, so it ends up 0.8 * 76 = 60.8 units wide
        // whatever the cell size.
        var restricted = tray.Child("Restricted").Size(MergeBoardGrid.CellSize, MergeBoardGrid.CellSize)
            .Scale(0.8f * Tray / MergeBoardGrid.CellSize).Child("Cell").Fill();
        var counter = tray.Child("Count").Anchor(0.86f, 0.16f).Size(Tray * 0.6f, Tray * 0.36f).Count()
            .When(MergeStorageCounterView.CLEAR, look => look.Alpha(0)).Otherwise(look => look.Alpha(1));
        icon.When(MergeStorageCounterView.EMPTY, look => look.Alpha(0.6f)).Otherwise(look => look.Alpha(1));
        var title = header.Child("Title")
            .Fill(InfoPanels.LEFT, InfoPanels.MARGIN, InfoPanels.RIGHT, InfoPanels.BELOW_NAME).Heading().AlignText(TextAlign.Left);
        var panels = place.Child("Panel").Fill();
        var info = place.RoundPlace("Info");

        // Added before the info button is made, since OnInfoClick is bound to this instance.
        var tooltip = place.Add<ItemInfoTooltip>();
        tooltip._header = header;
        tooltip._icon = icon.Get<ItemView>();
        tooltip._restrictedCellView = MergeRestrictedCellView.Build(restricted);
        tooltip._storageCounterView = counter.Element.Add(new MergeStorageCounterView
        {
            States = tray.Get<StateViewContainer>(),
            Count = counter.Get<Label>(),
        });
        tooltip._title = title.Get<Label>();
        tooltip._infoContainer = panels.Element.Transform;
        tooltip._infoButton = info.RoundButton(Paint.Blue, "ui/icon_info", tooltip.OnInfoClick, InfoPanels.BUTTON);
        info.Add<Anchor>().SetId("MergeItemInfoBlock_InfoButton");
        place.Add<Anchor>().SetId("MergeItemInfoBlock");
        return tooltip;
    }
}
