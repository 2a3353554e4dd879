using Core.Items;
using Game.Expedition.Entities;

namespace Game.Quests;

/// <summary>What an open task still needs, at the moment of the question.</summary>
public interface IQuestRequirements;

public interface IQuestItemsRequirements : IQuestRequirements
{
    IReadOnlyList<ConsumablePack> Items { get; }
}

public interface IQuestRequirementsResolver
{
    /// <summary>None when it doesn't know such tasks.</summary>
    IQuestRequirements? Resolve(IQuestTaskModel task);
}

public sealed record QuestItemsRequirements(IReadOnlyList<ConsumablePack> Items) : IQuestItemsRequirements;

/// <summary>The objects to work on, and what is still to be brought to them.</summary>
public sealed record QuestEntityRequirements(IReadOnlyList<IEntity> Entities, IReadOnlyList<ConsumablePack> Items)
    : IQuestItemsRequirements;
