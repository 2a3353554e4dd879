using Core.Items;
using Game.Tags;

namespace Game.Quests;

/// <summary>What a task is about, for those who don't know its kind.</summary>
public interface IQuestObjective;

/// <summary>A task that is to be done several times.</summary>
public interface IQuestObjectiveCount : IQuestObjective
{
    int CurrentCount { get; }

    int TargetCount { get; }
}

/// <summary>A task about objects of the map.</summary>
public interface IQuestObjectiveEntity : IQuestObjective
{
    ITagSelector? QuestObjectiveTagSelector { get; }
}

/// <summary>Other objects that lead there, as long as there are none of those that the task is about.</summary>
public interface IQuestObjectiveSearchEntity : IQuestObjective
{
    ITagSelector? QuestObjectiveSearchTagSelector { get; }
}

/// <summary>A task about one kind of item.</summary>
public interface IQuestObjectiveItem : IQuestObjective
{
    ItemReference ItemReference { get; }
}

/// <summary>A task about making something.</summary>
public interface IQuestObjectiveRecipe : IQuestObjective
{
    /// <summary>What it takes each time.</summary>
    IReadOnlyList<ConsumablePack> Cost { get; }

    /// <summary>What the player has given for it already. What is made of that may still have to be taken.</summary>
    IEnumerable<ConsumablePack> Given { get; }
}

public interface IQuestObjectiveLocation : IQuestObjective
{
    string LocationId { get; }
}

/// <summary>A task that can show the player where to go.</summary>
public interface IQuestObjectiveSearch : IQuestObjective
{
    void Search();
}
