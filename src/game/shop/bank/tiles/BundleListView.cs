/*
 * Spawns one BundleView per bundle and picks its template by the bundle's type, where Large and
 * Small can be replaced by the owner of the list.
 */
using Core.UI.Components;

namespace Bank.View;

/// <summary>Shows bundles, each on a tile of its kind.</summary>
public sealed class BundleListView : ListView
{
    public string Large { get; init; } = LargeTile.Address;

    public string Small { get; init; } = SmallTile.Address;

    public override bool UseElement => false;

    public Flow Spawn(IReadOnlyList<Bundle> bundles) => Spawn<Bundle, BundleView>(bundles, GetAsset);

    /// <summary>
    /// A Custom bundle must bring its BundleAsset. A type that isn't listed here throws, so a new
    /// one needs its own line.
    /// </summary>
    private string GetAsset(Bundle bundle) => bundle.Type switch
    {
        BundleType.Bundle => Large,
        BundleType.Pack => Small,
        BundleType.Moar => MoreTile.Address,
        BundleType.Custom => bundle.BundleAsset!.Guid,
        _ => throw new ArgumentOutOfRangeException(nameof(bundle)),
    };
}
