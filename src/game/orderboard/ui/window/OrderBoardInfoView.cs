using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.OrderBoard.UI;

public sealed class OrderBoardInfoViewModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderBoardInfoPopup/OrderBoardInfoPopup";
}

/// <summary>Explains orders and what there is for many of them.</summary>
[Template(OrderBoardInfoViewModel.Address)]
public sealed class OrderBoardInfoView : Window<OrderBoardInfoViewModel>
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await base.ShowCompletion();
    }

    protected override Flow HideCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        return base.HideCompletion();
    }

    private static SceneObject Build()
    {
        var window = Ui.New("OrderBoardInfoView");
        var view = window.Add<OrderBoardInfoView>();
        var page = window.Window("orders.info.title", 800 * Sizes.Unit, 520 * Sizes.Unit);
        var lines = page.Child("Lines").Fill(bottom: Sizes.ButtonHeight + Sizes.Gap).Vertical(Sizes.SmallGap);
        AddLine("ui/icon_order", "orders.info.give");
        AddLine("ui/icon_streak", "orders.info.streak");
        AddLine("ui/icon_time", "orders.info.day");
        page.Child("Continue").Anchor(0.5f, 0).Pivot(0.5f, 0).GreenButton("alert.popup.ok", view.OnContinueClick);
        return window;

        void AddLine(string icon, string text)
        {
            var line = lines.Child("Line").Row();
            line.Child("Icon").Size(76 * Sizes.Unit, 76 * Sizes.Unit).Icon(icon);
            line.Child("Text").Size(590 * Sizes.Unit, 90 * Sizes.Unit).Body(text).AlignText(TextAlign.Start);
        }
    }

    private void OnContinueClick() => Hide().SafeForget();
}
