using Game.Expedition.Features.Interaction.Events;
using Game.Processes;

namespace Game.Expedition.Features;

/// <summary>What things of the map make by themselves. It stays there when its time is over, until the player takes it.</summary>
public sealed class EntityExternalProcessManager
    : ProcessManagerBase<int, EntityExternalProcessItem, EntityExternalProcessesRecord>
{
    protected override EntityExternalProcessesRecord Record => Context.Model!.Record.EntityExternalProcessesRecord;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override bool CanFinishProcess(EntityExternalProcessItem item) => false;

    protected override void OnProcessStart(EntityExternalProcessItem item) =>
        Dispatcher.Dispatch(new EntityExternalProcessEvent(EntityExternalProcessEvent.ADDED, item));

    protected override void OnExpired(EntityExternalProcessItem item) =>
        Dispatcher.Dispatch(new EntityExternalProcessEvent(EntityExternalProcessEvent.EXPIRED, item));
}
