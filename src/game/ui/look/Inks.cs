using Engine.Drawing;

namespace Game.Look;

/// <summary>The colours of letters.</summary>
public static class Inks
{
    /// <summary>On paper.</summary>
    public static Color Ink { get; } = Color.Parse("4A2F27");

    /// <summary>On paper, for what is said beside the main thing.</summary>
    public static Color SoftInk { get; } = Color.Parse("8A6047");

    /// <summary>For an amount that the player doesn't have: on paper the letters, on colour their rim.</summary>
    public static Color Lacking { get; } = Color.Parse("B83227");

    /// <summary>On colour, with a rim.</summary>
    public static Color White { get; } = Color.Parse("FFFDF4");

    public static Color TitleRim { get; } = Color.Parse("7A2338");

    public static Color CounterRim { get; } = Color.Parse("0E3146");

    /// <summary>Around a level on its star.</summary>
    public static Color LevelRim { get; } = Color.Parse("301A50");

    public static Color ProgressRim { get; } = Color.Parse("3A2420");
}
