namespace Game.Quests;

public interface IQuestStepModel
{
    /// <summary>Whether it waits until the player is on the map.</summary>
    bool NeedsMap { get; }

    /// <summary>Ends when the step is done. The token is cancelled when the player leaves.</summary>
    Flow Execute(CancellationToken cancellation);
}

/// <summary>Does what a step of one kind says.</summary>
public abstract class QuestStepModel<TConfig, TRecord>(TConfig config, TRecord record) : IQuestStepModel
    where TConfig : QuestStepConfig
    where TRecord : QuestStepRecord
{
    public TConfig Config { get; } = config;

    public TRecord Record { get; } = record;

    public virtual bool NeedsMap => false;

    public virtual Flow Execute(CancellationToken cancellation) => Flow.Completed;
}
