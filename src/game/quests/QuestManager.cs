using Core.ActionQueue;
using Core.Common;
using Core.Items;
using Game.Location;
using Game.Requirements;

namespace Game.Quests;

/// <summary>
/// The quests of the location: begins those whose requirements hold, goes on with those that were begun, and leads each
/// through its life by way of the queue. What watches over quests calls <see cref="SetDirty"/> when a new one may begin.
/// </summary>
public sealed partial class QuestManager : IQueueActionProducer, ILateTick, IDisposable
{
    private readonly Dictionary<QuestReference, QuestModel> _quests = [];
    private bool _update;

    public bool IsDisposed { get; private set; }

    /// <summary>Those that have begun and aren't over.</summary>
    public IReadOnlyCollection<QuestModel> Quests => _quests.Values;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [Inject]
    private IQuestProvider QuestProvider { get; set; } = null!;

    [Inject]
    private QuestFactory Factory { get; set; } = null!;

    [Inject]
    private QuestWidgetController QuestWidgetController { get; set; } = null!;

    [Inject]
    private global::Core.RewardManager.RewardManager RewardManager { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IQuestRequirementsResolver> QuestRequirementsResolvers { get; set; } = null!;

    private QuestProfile Profile => QuestProvider.Profile;

    public QuestModel? GetQuest(QuestReference reference) => _quests.GetValueOrDefault(reference);

    /// <summary>Whether the player has been given it. Its card is there at once; what tells of it may have to wait its turn.</summary>
    public bool IsQuestAsked(QuestReference reference) => _quests.ContainsKey(reference) || IsQuestInitiated(reference);

    public bool IsQuestInitiated(QuestReference reference) => Profile.IsInitiated(reference);

    public bool IsQuestActivated(QuestReference reference) => Profile.IsActivated(reference);

    public bool IsQuestCompleted(QuestReference reference) => Profile.IsCompleted(reference);

    /// <summary>Whether the player has done what it asks for. It may still be to be told.</summary>
    public bool IsTaskDone(QuestReference reference) =>
        IsQuestCompleted(reference) || GetQuest(reference) is { Task.Record.Complete: true };

    public bool IsQuestConcluded(QuestReference reference) => Profile.IsConcluded(reference);

    /// <summary>What the player still needs for a task; none when nobody can say.</summary>
    public IQuestRequirements? GetQuestRequirements(IQuestTaskModel task)
    {
        foreach (var resolver in QuestRequirementsResolvers)
        {
            if (resolver.Resolve(task) is { } requirements)
            {
                return requirements;
            }
        }

        return null;
    }

    /// <summary>The pieces among that. For a task about an item it is what is missing, else what has to be there.</summary>
    public IReadOnlyList<ConsumablePack> GetNeededItems(IQuestTaskModel task) =>
        GetQuestRequirements(task) is IQuestItemsRequirements { Items: var items } ? items : [];

    /// <summary>Looks for new quests at the end of the frame.</summary>
    public void SetDirty() => _update = true;

    public void LateTick()
    {
        if (_update)
        {
            _update = false;
            Launch().SafeForget();
        }
    }

    /// <summary>Ends before all else does: a dialog that goes with its window must not count as read.</summary>
    [EventHandler(ApplicationEventSignal.QUIT)]
    // Before anything else of the visit ends, or a step that breaks off with it would count as done.
    [EventHandler(LocationEvent.EXITING)]
    public void Dispose()
    {
        IsDisposed = true;
        ActionQueue.Uninstall(this);
        foreach (var quest in _quests.Values.ToArray())
        {
            try
            {
                quest.Dispose();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }

        _quests.Clear();
    }

    [Inject]
    private void Install() => ActionQueue.Install(this);
}
