/*
 * Keeps the rests of buildings as processes in the expedition record, keyed by building type, and
 * reports their start and end as BuildingProcessEvent. The shared handling is in
 * ProcessManagerBase; here are the record, the limit from the blueprint and the events.
 */
using Game.Expedition;
using Game.Expedition.Features.Interaction;
using Game.Processes;

namespace Game.Meta.Buildings;

/// <summary>Lets buildings rest, and tells when they begin and end.</summary>
public sealed class BuildingProcessManager : ProcessManagerBase<string, BuildingProcessItem, BuildingProcessRecord>
{
    /// <summary>
    /// Reads the current expedition, so a model must be loaded before anything asks for it.
    /// </summary>
    protected override BuildingProcessRecord Record => Context.Model!.Record.GetCustom<BuildingProcessRecord>();

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private BuildingManager BuildingManager { get; set; } = null!;

    public override void Initialize()
    {
        foreach (var item in Processes.Values)
        {
            // The comparison with true covers a missing entity, for which the result is null. Such
            // a rest is left as it is.
            if (BuildingManager.GetEntity(item.Key)?.EntityConfig.TryGetComponent<Cooldown>(out var cooldown) == true)
            {
                // Done before base.Initialize, so that the base class starts from rests already
                // limited by the present blueprint.
                Limit(item, cooldown.Duration);
            }
        }

        base.Initialize();
    }

    protected override void OnProcessStart(BuildingProcessItem item) => Tell(BuildingProcessEvent.ADD, item, isStart: false);

    protected override void OnProcessFinish(BuildingProcessItem item, bool onStart)
    {
        // Listeners hear of the end before the base class does its own part.
        Tell(BuildingProcessEvent.REMOVE, item, onStart);
        base.OnProcessFinish(item, onStart);
    }

    // A building that has gone has nobody who could care.
    private void Tell(string type, BuildingProcessItem item, bool isStart)
    {
        if (BuildingManager.GetEntity(item.Key) is { Behaviour: Building building } entity)
        {
            Dispatcher.Dispatch(new BuildingProcessEvent(type, building, entity, isStart));
        }
    }
}
