namespace Core.UI.Tooltips;

/// <summary>On which side of its target a tooltip stands. The numbers are used in content.</summary>
public enum TooltipPosition
{
    /// <summary>Towards the middle of the screen.</summary>
    Auto = 0,

    /// <summary>Left or right, whichever has more room.</summary>
    AutoHorizontal = 1,

    /// <summary>Above or below, whichever has more room.</summary>
    AutoVertical = 2,

    Above = 3,
    Below = 4,
    Left = 5,
    Right = 6,
}
