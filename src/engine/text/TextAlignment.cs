namespace Engine.Text;

/// <summary>Where lines stand from left to right.</summary>
public enum TextAlign
{
    /// <summary>In the middle.</summary>
    Center,

    /// <summary>Where reading begins: left in English, right in Arabic.</summary>
    Start,

    /// <summary>Where reading ends.</summary>
    End,

    /// <summary>At the left in every language.</summary>
    Left,

    /// <summary>At the right in every language.</summary>
    Right,
}

/// <summary>Where a text stands from top to bottom.</summary>
public enum VerticalAlign
{
    /// <summary>In the middle, measured from the top of capitals to the last line's foot.</summary>
    Middle,

    /// <summary>At the top.</summary>
    Top,

    /// <summary>At the bottom.</summary>
    Bottom,
}
