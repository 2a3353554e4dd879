/*
 * Shows the item in production and a countdown to its end. Build sets up the icon and the timer,
 * and ShowInitiation fills both from the model after the base step.
 */
using Core.Common;
using Core.UI.Components;
using Engine.Assets;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>What is being made, and how long it still takes.</summary>
[Template(MapProductionTooltipModel.Address)]
public sealed class MapProductionTooltipView : MapTooltipBase<MapProductionTooltipModel>
{
    private ItemView _itemView = null!;
    private Timer _timer = null!;

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        _itemView.Item = Model.Pack.Reference;
        // Timeout is an end time in Unix seconds, not a duration: 5000 seen at 4880 leaves 120.
        _timer.Countdown(Model.Timeout - TimeMachine.NowUnixSeconds(), Time.WidgetFormat);
    }

    private static SceneObject Build()
    {
        const float Size = Bubbles.Height;
        var paper = Bubbles.Create<MapProductionTooltipView>(
            "ProductionTooltip", Size * 2.2f, Size, static view => view.OnTooltipTap(), out var view);
        view._itemView = paper.Child("Item").Anchor(0, 0.53f).Pivot(0, 0.5f).At(Size * 0.18f, 0).Size(Size * 0.64f, Size * 0.64f)
            .Untouchable().Item().Get<ItemView>();
        // The icon ends at 0.18 + 0.64 = 0.82 of the height, so a left edge of 0.86 keeps the
        // timer clear of it.
        view._timer = paper.Child("Left").Fill(left: Size * 0.86f, right: Size * 0.2f, bottom: Size * 0.06f)
            .CardTitle().Untouchable().Add<Timer>();
        return view.SceneObject;
    }
}
