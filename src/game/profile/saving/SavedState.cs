namespace Core.PlayerProfile;

/// <summary>One of the files in which the game is saved, and what could be read of it.</summary>
public sealed record SavedState(string File)
{
    /// <summary>None if there is no such file, or if it can't be read.</summary>
    public Profile? Profile { get; init; }

    /// <summary>Whether it was read, and nothing has damaged it. It may still have what this version doesn't know.</summary>
    public bool IsWhole { get; init; }

    /// <summary>Why the file is to be kept, if so: what was read of it is not all.</summary>
    public string? Damage { get; init; }

    /// <summary>Set where a newer version can't take the player's progress over.</summary>
    public ForceWipeProgressException? Wipe { get; init; }
}
