namespace Engine.Ui;

/// <summary>Where a layout puts its items when there is room left: row times 3 plus column.</summary>
public enum Align
{
    /// <summary>Upper left.</summary>
    UpperLeft,

    /// <summary>Upper centre.</summary>
    UpperCenter,

    /// <summary>Upper right.</summary>
    UpperRight,

    /// <summary>Middle left.</summary>
    MiddleLeft,

    /// <summary>In the middle.</summary>
    Center,

    /// <summary>Middle right.</summary>
    MiddleRight,

    /// <summary>Lower left.</summary>
    LowerLeft,

    /// <summary>Lower centre.</summary>
    LowerCenter,

    /// <summary>Lower right.</summary>
    LowerRight,
}

internal static class AlignExtensions
{
    /// <summary>The share of the room left that lies before the items: left of them, or above them.</summary>
    public static float ShareBefore(this Align align, Axis axis) =>
        (axis == Axis.Horizontal ? (int)align % 3 : (int)align / 3) * 0.5f;
}
