namespace Core.UI;

/// <summary>A slide of a panel, into its place or out of it. The numbers are used in content.</summary>
public enum UIAnimation
{
    None = 0,
    TopToCenter = 1,
    BottomToCenter = 2,
    LeftToCenter = 3,
    RightToCenter = 4,
    CenterToTop = 5,
    CenterToBottom = 6,
    CenterToLeft = 7,
    CenterToRight = 8,
    CenterToCenter = 9,
}
