using System.Diagnostics.CodeAnalysis;
using Core.Items;
using Core.UI.Components;

namespace Game.UI.UIFlyManager;

/// <summary>Knows a place on the screen for some of the items that have no counter.</summary>
public interface ILandingPlaceResolver
{
    /// <summary>The name of its anchor; none if the item has no place here either.</summary>
    string? Resolve(ItemReference item);
}

/// <summary>Finds where an item lands that the player gets, and where it leaves from when they give it away.</summary>
public sealed class LandingPlaces
{
    [Inject]
    private IReadOnlyList<ILandingPlaceResolver> Resolvers { get; set; } = [];

    /// <summary>Fails while nothing on the screen stands for the item.</summary>
    public bool TryFind(ItemReference item, [NotNullWhen(true)] out IAnchorTransform? place)
    {
        if (AnchorManager.TryGetAnchor(item.Guid, out place))
        {
            return true;
        }

        foreach (var resolver in Resolvers)
        {
            if (AnchorManager.TryGetAnchor(resolver.Resolve(item), out place))
            {
                return true;
            }
        }

        return false;
    }
}
