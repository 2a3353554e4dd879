namespace Game.Expedition.Entities.Jobs;

/// <summary>One thing that somebody on the map does. It is done once at most, and can be broken off at any time.</summary>
public interface IJob
{
    /// <summary>Whether it may be dropped for something else.</summary>
    bool IsCancelable { get; set; }

    /// <summary>Ends with the job: true when it was done. Ends as cancelled when the job was.</summary>
    Flow<bool> GetTask();

    Flow<bool> ExecuteAsync();

    void Cancel();
}
