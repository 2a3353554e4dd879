namespace Game.DailyTasks;

/// <summary>What a daily task counts. Saved games know it by its name.</summary>
public enum DailyTaskType
{
    /// <summary>The other tasks of the day that were collected.</summary>
    CompleteAllTasks = 0,
    SpendEnergy = 1,
    SpendMetaEnergy = 2,
    SpendCoins = 3,
    MergeAnyItems = 4,

    /// <summary>Merges that finish a chain.</summary>
    MergeMaxLevelItem = 5,
    DestroyEntity = 6,
    CreateLootbox = 7,
    ProduceEnergy = 8,

    /// <summary>What is exchanged or produced on the map.</summary>
    CollectMetaItems = 9,
}
