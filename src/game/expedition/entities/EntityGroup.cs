namespace Game.Expedition.Entities;

/// <summary>The objects of a map lie in one container for each group.</summary>
public enum EntityGroup
{
    Common = 0,
    Animals = 1,
    Clouds = 2,
    Utilities = 3,
    Characters = 4,
}
