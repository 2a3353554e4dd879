using Game.Expedition.Entities;

namespace Game.Expedition;

public sealed class TapEvent(string type, IEntity entity) : Event(type)
{
    /// <summary>The player has tapped an object of the map.</summary>
    public const string ENTITY = "TapEvent.ENTITY";

    /// <summary>A search leads the player to an object of the map.</summary>
    public const string SEARCH = "TapEvent.SEARCH";

    /// <summary>The player has tapped the ground.</summary>
    public const string WORLD = "TapEvent.WORLD";

    public IEntity Entity { get; } = entity;
}
