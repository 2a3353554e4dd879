/*
 * Describes the tooltip with the price of a round at an entity. It uses the address of
 * MapEnergyTooltipModel instead of one of its own, and handles double taps until DoubleTapEnabled
 * is switched off.
 */
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;

namespace Game.Expedition.Tooltips;

/// <summary>What it costs to have something made.</summary>
public sealed class ProductionCostTooltipModel(ConsumablePack pack, Func<Flow>? tapCallback, IEntity entity)
    : BaseMapItemTooltipModel(pack, MapEnergyTooltipModel.Address, tapCallback), IInteractionRewardModel
{
    public IEntity Entity { get; } = entity;

    public bool DoubleTapEnabled { get; set; } = true;

    public override bool HandleDoubleTap => DoubleTapEnabled;
}
