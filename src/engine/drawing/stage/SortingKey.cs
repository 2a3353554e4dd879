namespace Engine.Drawing;

/// <summary>
/// Where something lies between back and front: first its layer, then its order within the layer; of equals, what
/// comes later in the scene's tree lies on top.
/// </summary>
public readonly record struct SortingKey(SortingLayer Layer, int Order) : IComparable<SortingKey>
{
    /// <inheritdoc/>
    public int CompareTo(SortingKey other) =>
        Layer != other.Layer ? ((int)Layer).CompareTo((int)other.Layer) : Order.CompareTo(other.Order);
}

/// <summary>The named layers, from back to front.</summary>
public enum SortingLayer
{
    /// <summary>Ground, water and what lies flat on them.</summary>
    Ground,

    /// <summary>Things and people of the map.</summary>
    Default,

    /// <summary>Above the map's things, such as clouds.</summary>
    Middleground,

    /// <summary>Canvas elements that belong to the map and lie below the HUD.</summary>
    HUDUnderground,

    /// <summary>The HUD and the windows.</summary>
    UI,

    /// <summary>Above the windows.</summary>
    UIForeground,

    /// <summary>Above everything.</summary>
    UIOverlay,
}
