using System.Numerics;
using Game.Location;

namespace Game.Expedition.UI;

/// <summary>A bubble over an object of the map.</summary>
public interface IMapTooltip
{
    /// <summary>What it follows.</summary>
    IPivot? Pivot { get; }

    Vector3 WorldPosition { get; set; }

    /// <summary>Its place on the canvas.</summary>
    Vector3 LocalPosition { get; set; }

    /// <summary>Its size, where 1 is the usual one.</summary>
    float Zoom { get; set; }

    /// <summary>Lets the map shine through.</summary>
    void Fade();

    void Reveal();
}
