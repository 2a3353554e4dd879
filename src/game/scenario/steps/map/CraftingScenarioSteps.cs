/*
 * Follows a workshop through its work: the start of a process, its removal, and the taking of what
 * was made. Each step checks the present state in OnExecute and completes if there is nothing to
 * wait for; otherwise an event handler completes it later. None keeps hold of the workshop: it is
 * looked up again by selector each time, so the first match at that moment is the one that counts.
 */
using Game.Crafting;
using Game.Crafting.Events;
using Game.Expedition;
using Game.Expedition.Entities;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitAddCraftingScenarioStepData : TargetScenarioStepData<WaitAddCraftingScenarioStep>;

/// <summary>Waits until a workshop begins to work, if there is one.</summary>
public sealed class WaitAddCraftingScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitAddCraftingScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CraftingProcessManager ProcessManager { get; set; } = null!;

    protected override void OnExecute()
    {
        // Work that began before the step would send no new event, so it is asked for here. A
        // missing workshop also lets the scenario go on.
        if (Context.FindTarget(Data.TagSelector) is not { } workshop || ProcessManager.HasProcess(workshop.InstanceId))
        {
            Complete();
        }
    }

    [EventHandler(CraftingProcessEvent.ADD)]
    private void OnBegin(IEntity? entity)
    {
        // Compared by id with the first match, not by tags: if that is workshop 5, work begun in
        // workshop 8 does not count, even with the same tags. With no match the left side is null
        // and the test fails.
        if (entity is not null && Context.FindTarget(Data.TagSelector)?.InstanceId == entity.InstanceId)
        {
            Complete();
        }
    }
}

public sealed class WaitRemovedCraftingScenarioStepData : TargetScenarioStepData<WaitRemovedCraftingScenarioStep>;

/// <summary>Waits until a workshop has done its work, if it has any.</summary>
public sealed class WaitRemovedCraftingScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitRemovedCraftingScenarioStepData>(data, parameters)
{
    /// <summary>
    /// Puts OnEnd behind the other handlers of the removal, so that they have dealt with it before
    /// the scenario moves on.
    /// </summary>
    private const int AfterAllOthers = 1000;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CraftingProcessManager ProcessManager { get; set; } = null!;

    protected override void OnExecute()
    {
        // The reverse of the test for a beginning: an idle workshop completes the step, a working
        // one keeps it waiting.
        if (Context.FindTarget(Data.TagSelector) is not { } workshop || !ProcessManager.HasProcess(workshop.InstanceId))
        {
            Complete();
        }
    }

    [EventHandler(CraftingProcessEvent.REMOVE, Priority = AfterAllOthers)]
    private void OnEnd(IEntity? entity)
    {
        if (entity is not null && Context.FindTarget(Data.TagSelector)?.InstanceId == entity.InstanceId)
        {
            Complete();
        }
    }
}

public sealed class WaitCompletedCraftingScenarioStepData : TargetScenarioStepData<WaitCompletedCraftingScenarioStep>;

/// <summary>Waits until the player has taken what a workshop has made, if it has anything.</summary>
public sealed class WaitCompletedCraftingScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitCompletedCraftingScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CraftingManager CraftingManager { get; set; } = null!;

    protected override void OnExecute() => CompleteIfTaken();

    // In the workshop's window or from its bubble.
    [EventHandler(CraftEvent.COMPLETED)]
    private void CompleteIfTaken()
    {
        // Serves both the start and the event. The handler is not told which workshop the event is
        // about, so it asks again for its own; while that one still has a crafting, the step waits
        // on.
        if (Context.FindTarget(Data.TagSelector) is not { } workshop || !CraftingManager.IsCraftingExist(workshop.InstanceId))
        {
            Complete();
        }
    }
}
