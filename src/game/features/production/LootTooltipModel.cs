/*
 * Describes the tooltip for a pack that an entity of the map will give, and builds its bubble. The
 * model hands Address to its base and the template is registered under the same constant, which
 * ties the two together.
 */
using Core.Items;
using Engine.Assets;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;

namespace Game.Expedition.Tooltips;

/// <summary>What the player will get.</summary>
public sealed class LootTooltipModel(ConsumablePack pack, Func<Flow>? tapCallback, IEntity entity)
    : BaseMapItemTooltipModel(pack, Address, tapCallback), IInteractionRewardModel
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Loot";

    public IEntity Entity { get; } = entity;

    public override bool HandleDoubleTap => false;
}

[Template(LootTooltipModel.Address)]
internal static class LootBubble
{
    private static SceneObject Build() => ItemMapTooltip.BuildGift("LootTooltip", hasCount: true);
}
