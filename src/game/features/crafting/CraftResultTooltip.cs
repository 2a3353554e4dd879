/*
 * Holds the model of the bubble with a finished product and the template that builds its view,
 * joined by the same Address. CraftingManager opens it and passes the callback that takes the
 * product.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;

namespace Game.Crafting.Tooltips;

/// <summary>What a workshop has made waits to be taken.</summary>
public sealed class CraftResultTooltipModel(ConsumablePack pack, IEntity entity, Func<Flow>? tapCallback)
    : BaseMapItemTooltipModel(pack, Address, tapCallback), IInteractionRewardModel
{
    public const string Address = "Assets/GameAssets/Expeditions/Shared/UI/CraftResultTooltip";

    public IEntity Entity { get; } = entity;

    public override bool HandleDoubleTap => false;
}

[Template(CraftResultTooltipModel.Address)]
internal static class CraftResultBubble
{
    private static SceneObject Build()
    {
        // Borrows the whole look of the production bubble and adds only an Anchor with its own id.
        var bubble = MapProductionReadyTooltipView.Build("CraftResultTooltip");
        bubble.Add(new Anchor()).SetId("CraftResultTooltip");
        return bubble;
    }
}
