/*
 * Turns the pack of a transaction into a swarm of projectiles that fly from a visible start to the
 * item's landing place. Process reads the amount, GetAnimationData settles container, projectile,
 * swarm and target, and GetStart picks the start from the transaction's source or context. A
 * missing piece comes back as null and makes Process return false before anything flies. The
 * object registers itself with FlyItemsSystem once injected and stays there until Dispose.
 */
using Core.Items;
using Core.UI;
using Core.UI.Components;
using Engine.Drawing;
using Game.FlyItems;
using Game.Items;
using Game.Lerp;

namespace Game.UI.UIFlyManager;

/// <summary>Lets what the player gets fly to its place on the screen.</summary>
public sealed class UIFlyManager : IFlyItemSystem, IDisposable
{
    // Room between the projectiles for the parts of each.
    private const int OrderStep = 100;

    public int Priority => 1;

    [Inject]
    private FlyItemsSystem FlyItemsSystem { get; set; } = null!;

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    [Inject]
    private SwarmsConfig SwarmsConfig { get; set; } = null!;

    [Inject]
    private LandingPlaces LandingPlaces { get; set; } = null!;

    [Inject]
    private IWorldViewContainer WorldViewContainer { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IFlySwarmResolver> SwarmResolvers { get; set; } = [];

    public bool Process(IPack? pack, Transaction transaction, ref int order)
    {
        // Null and other kinds of pack count as 0 and leave at the check below, so pack can't be
        // null after it.
        var amount = pack switch
        {
            TransientPack transient => transient.Amount,
            ConsumablePack consumable => consumable.Amount,
            _ => 0,
        };
        if (amount < 1
            || !SwarmsConfig.FlyItems.TryGetItem(pack!.Reference, out var config)
            || GetAnimationData(transaction, pack.Reference, config) is not { } request)
        {
            return false;
        }

        // The limit, not the amount, sets how many projectiles fly. Should it be 0, none do, yet
        // the pack still counts as processed.
        var count = config.GetLimit(amount);
        for (var i = 0; i < count; i++)
        {
            // The counter belongs to the caller and goes on growing from pack to pack: starting at
            // 0, three projectiles get 100, 200 and 300.
            order += OrderStep;
            var flight = FlySystem.Play(request.Clone(i), transaction.Context.AnimationSource, order);
            transaction.Context.AddAnimationSource(pack.Reference, flight);
        }

        return true;
    }

    public void Dispose() => FlyItemsSystem.Unregister(this);

    [Inject]
    private void InitializeSystem() => FlyItemsSystem.Register(this);

    /// <summary>None if the item has no place on the screen, or comes from nowhere that one could see.</summary>
    private AnimationData? GetAnimationData(Transaction transaction, ItemReference item, IFlyItemConfigBase config)
    {
        if (!LandingPlaces.TryFind(item, out var place)
            || GetStart(transaction, item, config) is not { } start
            || (start.OnCanvas ? UIManager.CanvasRect : WorldViewContainer.Container) is not { } container)
        {
            return null;
        }

        // OnCanvas picks the container above and the projectile here; the two must agree on canvas
        // or map.
        return new AnimationData
        {
            Container = container,
            Projectile = start.OnCanvas ? config.UIProjectile : config.WorldProjectile,
            SwarmConfig = start.Swarm ?? SwarmsConfig.Fallback,
            Source = start.Source,
            Target = new LerpAnimatorTransformTarget(place.GetTransform()),
            ItemReference = item,
            OverrideIcon = config.OverrideIcon,
        };
    }

    private Start? GetStart(Transaction transaction, ItemReference item, IFlyItemConfigBase config)
    {
        var context = transaction.Context;
        // Decided before the context is looked at, so no resolver is asked and the fallback swarm
        // applies.
        if (transaction.Source == TransactionSource.ADMIN)
        {
            return new Start(config.UI, null, MiddleOfScreen());
        }

        var custom = ResolveCustomSwarm(context, config);
        // The first arm that fits wins, and a custom swarm goes before the configured one.
        // Locations and positions start on the map even if config.UI is set; an anchor that can't
        // be found gives no start at all.
        return context switch
        {
            AnchorContext anchors => anchors.TryGetAnchor(item, out var id) && AnchorManager.TryGetAnchor(id, out var anchor)
                ? new Start(config.UI, custom ?? config.AnchorSwarm, new LerpAnimatorPointTarget(anchor.GetPosition()))
                : null,
            LocationTransactionContext location =>
                new Start(false, custom ?? config.LocationSwarm, new LerpAnimatorPointTarget(location.WorldPosition)),
            PositionTransactionContext position =>
                new Start(false, custom ?? config.PositionSwarm, new LerpAnimatorPointTarget(position.Source)),
            BasicTransactionContext => new Start(config.UI, custom, MiddleOfScreen()),
            _ => null,
        };
    }

    private SwarmConfig? ResolveCustomSwarm(TransactionContext context, IFlyItemConfigBase config)
    {
        // The first resolver with an answer wins, so the order of the injected list matters.
        foreach (var resolver in SwarmResolvers)
        {
            if (resolver.Resolve(context, config) is { } swarm)
            {
                return swarm;
            }
        }

        return null;
    }

    private static LerpAnimatorTransformTarget MiddleOfScreen() => new(Camera.Main?.Transform);

    private sealed record Start(bool OnCanvas, SwarmConfig? Swarm, ILerpAnimatorTarget Source);
}
