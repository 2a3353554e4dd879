/*
 * Lets developers restart or complete quests and show their ids. The dropdown stores an asset name
 * in _chosen, and Do resolves it to a reference for Restart or Complete. Both work on the same
 * _quests and profile records as normal play, so a restarted quest runs through TryCreate and
 * Process like the others.
 */
using Core.Admin.Cheat;
using Engine.Assets;
using Engine.Files;

namespace Game.Quests;

/// <summary>The page of the developer menu.</summary>
public sealed partial class QuestManager : ICheatProvider
{
    private string _chosen = "";

    /// <summary>
    /// Built anew at every read, so the dropdown and the checkbox show the current state.
    /// </summary>
    public IEnumerable<CheatList> Cheats =>
    [
        new(
            "Quests",
            new CheatItem.GroupH(
                new CheatItem.Dropdown(_chosen, (QuestProvider.Quests ?? []).Select(quest => quest.Reference.AssetName), name => _chosen = name),
                new CheatItem.Button("Activate", () => Do("activate", reference => Restart(reference).SafeForget())),
                new CheatItem.Button("Complete", () => Do("complete", Complete))),
            new CheatItem.Button("Complete Active Quests", CompleteActive),
            new CheatItem.Button("Complete All Quests", CompleteAll),
            new CheatItem.Checkbox("Show Quest Ids", Preferences.Current.GetInt(QuestConstants.DEBUG) == 1, ShowIds)),
    ];

    /// <summary>
    /// With nothing chosen the menu stays as it is. Otherwise it hides, even when the name matches
    /// no quest and the error is only logged.
    /// </summary>
    private CheatAction Do(string what, Action<QuestReference> deed)
    {
        if (_chosen.Length == 0)
        {
            return CheatAction.None;
        }

        if (QuestProvider.Quests?.FirstOrDefault(quest => quest.Reference.AssetName == _chosen) is { } settings)
        {
            deed(settings.Reference);
        }
        else
        {
            Log.Error($"[Quest] Unable to {what} quest {_chosen}. Quest Reference not found!");
        }

        return CheatAction.Hide;
    }

    /// <summary>Begins a quest from its beginning, whatever it requires.</summary>
    private async Flow Restart(QuestReference reference)
    {
        if (_quests.ContainsKey(reference))
        {
            Log.Warning($"[Quest] {reference.AssetName} already launched!");
            return;
        }

        if (await AssetStore.Current.Load<QuestConfig>(reference) is { } config)
        {
            // The record must be cleared before TryCreate, which hands it to the factory;
            // otherwise the quest would resume with its old task and step.
            var record = Profile.Get(reference);
            record.Task = null;
            record.Step = null;
            record.Status = QuestStatus.Undefined;
            if (TryCreate(config, isLast: false) is { } quest)
            {
                Execute(new QuestLaunchQueueAction(quest));
            }
        }
    }

    private void Complete(QuestReference reference)
    {
        if (GetQuest(reference)?.Task is { } task)
        {
            task.Complete();
        }
        else
        {
            Log.Warning($"[Quest] {reference.AssetName} is not launched or already completed");
        }
    }

    private void CompleteActive()
    {
        // Works on a copy, since a quest whose life ends is removed from _quests, which would
        // break the loop.
        foreach (var quest in _quests.Values.ToArray())
        {
            quest.Task?.Complete();
        }
    }

    private void CompleteAll()
    {
        foreach (var settings in QuestProvider.Quests ?? [])
        {
            // Marks the stored task of all configured quests as done, including those that haven't
            // begun.
            Profile.Get(settings.Reference).Task = new QuestTaskRecord { Complete = true };
        }

        // Process waits for the live task rather than the stored record, so running quests are
        // completed through their models too.
        CompleteActive();
    }

    private bool ShowIds(bool isShown)
    {
        // Stored as 1 or 0, because the checkbox compares with 1; the signal tells listeners at
        // once.
        Preferences.Current.Set(QuestConstants.DEBUG, isShown ? 1 : 0);
        Dispatcher.Dispatch(new SignalEvent(isShown ? QuestEventSignal.SHOW_IDS : QuestEventSignal.HIDE_IDS));
        return isShown;
    }
}
