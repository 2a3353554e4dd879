/*
 * Turns a ready interaction into a verified one and starts what follows: trigger actions, the
 * interaction event, timed work and cooldown. InProcess, added when work begins, holds back the
 * cooldown as well as the reward and removal systems. With AfterProcess on the entity, the event
 * isn't sent and no new work begins.
 */
using Game.Expedition.Entities;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>What wasn't refused happens.</summary>
public sealed class VerifyInteractionSystem : ReactiveSystem
{
    /// <summary>
    /// A refusal counts only if InteractionFailed is there by now, so character checks and charging
    /// have to run earlier.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionReady>().Exclude<InteractionFailed>();

    protected override void Execute(Entity entity) => entity.Add<InteractionVerified>();
}

/// <summary>Runs the actions of an object's trigger.</summary>
public abstract class TriggerSystem<TTrigger> : ReactiveSystem
    where TTrigger : class, ITriggerComponent
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    /// <summary>
    /// The actions are started in list order but not awaited one by one, so none may rely on an
    /// earlier one being finished.
    /// </summary>
    protected override void Execute(Entity entity) =>
        Flow.WhenAll(entity.Get<TTrigger>().Actions.Select(action => action.Execute(entity, World, Context)).ToArray()).SafeForget();
}

public sealed class InteractionTriggersSystem : TriggerSystem<InteractionTrigger>
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionVerified>().Include<InteractionTrigger>();
}

public sealed class FinishedProcessTriggerSystem : TriggerSystem<ProcessFinishedTrigger>
{
    /// <summary>
    /// Waits for ProcessFinished, while InteractionTrigger acts on verification, even when the work
    /// has yet to run.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ProcessFinished>().Include<ProcessFinishedTrigger>();
}

/// <summary>Tells everyone what the player has done.</summary>
public sealed class InteractionReadySystem(EventDispatcher dispatcher) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionVerified>().Exclude<AfterProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity) =>
        dispatcher.Dispatch(new EntityEvent(EntityEvent.INTERACTION, mapEntity));
}

/// <summary>Begins work that takes its time.</summary>
public sealed class HandleInteractionProcessSystem(EntityProcessManager entityProcessManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionVerified>().Include<InteractionTime>().Exclude<AfterProcess>().Exclude<Busy>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Whoever verifies an object without asking must not end what goes on there.
        if (!entityProcessManager.HasProcess(entity.Id))
        {
            entityProcessManager.StartProcess(entity.Id, mapEntity.EntityConfig.Id, entity.Get<InteractionTime>().Duration);
            entity.Remove<WaitCharacter>();
        }

        // Added for a process that was already running too, since the filters that exclude
        // InProcess must pass over the object in both cases.
        entity.Add<InProcess>();
    }
}

/// <summary>Lets an object rest after it was used, if it is still there then.</summary>
public sealed class StartCooldownSystem(EntityProcessManager entityProcessManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionVerified>().Include<Cooldown>().Exclude<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Process and cooldown are kept by the same manager under the same entity id, so no rest
        // begins while a process is there.
        if (mapEntity.EntityConfig.Stays() && !entityProcessManager.HasProcess(entity.Id))
        {
            entityProcessManager.StartCooldown(entity.Id, mapEntity.EntityConfig.Id, entity.Get<Cooldown>().Duration);
        }
    }
}
