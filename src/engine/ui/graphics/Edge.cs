namespace Engine.Ui;

/// <summary>An edge of a rectangle.</summary>
public enum Edge
{
    /// <summary>The left one.</summary>
    Left,

    /// <summary>The upper one.</summary>
    Top,

    /// <summary>The right one.</summary>
    Right,

    /// <summary>The lower one.</summary>
    Bottom,
}
