using Core.Items;
using Game.Expedition.Entities;
using Game.Location;

namespace Game.Meta.Buildings
{
    /// <summary>Something was handed to a building, or fetched from it.</summary>
    public sealed class BuildingEvent(string type, Building building, ItemReference? reference = null, AxialPosition position = default)
        : Event(type)
    {
        /// <summary>It counts now.</summary>
        public const string APPLY_ITEM = "BuildingEvent.APPLY_ITEM";
        public const string COLLECT_ITEM = "BuildingEvent.COLLECT_ITEM";

        /// <summary>The same, from a place that is known.</summary>
        public const string USE_ITEM = "BuildingEvent.USE_ITEM";
        public const string USE_BUILDING = "BuildingEvent.USE_BUILDING";
        public const string UNBLOCKED = "BuildingEvent.UNBLOCKED";

        public Building Building { get; } = building;

        public ItemReference? Reference { get; } = reference;

        public AxialPosition Position { get; } = position;
    }

    /// <summary>A building rests, or has rested enough.</summary>
    public sealed class BuildingProcessEvent(string type, Building building, IEntity entity, bool isStart) : Event(type)
    {
        public const string ADD = "BuildingProcessEvent.ADD";
        public const string REMOVE = "BuildingProcessEvent.REMOVE";

        public Building Building { get; } = building;

        public IEntity Entity { get; } = entity;

        /// <summary>Whether it had ended while nobody was there.</summary>
        public bool IsStart { get; } = isStart;
    }
}

namespace Game.Meta.Buildings.Bonuses
{
    /// <summary>What a building gives was fetched, or found out anew.</summary>
    public sealed class BuildingItemsBonusEvent(string type, IEntity entity, IPack? firstPack, string buildingType) : Event(type)
    {
        public const string GRANTED = "BuildingItemsBonusEvent.GRANTED";
        public const string CHANGED = "BuildingItemsBonusEvent.CHANGED";

        public IEntity Entity { get; } = entity;

        public IPack? FirstPack { get; } = firstPack;

        public string BuildingType { get; } = buildingType;
    }
}
