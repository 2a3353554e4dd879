using Core.Items;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Tutorial;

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

    [EventHandler(MergeItemEvent.ADDED_TO_FIELD)]
    [EventHandler(MergeItemEvent.MERGED)]
    [EventHandler(MergeItemEvent.EXTRACTED_FROM_STORAGE)]
    private void OnItemEvent(MergeItemRecord? item)
    {
        if (Data.AnyItem || Data.Reference.Equals(item?.Reference))
        {
            Complete();
            Tracker.Track(Data.AnalyticsKey);
        }
    }
}
