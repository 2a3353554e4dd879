namespace Game.Look;

/// <summary>
/// The measures that recur, in canvas units. The design was drawn 900 units high; the canvas has 1536.
/// </summary>
public static class Sizes
{
    /// <summary>One unit of the design.</summary>
    public const float Unit = 1536f / 900;

    public const float Title = 36 * Unit;
    public const float Heading = 25 * Unit;
    public const float CardTitle = 21 * Unit;
    public const float Counter = 24 * Unit;
    public const float Body = 19 * Unit;
    public const float Count = 18 * Unit;

    /// <summary>From the screen's edge to the first thing.</summary>
    public const float ScreenMargin = 24 * Unit;

    /// <summary>From a card's edge to its content.</summary>
    public const float Padding = 18 * Unit;

    /// <summary>Between cards, and between rows.</summary>
    public const float Gap = 16 * Unit;

    /// <summary>Between things that belong together.</summary>
    public const float SmallGap = 8 * Unit;

    /// <summary>The least width and height of what is to be touched.</summary>
    public const float Touch = 56 * Unit;

    public const float ButtonWidth = 280 * Unit;
    public const float ButtonHeight = 78 * Unit;
    public const float RoundButton = 68 * Unit;
    public const float PillHeight = 48 * Unit;
    public const float ProgressHeight = 32 * Unit;
}
