using Game.Expedition.Entities.Jobs;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>Somebody who does one job after the other.</summary>
public interface IJobRunner
{
    IEntity Entity { get; }

    /// <summary>Whether they do something that they won't drop for something else.</summary>
    bool IsBusy { get; }

    /// <summary>Whether the player sees them now.</summary>
    bool IsVisible { get; }

    /// <summary>Ends with the job: true when it was done, false when they refuse it. Ends as cancelled when the job was.</summary>
    Flow<bool> RunJobAsync(IJob job);
}

/// <summary>One who can go to other places for that.</summary>
public interface INavigateJobRunner : IJobRunner
{
    /// <summary>Seconds for each unit of the world, walking.</summary>
    float CellMoveDuration { get; }

    /// <summary>Seconds for each unit of the world, running.</summary>
    float CellRunDuration { get; }

    /// <summary>How many cells they run before the player would get bored.</summary>
    uint MaxPathLength { get; }
}
