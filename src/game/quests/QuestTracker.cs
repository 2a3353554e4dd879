/*
 * Sends quest milestones to analytics. The public methods choose an event name, and Track adds the
 * properties that describe the quest's identity, task and step. It listens to nothing itself, so
 * whoever moves a quest on has to call the matching method.
 */
using Core.Analytics;

namespace Game.Quests;

/// <summary>Reports how the player gets on with quests.</summary>
public sealed class QuestTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    /// <summary>The player meets the quest for the first time.</summary>
    public void TrackAcquired(QuestModel quest) => Track("quest_task_activated", quest);

    public void TrackInitiated(QuestModel quest) => Track("quest_initiated", quest);

    public void TrackActivated(QuestModel quest) => Track("quest_activated", quest);

    /// <summary>
    /// The cast gives null for a task that has no payload, and the event then goes out without one.
    /// </summary>
    public void TrackComplete(QuestModel quest) => Track("quest_completed", quest, quest.Task as IQuestPayload);

    public void TrackConclude(QuestModel quest) => Track("quest_concluded", quest);

    public void TrackProgress(QuestModel quest) => Track("quest_step_progress", quest, quest.Step as IQuestPayload);

    private void Track(string eventType, QuestModel quest, IQuestPayload? payload = null)
    {
        // The task is named by its class without the suffix: a class called FooTaskModel would
        // give "Foo", and no task gives an empty string.
        var properties = new OrderedDictionary<string, object?>
        {
            ["quest_id"] = quest.Reference.Guid,
            ["quest_name"] = quest.Reference.AssetName,
            ["quest_type"] = quest.Type,
            ["quest_task"] = quest.Task?.GetType().Name.Replace("TaskModel", "") ?? "",
            ["quest_step_id"] = quest.StepIndex,
            ["quest_step_index"] = quest.StepIndex,
            ["quest_step_type"] = quest.StepType,
        };
        if (!string.IsNullOrEmpty(payload?.Payload))
        {
            properties["payload"] = payload.Payload;
        }

        KTS.LogEvent(eventType, properties);
    }
}
