namespace Engine.Ui;

/// <summary>The two directions of a layout. Its numbers are the indices of a vector's parts.</summary>
public enum Axis
{
    /// <summary>Left to right.</summary>
    Horizontal = 0,

    /// <summary>Top to bottom.</summary>
    Vertical = 1,
}
