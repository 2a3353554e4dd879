using Core.Items;
using Core.UI.Components;
using Game.Expedition.Entities;
using Game.FlyItems;
using Game.Lerp;
using Game.Location;
using Game.UI.UIFlyManager;

namespace Game.Expedition.Features.Interaction;

/// <summary>Lets what the player pays fly from where it is counted to the thing that wants it.</summary>
public sealed class PriceFlights(FlySystem flySystem, SwarmsConfig swarmsConfig, IWorldViewContainer worldViewContainer)
{
    [EventHandler(ExpeditionEvent.ACTION)]
    private void OnAction(IEntity entity, Transaction? transaction)
    {
        foreach (var pack in transaction?.Packs.OfType<ConsumablePack>() ?? [])
        {
            if (swarmsConfig.FlyItems.TryGetItem(pack.Reference, out var config)
                && AnchorManager.TryGetAnchor<IAnchorTransform>(pack.Reference.Guid, out var counter)
                && worldViewContainer.Container is { } map)
            {
                Fly(pack, config, counter, map, entity.GetPivot(PivotType.Middle), transaction!.Context);
            }
        }
    }

    private void Fly(
        ConsumablePack pack, IFlyItemConfigBase config, IAnchorTransform counter, Transform map, IPivot thing, TransactionContext context)
    {
        var request = new AnimationData
        {
            Container = map,
            Projectile = config.WorldProjectile,
            SwarmConfig = swarmsConfig.Fallback,
            Source = new LerpAnimatorPointTarget(counter.GetPosition()),
            Target = new LerpAnimatorPointTarget(thing.WorldPosition),
            ItemReference = pack.Reference,
            OverrideIcon = config.OverrideIcon,
        };
        for (var i = 0; i < config.GetLimit(-pack.Amount); i++)
        {
            context.AddAnimationSource(pack.Reference, flySystem.Play(request.Clone(i)));
        }
    }
}
