namespace Game.Expedition.Maps;

/// <summary>What is true of a cell, by its ground and by what stands on it.</summary>
[Flags]
public enum TileFlags
{
    None = 0,
    Ground = 2,

    /// <summary>Somebody is on the way here.</summary>
    MovementReserved = 8,

    /// <summary>Nobody can walk here.</summary>
    MovementRestricted = 16,
    Advertisement = 32,
    Cloud = 64,
    BuildRectricted = 128,
    ReservedEntityPosition = MovementRestricted | Advertisement,
    ReservedAdvertisementEntityPosition = MovementRestricted,
    ReservedCharacterPosition = MovementReserved | MovementRestricted,
    ReservedNavigation = ReservedCharacterPosition,
}
