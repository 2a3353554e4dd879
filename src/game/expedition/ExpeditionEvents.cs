using Core.Items;
using Game.Expedition.Entities;

namespace Game.Expedition;

/// <summary>The player does something with an object of the map.</summary>
/// <param name="type">What happens.</param>
/// <param name="entity">The object.</param>
/// <param name="transaction">What it costs or gives; none when it is free.</param>
/// <param name="isDestructible">Whether nothing takes its place when it goes.</param>
public sealed class ExpeditionEvent(string type, IEntity entity, Transaction? transaction, bool isDestructible) : Event(type)
{
    /// <summary>The player pays, all or a part, or takes what is free.</summary>
    public const string ACTION = "ExpeditionEvent.ACTION";

    /// <summary>It has given something.</summary>
    public const string REWARD = "ExpeditionEvent.REWARD";

    /// <summary>The player looks at an object whose selection is counted.</summary>
    public const string SELECTED = "ExpeditionEvent.SELECTED";

    public IEntity Entity { get; } = entity;

    public Transaction? Transaction { get; } = transaction;

    public bool IsDestructible { get; } = isDestructible;
}

public sealed class ExpeditionEntityEvent(string type, IEntity entity) : Event(type)
{
    /// <summary>The player has tapped an object that may be used.</summary>
    public const string TAP = "ExpeditionEvent.TAP";

    public IEntity Entity { get; } = entity;
}
