/*
 * Turns a spent board item into one flight per unit, from the merge button to the place on the map
 * where it was spent. InitializeSystem registers the object with FlyItemsSystem once it is
 * injected. Process then receives packs with their transaction and returns false for those that it
 * doesn't handle. Dispose takes the registration back.
 */
using Core.Items;
using Core.UI;
using Core.UI.Components;
using Game.FlyItems;
using Game.Lerp;
using Game.Meta.UI;

namespace Game.Merge;

/// <summary>Lets items of the board that are spent on the map fly there from the button that leads to the board.</summary>
public sealed class MergeUIFlyManager : IFlyItemSystem, IDisposable
{
    public int Priority => 0;

    [Inject]
    private FlyItemsSystem FlyItemsSystem { get; set; } = null!;

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private SwarmsConfig SwarmsConfig { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    public bool Process(IPack pack, Transaction transaction, ref int order)
    {
        // Only a negative amount passes, so gains are left alone. Each failed check returns before
        // order is touched.
        if (pack is not ConsumablePack { Amount: < 0 and var amount, Reference: var item }
            || transaction.Context is not LocationTransactionContext location
            || !Context.Config.MergeBoard.HasMergeItem(item)
            || !SwarmsConfig.FlyItems.TryGetItem(item, out var config)
            || UIManager.CanvasRect is not { } canvas
            || !AnchorManager.TryGetAnchor<IAnchorTransform>(MergeButton.CENTER_ANCHOR, out var button))
        {
            return false;
        }

        // The amount is negative: with order 4 and amount -3, order becomes 7 for the caller too,
        // and three flights start, with Index 0 to 2 and all with order 7.
        order -= amount;
        for (var i = 0; i < -amount; i++)
        {
            var flight = new AnimationData
            {
                Container = canvas,
                Projectile = config.UIProjectile,
                Index = i,
                SwarmConfig = SwarmsConfig.Fallback,
                Source = new LerpAnimatorTransformTarget(button.GetTransform()),
                Target = new LerpAnimatorPointTarget(location.WorldPosition),
                ItemReference = item,
                OverrideIcon = config.OverrideIcon,
            };
            location.AddAnimationSource(item, FlySystem.Play(flight, location.AnimationSource, order));
        }

        return true;
    }

    public void Dispose() => FlyItemsSystem.Unregister(this);

    [Inject]
    private void InitializeSystem() => FlyItemsSystem.Register(this);
}
