using Core.Analytics;
using Core.GameState;
using Core.UI.Components.Window;
using Game.Expedition;
using Game.Location;
using Game.Profile.Events;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial;
using Game.UI;
using Game.UI.Queue;

namespace Game.LockedZone;

/// <summary>Opens the zones that the player has earned, one after the other, whenever that may have changed.</summary>
public sealed class LockedZonesManager
{
    private const float Pause = 2;

    private readonly HashSet<Entity> _zones = [];
    private UnlockZonesQueueAction? _waiting;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ILocationContext LocationContext { get; set; } = null!;

    [Inject]
    private QueueWindowManager QueueWindowManager { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    private CancellationToken Leaving => LocationContext.CancellationTokenSource?.Token ?? default;

    public void Register(Entity zone) => _zones.Add(zone);

    public void Unregister(Entity zone) => _zones.Remove(zone);

    public async Flow Check()
    {
        // Without a zone the player's hands stay free.
        if (_zones.Any(CanOpen))
        {
            await Unlock(new Stack<Entity>(_zones.Where(CanOpen)), Context.Model!.Record, Leaving);
        }
    }

    /// <summary>Opens them so that the player can watch each. When they leave, the rest opens behind their back.</summary>
    private async Flow Unlock(Stack<Entity> zones, ExpeditionRecord record, CancellationToken token)
    {
        using var locked = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags);
        using var quiet = UITutorialLocker.KeepQuiet();
        try
        {
            while (zones.TryPop(out var zone))
            {
                Unlock(zone, record);
                await Flow.Delay(Pause, token);
            }
        }
        finally
        {
            while (zones.TryPop(out var zone))
            {
                Unlock(zone, record);
            }
        }
    }

    private void Unlock(Entity zone, ExpeditionRecord record)
    {
        // Saved at once, so that it stays open wherever the show has got to.
        record.RemoveEntity(zone.Id);
        zone.Add<UnlockZone>();
        KTS.LogEvent("zone_unlock", new OrderedDictionary<string, object?>
        {
            ["zone_number"] = zone.TryGet<LockedZone>(out var rule) ? rule.Id : null,
        });
    }

    private bool CanOpen(Entity zone) =>
        !zone.Has<UnlockZone>() && zone.TryGet<LockedZone>(out var rule) && rule.Requirements.Any(RequirementChecker.Check);

    [EventHandler(GameStateEvent.CHANGED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(LevelUpWindowEvent.CLOSED)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnEvent()
    {
        // One that still waits will see everything that has happened until then.
        if (_waiting is not { Executed: false } && _zones.Any(CanOpen))
        {
            _waiting = new UnlockZonesQueueAction(this);
            QueueWindowManager.Enqueue(_waiting, ShowWindowActionPriorities.ShowWindowAction, immediately: false, Leaving).SafeForget();
        }
    }
}
