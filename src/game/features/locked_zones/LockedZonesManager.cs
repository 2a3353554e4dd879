using Core.ActionQueue;
using Core.Analytics;
using Core.GameState;
using Core.UI.Components.Window;
using Game.Expedition;
using Game.Expedition.Features;
using Game.Kovra;
using Game.Location;
using Game.Merge;
using Game.Profile.Events;
using Game.Quests;
using Game.Requirements;
using Game.TamselECS;
using Game.Tutorial;
using Game.UI.Queue;

namespace Game.LockedZone;

/// <summary>Opens the zones that the player has earned, one after the other, whenever that may have changed.</summary>
public sealed class LockedZonesManager
{
    private const float Pause = 2;

    private readonly HashSet<Entity> _zones = [];
    private UnlockZonesQueueAction? _lastAction;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ILocationContext LocationContext { get; set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private ChestRewardManager Chests { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    public void Register(Entity zone) => _zones.Add(zone);

    public void Unregister(Entity zone) => _zones.Remove(zone);

    public async Flow Check()
    {
        // Without a zone the player's hands stay free.
        if (!_zones.Any(CanOpen))
        {
            return;
        }

        // A window whose closing led here has gone by the next frame. Behind another one, or the board, nobody would see the
        // fog lift; when that closes, it is asked again.
        var token = LocationContext.CancellationTokenSource?.Token ?? default;
        await Flow.NextFrame(token);
        if (!MergeContext.IsBoardOpen && !WindowManager.HasActive && !Chests.IsOpening)
        {
            await Unlock(new Stack<Entity>(_zones.Where(CanOpen)), Context.Model!.Record, token);
        }
    }

    /// <summary>Opens them so that the player can watch each. When they leave, the rest opens behind their back.</summary>
    private async Flow Unlock(Stack<Entity> zones, ExpeditionRecord record, CancellationToken token)
    {
        using var locked = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags);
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
    [EventHandler(MergeScreenEvent.HIDE)]
    private void OnEvent()
    {
        // One that still waits will see everything that has happened until then.
        if (_lastAction is null or { Executed: true } or { Disposed: true })
        {
            _lastAction = new UnlockZonesQueueAction(this);
            ActionQueue.Execute(ShowWindowActionPriorities.ShowWindowAction, _lastAction, immediately: false);
        }
    }
}
