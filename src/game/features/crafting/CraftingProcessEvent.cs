using Game.Expedition.Entities;

namespace Game.Crafting.Events;

/// <summary>A workshop begins to work, or has finished.</summary>
public sealed class CraftingProcessEvent(string type, IEntity entity, bool isStart) : Event(type)
{
    public const string ADD = "CraftingProcessEvent.ADD";
    public const string REMOVE = "CraftingProcessEvent.REMOVE";

    /// <summary>The workshop.</summary>
    public IEntity Entity { get; } = entity;

    /// <summary>Whether it had finished while nobody was there.</summary>
    public bool IsStart { get; } = isStart;
}
