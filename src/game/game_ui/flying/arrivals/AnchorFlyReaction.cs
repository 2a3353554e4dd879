/*
 * Reacts to a given pack only if LandingPlaces finds, for its item, the very anchor that is set in
 * Place.
 */
using Core.Items;
using Core.UI.Components;
using Game.UI.UIFlyManager;

namespace Game.FlyItems;

/// <summary>Reacts to whatever lands on an anchor.</summary>
public sealed class AnchorFlyReaction : FlyReactionBase
{
    public required Anchor Place { get; init; }

    [Inject]
    private LandingPlaces LandingPlaces { get; set; } = null!;

    protected override bool CanReact(IPack pack) =>
        IsGiven(pack) && LandingPlaces.TryFind(pack.Reference, out var place) && place == Place;
}
