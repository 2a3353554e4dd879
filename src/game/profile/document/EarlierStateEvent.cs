namespace Core.PlayerProfile;

/// <summary>The saved game is damaged, and the game goes on from an earlier state of it.</summary>
public sealed class EarlierStateEvent(string type, DateTime savedAt) : Event(type)
{
    public const string CHOSEN = "EarlierStateEvent.CHOSEN";

    /// <summary>By the clock on the wall.</summary>
    public DateTime SavedAt { get; } = savedAt;
}
