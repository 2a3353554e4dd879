namespace Game.Location;

/// <summary>What the player is still to have of a finished location's end, which they may leave behind before they have seen it.</summary>
public enum EndOfLocation
{
    /// <summary>Nothing: it isn't finished, or they have seen everything.</summary>
    Seen = 0,

    /// <summary>They are still to be given what it brings.</summary>
    Owed = 1,

    /// <summary>They have that, and are still to see it.</summary>
    Given = 2,
}
