using Core.Items;

namespace Game.Quests;

/// <summary>What a quest asks for.</summary>
public interface IQuestTaskModel
{
    QuestTaskConfig Config { get; }
}

/// <summary>A task that is about one kind of item.</summary>
public interface IQuestObjectiveItem
{
    ItemReference ItemReference { get; }
}

/// <summary>A task that costs items.</summary>
public interface IQuestObjectiveRecipe
{
    IReadOnlyList<ConsumablePack> Cost { get; }
}

/// <summary>A task that is to be done several times.</summary>
public interface IQuestObjectiveCount
{
    int TargetCount { get; }

    int CurrentCount { get; }
}
