namespace Core.Items;

/// <summary>Whether something that is had once or never was acquired, and whether the player has obtained it.</summary>
[Flags]
public enum PermanentStatus
{
    Unacquired = 1,
    Acquired = 2,
    Unobtained = 4,
    Obtained = 8,
}

public static class PermanentStatusExtensions
{
    /// <summary>What either of them has, both have.</summary>
    public static PermanentStatus Merge(this PermanentStatus status, PermanentStatus other)
    {
        var both = status | other;
        return (both.HasFlag(PermanentStatus.Acquired) ? PermanentStatus.Acquired : PermanentStatus.Unacquired)
            | (both.HasFlag(PermanentStatus.Obtained) ? PermanentStatus.Obtained : PermanentStatus.Unobtained);
    }
}
