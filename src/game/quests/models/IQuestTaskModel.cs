namespace Game.Quests;

/// <summary>The task of a quest that the player has.</summary>
public interface IQuestTaskModel
{
    /// <summary>Raised whenever the player may have come further.</summary>
    event Action? Progressed;

    /// <summary>Ended when the quest's turn in the queue has come.</summary>
    FlowSource ActivationSource { get; }

    /// <summary>Ended when the task is done.</summary>
    FlowSource CompletionSource { get; }

    Flow Activation { get; }

    Flow Completion { get; }

    /// <summary>The quest that it belongs to.</summary>
    QuestReference Reference { get; }

    QuestTaskConfig Config { get; }

    QuestTaskRecord Record { get; }

    void Activate();

    /// <summary>Sees to the reward, once.</summary>
    void Complete();

    void Dispose();
}

/// <summary>Something about a task or step that reports carry along.</summary>
public interface IQuestPayload
{
    string? Payload { get; }
}
