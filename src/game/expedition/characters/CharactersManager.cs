using System.Numerics;

namespace Game.Expedition.Characters;

/// <summary>Knows the people of the location's map. So far nobody lives there.</summary>
public sealed class CharactersManager
{
    /// <summary>Sends the one who can be there soonest.</summary>
    public Flow NavigateCharacterToPositionAsync(Vector3 worldPosition) => Flow.Completed;
}
