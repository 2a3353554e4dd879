namespace Game.Tutorial;

/// <summary>What a tutorial can switch off.</summary>
[Flags]
public enum TutorialLockFlags : uint
{
    None = 0,

    /// <summary>The controls of HUD and windows that ask before they react.</summary>
    UI = 1,

    /// <summary>All that hands do on the map.</summary>
    Input = 2,

    /// <summary>Scrolling and zooming the map by hand.</summary>
    Camera = 4,

    /// <summary>Taps on the map.</summary>
    Expedition = 8,

    /// <summary>The merge board, but for what a tutorial excludes.</summary>
    Merge = 16,

    /// <summary>Taps on bubbles over the map.</summary>
    Tooltip = 32,
    BackButton = 64,

    /// <summary>Suggestions of the merge board.</summary>
    MergeHints = 128,
}
