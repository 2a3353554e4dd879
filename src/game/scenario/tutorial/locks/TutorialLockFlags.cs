namespace Game.Tutorial;

/// <summary>What a tutorial can take out of the player's hands.</summary>
[Flags]
public enum TutorialLockFlags : uint
{
    None = 0,
    UI = 1,
    Input = 2,
    Camera = 4,
    Expedition = 8,
    Merge = 16,
    Tooltip = 32,
    BackButton = 64,
    MergeHints = 128,
}
