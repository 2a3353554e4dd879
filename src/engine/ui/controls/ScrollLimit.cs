namespace Engine.Ui;

/// <summary>What happens at the ends of a scroll view.</summary>
public enum ScrollLimit
{
    /// <summary>The content can be pulled a little beyond the end and springs back.</summary>
    Elastic,

    /// <summary>The content stops at the end.</summary>
    Clamped,

    /// <summary>There is no end.</summary>
    None,
}
