/*
 * Waits in the background for a certain item or for any, then completes and tracks the analytics
 * key. Null stands for any item, both for the waiter and for readers of the interface.
 */
using Core.Items;
using Game.Tutorial;
using Game.Tutorial.Scripts.Waiters.MergeScreen;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class WaitMergeItemCreateScenarioStepData : ScenarioStepData<WaitMergeItemCreateScenarioStep>, IItemStepData
{
    /// <summary>Whether it doesn't matter which item.</summary>
    public bool AnyItem { get; init; }

    public ItemReference Reference { get; init; } = new("");

    public string AnalyticsKey { get; init; } = "";

    ItemReference? IItemStepData.Item => AnyItem ? null : Reference;
}

/// <summary>Waits until an item comes onto the board.</summary>
public sealed class WaitMergeItemCreateScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitMergeItemCreateScenarioStepData>(data, parameters)
{
    [Inject]
    private GameTutorialTracker Tracker { get; set; } = null!;

    protected override void OnExecute() => Wait().SafeForget();

    private async Flow Wait()
    {
        // If the wait ends with an exception, such as a cancellation, neither Complete nor the
        // tracking below is reached.
        await new MergeItemCreatedWaiter(Data.AnyItem ? null : Data.Reference).Wait(EndToken);
        Complete();
        Tracker.Track(Data.AnalyticsKey);
    }
}
