using Core.Items;
using Game.Items;
using RewardManager;

namespace Game.Quests;

/// <summary>
/// Watches over a task of one kind. Override <see cref="IsDone"/>, and call <see cref="Check"/> from the event handlers
/// whenever it may have changed. They hear from the day the quest is there until the task is done.
/// </summary>
public abstract class QuestTaskModel<TConfig, TRecord>(QuestReference reference, TConfig config, TRecord record)
    : IQuestTaskModel, IQuestPayload, IEventListener
    where TConfig : QuestTaskConfig
    where TRecord : QuestTaskRecord
{
    private RewardItem? _reward;
    private bool _disposed;

    public event Action? Progressed;

    public FlowSource ActivationSource { get; } = new();

    public FlowSource CompletionSource { get; } = new();

    public Flow Activation => ActivationSource.Flow;

    public Flow Completion => CompletionSource.Flow;

    public QuestReference Reference { get; } = reference;

    public TConfig Config { get; } = config;

    public TRecord Record { get; } = record;

    QuestTaskConfig IQuestTaskModel.Config => Config;

    QuestTaskRecord IQuestTaskModel.Record => Record;

    /// <summary>Names the transaction of the reward, once there is one.</summary>
    public string? Payload => _reward?.Payload;

    public bool IsListenerActive => !IsListenerKilled;

    public bool IsListenerKilled => _disposed || Record.Complete;

    protected abstract bool IsDone { get; }

    [Inject]
    protected ItemManager ItemManager { get; private set; } = null!;

    [Inject]
    private global::Core.RewardManager.RewardManager RewardManager { get; set; } = null!;

    public void Activate()
    {
        ActivationSource.TrySetResult();
        Check();
    }

    public void Complete()
    {
        if (!Record.Complete && Config.Rewards.Count > 0)
        {
            var context = new AnchorContext()
                .AddItems(Config.Rewards.Select(pack => pack.Reference).Distinct(), QuestAnchors.Marker(Reference));
            context.AddAddition(new QuestContextAddition());
            _reward = new RewardItem(new Transaction(Config.Rewards, QuestConstants.REWARD_SOURCE, context)) { IsHeld = true };
            RewardManager.Add(_reward);
        }

        Record.Complete = true;
        CompletionSource.TrySetResult();
    }

    /// <summary>The quest is over, or the player leaves: nothing keeps its reward any more.</summary>
    public void Dispose()
    {
        _disposed = true;
        if (_reward is not null)
        {
            _reward.IsHeld = false;
        }
    }

    protected void Check()
    {
        Progressed?.Invoke();
        if (Record.Complete || IsDone)
        {
            Complete();
        }
    }
}

/// <summary>Marks what a quest gives, so that it flies in a way of its own.</summary>
public sealed class QuestContextAddition : ITransactionContextAddition;
