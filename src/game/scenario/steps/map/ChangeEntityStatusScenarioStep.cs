/*
 * Moves the map objects that a selector picks between the unlocked and locked entities of the
 * expedition's record, then completes in the same call.
 */
using Engine.Assets;
using Game.Expedition;
using Game.Tags;

namespace Game.Scenario.ScenarioSteps;

public enum EntityStatus
{
    Unlocked = 0,
    Locked = 1,
}

public sealed class ChangeEntityStatusScenarioStepData : ScenarioStepData<ChangeEntityStatusScenarioStep>
{
    /// <summary>
    /// Unlocked is 0, so it is what a step gets when no status is given.
    /// </summary>
    private readonly EntityStatus _status;
    [Needed]
    private readonly ITagSelector _tagSelector = null!;

    public EntityStatus Status => _status;

    public ITagSelector TagSelector => _tagSelector;
}

/// <summary>Lets the player use objects of the map from now on, or no longer.</summary>
public sealed class ChangeEntityStatusScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ChangeEntityStatusScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        // Model and Map are taken to be there, so the step needs a loaded map. A selector that
        // picks nothing changes nothing.
        var record = Context.Model!.Record;
        foreach (var entity in Context.Model.Map!.GetEntities(Data.TagSelector, isReachable: false))
        {
            if (Data.Status == EntityStatus.Unlocked)
            {
                // Both sets are written, so that an object ends up in just one: unlocking 7 adds
                // it to the unlocked and takes it from the locked.
                record.AddUnlockedEntities(entity.InstanceId);
                record.RemoveLockedEntities(entity.InstanceId);
            }
            else
            {
                record.RemoveUnlockedEntities(entity.InstanceId);
                record.AddLockedEntities(entity.InstanceId);
            }
        }

        Complete();
    }
}
