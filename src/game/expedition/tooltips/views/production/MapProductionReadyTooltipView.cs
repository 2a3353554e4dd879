/*
 * Shows a finished pack with a plus sign and keeps it current while the bubble is open. ShowPack
 * hands the model's pack to the view at the start of the show and again at its completion, and
 * from then on whenever the model raises PackUpdated.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>What has been made. More may come while it is shown.</summary>
public sealed class MapProductionReadyTooltipView : MapTooltipBase<BaseMapItemTooltipModel>
{
    private ItemPackView _itemPackView = null!;

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        ShowPack();
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        // Subscribing comes before the call below, so an update is either seen by that call or
        // raises the event.
        Model.PackUpdated += ShowPack;

        // There may have come more while the bubble popped in.
        ShowPack();
    }

    protected override async Flow HideInitiation()
    {
        // The model is held in a local so that the handler comes off the same model even if Model
        // has changed once the awaited hide ends.
        var model = Model;
        await base.HideInitiation();
        model.PackUpdated -= ShowPack;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // This covers a bubble that is disabled before its hide has finished. Removing a handler
        // that is already gone does nothing, so both ways out may run.
        Model?.PackUpdated -= ShowPack;
    }

    internal static SceneObject Build(string name)
    {
        const float Size = Bubbles.SmallHeight;
        var paper = Bubbles.Create<MapProductionReadyTooltipView>(
            name, Size * 1.8f, Size, static view => view.OnTooltipTap(), out var view);
        var item = paper.Child("Item").Anchor(0.3f, 0.54f).Size(Size * 0.7f, Size * 0.7f).Untouchable();
        view._itemPackView = item.Add<ItemPackView>();
        view._itemPackView.Sign = "+";
        view._itemPackView.Icon = item.Item().Get<Image>();
        view._itemPackView.Amount = item.Child("Amount").Anchor(1.45f, 0.5f).Size(Size * 0.7f, Size * 0.6f)
            .CardTitle().Untouchable().Get<Label>();
        return view.SceneObject;
    }

    private void ShowPack() => _itemPackView.Pack = Model.Pack;
}

[Template(MapProductionTooltipReadyModel.Address)]
internal static class ProductionReadyBubble
{
    private static SceneObject Build() => MapProductionReadyTooltipView.Build("ProductionReadyTooltip");
}
