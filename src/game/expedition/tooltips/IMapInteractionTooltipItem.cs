using System.Numerics;

namespace Game.Expedition.UI;

/// <summary>Something that an object wants, as the player sees it.</summary>
public interface IMapInteractionTooltipItem
{
    /// <summary>Where a hand points at it, in the world.</summary>
    Vector3 Center { get; }
}
