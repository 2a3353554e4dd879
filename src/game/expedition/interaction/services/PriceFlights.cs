/*
 * Shows payments made in a location as items that fly from the screen to the object being paid
 * for. It registers with the fly items system on injection and unregisters when disposed. Process
 * answers true for a pack it shows, and adds the flights to the transaction's context, where their
 * animation source can be asked for.
 */
using Core.Items;
using Game.FlyItems;
using Game.Lerp;
using Game.UI.UIFlyManager;

namespace Game.Expedition.Features.Interaction;

/// <summary>Lets what the player pays on the map fly from its place on the screen to the thing that wants it.</summary>
public sealed class PriceFlights(
    FlyItemsSystem flyItemsSystem,
    FlySystem flySystem,
    SwarmsConfig swarmsConfig,
    LandingPlaces landingPlaces,
    IWorldViewContainer worldViewContainer)
    : IFlyItemSystem, IDisposable
{
    // Pieces of the board have flown already.
    public int Priority => 2;

    public bool Process(IPack pack, Transaction transaction, ref int order)
    {
        // Rewards have positive amounts and fall out here. A missing config, landing place or map
        // container also gives false, before anything flies.
        if (pack is not ConsumablePack { Amount: < 0 and var amount, Reference: var item }
            || transaction.Context is not LocationTransactionContext location
            || !swarmsConfig.FlyItems.TryGetItem(item, out var config)
            || !landingPlaces.TryFind(item, out var place)
            || worldViewContainer.Container is not { } map)
        {
            return false;
        }

        var request = new AnimationData
        {
            Container = map,
            Projectile = config.WorldProjectile,
            SwarmConfig = swarmsConfig.Fallback,
            Source = new LerpAnimatorPointTarget(place.GetPosition()),
            Target = new LerpAnimatorPointTarget(location.WorldPosition),
            ItemReference = item,
            OverrideIcon = config.OverrideIcon,
        };
        // For a pack of -5, GetLimit gets 5 and decides how many pieces fly.
        for (var i = 0; i < config.GetLimit(-amount); i++)
        {
            location.AddAnimationSource(item, flySystem.Play(request.Clone(i)));
        }

        return true;
    }

    public void Dispose() => flyItemsSystem.Unregister(this);

    [Inject]
    private void InitializeSystem() => flyItemsSystem.Register(this);
}
