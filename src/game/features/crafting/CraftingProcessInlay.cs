/*
 * Draws a timer with the product of a craft beside it. The model carries the craft and its
 * workshop; Build wires the parts once, ShowInitiation fills in the product, and both ways to
 * hurry take their cost from the workshop's CraftStation.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Location;
using Game.Look;
using Game.Processes;

namespace Game.Crafting.Inlays;

public sealed class CraftingProcessInlayModel(EntityCraftItem craft, IProcessItem processItem, IEntity entity, bool showFreeButton)
    : ProcessInlayModel(Address, processItem, entity.GetPivot(PivotType.Top), entity.InstanceId, showFreeButton)
{
    public const string Address = "Assets/GameAssets/Expeditions/Shared/UI/CraftProcessInlay";

    public EntityCraftItem Craft { get; } = craft;

    public IEntity Entity { get; } = entity;
}

/// <summary>The timer over a workshop, with what it makes. A tap on that offers to hurry.</summary>
[Template(CraftingProcessInlayModel.Address)]
public sealed class CraftingProcessInlay : ProcessInlay<CraftingProcessInlayModel>
{
    /// <summary>
    /// Set in Build, so it is there before ShowInitiation gives it an item.
    /// </summary>
    private ItemView _product = null!;

    private int SpeedUpCost => Model.Entity.EntityConfig.GetComponent<CraftStation>().SpeedUpSettings.SpeedUpCost;

    /// <summary>
    /// Passes the length of the whole craft, not the time left: 600 for a craft of 600 seconds,
    /// even when 60 remain.
    /// </summary>
    public override void OnSpeedUpClick() => OpenAccelerationPopup(SpeedUpCost, Model.Craft.Duration);

    public override void OnFreeClick() => SpeedupFree(SpeedUpCost, Model.Craft.Duration);

    protected override Flow ShowInitiation()
    {
        _product.Item = Model.Craft.Product.Reference;
        return base.ShowInitiation();
    }

    private static SceneObject Build()
    {
        const float Tray = 72 * Sizes.Unit;
        var inlay = Ui.New("CraftingProcessInlay");
        var view = inlay.Add<CraftingProcessInlay>();
        // No pay button is drawn here; the tray below takes that part.
        view.Parts = ProcessInlayParts.Draw(inlay, view.OnFreeClick, onPay: null);
        // Anchor x 0 with pivot x 1 lays the tray's right edge on the inlay's left edge, so it
        // hangs beside the timer.
        var tray = inlay.Child("Product").Anchor(0, 0).Pivot(1, 0);
        view._product = tray.ItemTray(Tray).Untouchable().Get<ItemView>();
        tray.Button(view.OnSpeedUpClick).Clicks();
        return inlay;
    }
}
