/*
 * Runs the waits of things on the map that give something free, and hands out their loot.
 * RegisterEntity takes up the process of a thing or starts one, then shows the inlay and the fill.
 * When the process expires the thing is shown as filled, and a tap on the inlay calls Collect,
 * which gives the loot, renews the process and brings the inlay back after a pause. The process
 * decides whether a thing is ready, while _inlayModel remembers the one inlay on show. Dispose
 * cancels the token that the pauses and reactions use.
 */
using Core.Admin.Cheat;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Events;
using Game.Expedition.Features.Interaction.Events;
using Game.Location;
using Game.Meta.Buildings;
using Game.Processes;

namespace Game.Expedition.Features;

/// <summary>Gives something for nothing every so often. The next time counts from when the player has taken it.</summary>
public sealed class FreeGeneratorManager : GiverManager, ICheatProvider, IDisposable
{
    // The player looks at what they got before the next wait begins to show.
    private const float TimeToLook = 5;

    // Seconds, for what is full at first.
    private const long FirstWait = 1;

    /// <summary>
    /// Keyed by the entity id that also finds the process. Entries stay once added, so code that
    /// goes through them asks the map whether the thing is still there.
    /// </summary>
    private readonly Dictionary<int, FreeGenerator> _observedEntities = [];
    private readonly CancellationTokenSource _cancellationTokenSource = new();
    private FreeGeneratorInlayModel? _inlayModel;

    public IEnumerable<CheatList> Cheats => field ??= [new CheatList("Free Generator", [new CheatItem.Button("Speed Up", SpeedUp)])];

    [Inject]
    private EntityExternalProcessManager ProcessManager { get; set; } = null!;

    [Inject]
    private ProcessInlayController ProcessInlayController { get; set; } = null!;

    public void RegisterEntity(Entity entity)
    {
        var generator = entity.Get<FreeGenerator>();
        // A thing registered again keeps its first generator, and neither its process nor its
        // inlay is touched.
        if (!_observedEntities.TryAdd(entity.Id, generator))
        {
            return;
        }

        var thing = Map.GetEntity(entity.Id)!;
        if (ProcessManager.TryGetProcessItem(entity.Id, out var process))
        {
            // A process that exists already goes on instead of starting over, held to the
            // generator's Duration.
            ProcessManager.Limit(process, generator.Duration);
        }
        else
        {
            // What starts full still gets a short wait, so it becomes ready by the same expiry as
            // any later gift.
            process = ProcessManager.StartProcess(entity.Id, thing.EntityConfig.Id, generator.StartFull ? FirstWait : generator.Duration);
        }

        ShowInlay(thing, process);
        SetFill(thing, process.Remaining < 1);
    }

    public long GetTimeLeft(int id) => ProcessManager.GetProcessRemaining(id);

    /// <summary>Whether the player has ever taken what things of a kind give.</summary>
    public bool HasBeenTaken(EntityConfig kind) => Map.Entities.Any(thing => thing.EntityConfig == kind
        && ProcessManager.Processes.TryGetValue(thing.InstanceId, out var process)
        && (process.IsTaken || IsEmptied(kind, process)));

    /// <summary>
    /// Gives the loot of one thing if it is ready, then starts its next wait. The process is
    /// renewed only after TryGive has succeeded, so a refused gift stays ready and can be tapped
    /// again. Ids that are not ready, or have no generator, are passed over without an event.
    /// </summary>
    public async Flow Collect(int id)
    {
        var token = _cancellationTokenSource.Token;
        if (!IsReady(id) || !TryFind<FreeGenerator>(id, out var thing, out var generator))
        {
            return;
        }

        Dispatcher.Dispatch(new FreeGeneratorEvent(FreeGeneratorEvent.START_COLLECTION, thing));
        if (thing.TryGetProperty<CollectReaction>(out var collecting))
        {
            HideInlay();
            await collecting.Execute(thing.SceneObject, token);
            // Asked again because another call may have taken the gift while the reaction played.
            // Without this, two quick calls could both pass the first check and give the loot
            // twice.
            if (!IsReady(id))
            {
                return;
            }
        }

        var transaction = CreateTransaction(thing, TransactionSource.FREE_GENERATOR, generator.ResolveLoot());
        var process = ProcessManager.Processes[id];
        if (!TryGive(transaction))
        {
            // Brings the inlay back if a reaction has hidden it; otherwise it is still on show and
            // this does nothing.
            ShowInlay(thing, process);
            return;
        }

        process.IsTaken = true;
        // With a Duration of 1 or more the thing stops being ready here, so a second Collect
        // returns at once although this one is still in its pause.
        ProcessManager.Renew(process, generator.Duration);
        Dispatcher.Dispatch(new FreeGeneratorEvent(FreeGeneratorEvent.COLLECTED, thing));

        await Flow.Delay(TimeToLook, token);
        // What was given may still be on its way after the fixed pause, so the inlay waits for the
        // landing too.
        await transaction.Landing().AttachToken(token);
        ShowInlay(thing, process);
        if (thing.TryGetProperty<RenewReaction>(out var renewing))
        {
            await renewing.Execute(thing.SceneObject, token);
        }

        // Comes last, so the thing looks empty only after the renewing reaction has ended.
        SetFill(thing, filled: false);
    }

    public void Dispose()
    {
        _cancellationTokenSource.Cancel();
        _cancellationTokenSource.Dispose();
    }

    // Older games didn't save whether it was taken. What began full can't be empty otherwise.
    private static bool IsEmptied(EntityConfig kind, EntityExternalProcessItem process) =>
        kind.GetAny<FreeGenerator>() is { StartFull: true } && process.Remaining > FirstWait;

    /// <summary>
    /// A thing without a process is not ready, and one whose process has 0 left is.
    /// </summary>
    private bool IsReady(int id) => ProcessManager.TryGetProcessItem(id, out var process) && process.Remaining < 1;

    /// <summary>One at a time: a place has one such thing.</summary>
    private void ShowInlay(IEntity thing, EntityExternalProcessItem process)
    {
        // Does nothing while a model is kept. After a Collect without a CollectReaction the old
        // inlay therefore stays, and its per-frame check finds the renewed wait.
        if (_inlayModel is null)
        {
            var id = thing.InstanceId;
            _inlayModel = new FreeGeneratorInlayModel(thing, process, () => Collect(id).SafeForget(), thing.GetPivot(PivotType.Timer));
            ProcessInlayController.Show(_inlayModel);
        }
    }

    private void HideInlay()
    {
        if (_inlayModel is not null)
        {
            ProcessInlayController.Hide(_inlayModel);
            // Has to be cleared, or ShowInlay would take the hidden inlay for one on show and not
            // make another.
            _inlayModel = null;
        }
    }

    private void SpeedUp()
    {
        foreach (var id in _observedEntities.Keys)
        {
            if (ProcessManager.TryGetProcessItem(id, out var process) && Map.GetEntity(id) is { } thing)
            {
                // Each registered thing gets a wait of 5, even one that is ready, which is why its
                // fill is taken away.
                ProcessManager.Renew(process, duration: 5);
                SetFill(thing, filled: false);
            }
        }
    }

    [EventHandler(EntityExternalProcessEvent.EXPIRED)]
    private void OnProcessExpired(EntityExternalProcessItem process)
    {
        // Leaves out processes of things that are not registered here, and of those that have gone
        // from the map.
        if (_observedEntities.ContainsKey(process.Key) && Map.GetEntity(process.Key) is { } thing)
        {
            SetFill(thing, filled: true);
        }
    }
}
