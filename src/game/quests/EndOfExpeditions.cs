using Core.ActionQueue;
using Game.Location;
using Game.Map.ExpeditionComplete;
using Game.Quests;
using Game.UI.Queue;
using RewardManager;

namespace Game.Common;

/// <summary>
/// An expedition is finished as soon as the last task is done, however quickly the player leaves. What they haven't seen of its end
/// by then, the next place shows them first.
/// </summary>
public sealed class EndOfExpeditions : IQueueActionProducer, IDisposable
{
    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private ILocationContext Context { get; set; } = null!;

    public Flow Produce(Type? previous, Type current)
    {
        foreach (var location in LocationManager.Models
            .Where(location => location.Record.End != EndOfLocation.Seen && location != Context.LocationModel))
        {
            ActionQueue.Enqueue(
                RestoreRewardsQueueActionPriorities.RestoreRewards,
                new ShowWindowAction<ExpeditionCompleteModel>(new ExpeditionCompleteModel(location.ID), float.MaxValue, checker: null));
        }

        return Flow.Completed;
    }

    public void Finish(LocationRecord record)
    {
        if (!record.IsFinished)
        {
            record.End = EndOfLocation.Owed;
            LocationManager.FinishLocation(record.ID);
        }
    }

    public void Dispose() => ActionQueue.Uninstall(this);

    [Inject]
    private void Install() => ActionQueue.Install(this);

    [EventHandler(QuestEvent.DONE)]
    private void OnDone(QuestModel quest)
    {
        if (quest.Config.Steps.Any(step => step is LocationCompleteStepConfig))
        {
            Finish(Context.LocationModel!.Record);
        }
    }
}
