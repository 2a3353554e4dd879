namespace Game.Profile.Events;

/// <summary>The player has reached a new level.</summary>
public sealed class LevelOfProfileEvent(int experienceAmount, int level) : Event(LEVEL_UP)
{
    public const string LEVEL_UP = "LevelOfProfileEvent.LEVEL_UP";

    /// <summary>What the player had when it happened.</summary>
    public int ExperienceAmount { get; } = experienceAmount;

    public int Level { get; } = level;
}
