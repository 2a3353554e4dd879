using Engine.Assets;
using Game.Kovra;

namespace Game.Quests;

/// <summary>How quests begin, go on and end.</summary>
public sealed partial class QuestManager
{
    // Those whose configs are being loaded.
    private readonly HashSet<QuestReference> _queue = [];
    private readonly List<QuestRestQueueAction> _waitingForMap = [];

    /// <summary>Goes on with the quests that the player had when they left.</summary>
    public async Flow Initialize()
    {
        var begun = (QuestProvider.Quests ?? [])
            .Select(settings => settings.Reference)
            .Where(quest => Profile.IsActivated(quest) && IsOpen(quest))
            .ToList();
        foreach (var quest in await Create(begun, resume: true))
        {
            ActionQueue.Enqueue(QuestQueueActionPriorities.QuestLaunch, new QuestLaunchQueueAction(quest));
        }
    }

    public Flow Produce(Type? previous, Type current)
    {
        Launch().SafeForget();
        return Flow.Completed;
    }

    private bool IsOpen(QuestReference quest) =>
        !_queue.Contains(quest) && !_quests.ContainsKey(quest) && !Profile.IsConcluded(quest);

    private async Flow Launch()
    {
        if (IsDisposed || QuestProvider.Quests is not { } quests)
        {
            return;
        }

        var ready = quests
            .Where(settings => IsOpen(settings.Reference) && Checker.Check(settings.Requirements))
            .Select(settings => settings.Reference)
            .ToList();
        foreach (var quest in await Create(ready, resume: false))
        {
            Execute(new QuestLaunchQueueAction(quest));
        }
    }

    private async Flow<IReadOnlyList<QuestModel>> Create(IReadOnlyList<QuestReference> references, bool resume)
    {
        if (references.Count == 0)
        {
            return [];
        }

        _queue.UnionWith(references);
        var configs = (await Flow.WhenAll(references.Select(Load))).OfType<QuestConfig>().ToList();
        var created = new List<QuestModel>();
        foreach (var config in configs)
        {
            if (!IsDisposed && !_quests.ContainsKey(config.Reference)
                && TryCreate(config, isLast: !resume && config == configs[^1]) is { } quest)
            {
                created.Add(quest);
            }
        }

        if (created.Count > 0)
        {
            Dispatcher.Dispatch(new SignalEvent(QuestEventSignal.UPDATE));
        }

        return created;
    }

    // One quest that can't be had must not keep the others from the player.
    private async Flow<QuestConfig?> Load(QuestReference reference)
    {
        try
        {
            return await AssetStore.Current.Load<QuestConfig>(reference);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Quest {reference.AssetName} can't be loaded: {error.Message}");
            return null;
        }
        finally
        {
            _queue.Remove(reference);
        }
    }

    private QuestModel? TryCreate(QuestConfig config, bool isLast)
    {
        try
        {
            var quest = Factory.Create(config, Profile.Get(config.Reference));
            Process(quest, isLast).SafeForget();
            return quest;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Quest {config.AssetName} can't begin: {error.Message}");
            return null;
        }
    }

    /// <summary>The life of a quest. It waits for the queue wherever the player sees something of it.</summary>
    private async Flow Process(QuestModel quest, bool isLast)
    {
        _quests.Add(quest.Reference, quest);
        try
        {
            var task = quest.Task!;
            TellWhenDone(quest, task).SafeForget();
            await task.Activation;
            Execute(new QuestActivationQueueAction(quest, isLast));
            await quest.InitiationSteps;
            Tell(QuestEvent.INITIATED, quest);
            await quest.ActivationSteps;
            Tell(QuestEvent.ACTIVATED, quest);
            await task.Completion;
            await End(quest);
            await quest.CompletionSteps;
            Tell(QuestEvent.COMPLETED, quest);
            await quest.ConclusionSteps;
            Tell(QuestEvent.CONCLUDED, quest);
            RewardManager.Apply();
        }
        finally
        {
            _quests.Remove(quest.Reference);
        }
    }

    // The player may be quicker than those who are still to say what it is about.
    private async Flow TellWhenDone(QuestModel quest, IQuestTaskModel task)
    {
        await task.Completion;
        Tell(QuestEvent.DONE, quest);
    }

    /// <summary>Ends a quest as soon as the player can see that. Until then the queue goes on.</summary>
    public async Flow End(QuestModel quest)
    {
        if (quest.HasEndToShow)
        {
            // Whoever quits meanwhile sees it at the next visit.
            await QuestWidgetController.WaitForPlayer(quest, quest.Leaving);
        }

        Execute(new QuestCompletionQueueAction(quest));
    }

    /// <summary>Has the rest of a part wait until the player is back from the merge board, and lets the queue go on.</summary>
    public void WaitForMap(QuestRestQueueAction rest) => _waitingForMap.Add(rest);

    // Before anything else can begin there.
    [EventHandler(MergeScreenEvent.HIDE, Priority = int.MinValue)]
    private void GoOnOnMap()
    {
        var rests = _waitingForMap.ToArray();
        _waitingForMap.Clear();
        Array.ForEach(rests, Execute);
    }

    private void Execute(QuestQueueAction action) => ActionQueue.Execute(QuestQueueActionPriorities.QuestLaunch, action, immediately: true);

    private void Tell(string type, QuestModel quest) => Dispatcher.Dispatch(new QuestEvent(type, quest));
}
