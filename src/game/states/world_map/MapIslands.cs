/*
 * Turns the locations into the row of items that the map draws. Create also changes the game on
 * its way: it unlocks an island whose turn has come, completes one whose last day is over, and
 * queues what the window should animate. The order of the configs decides both the place of an
 * island and which one follows which. Before the tutorial mark is reached, a simpler path shows
 * only the current island. Both paths fill the row up with unknown ones.
 */
using System.Numerics;
using Core.Common;
using Game.Location;
using Game.Merge.Configs;

namespace Game.Map.MapSelection;

/// <summary>
/// Lays out the islands for one opening of the map. The first expedition, and the one after a passed one, open here.
/// </summary>
internal sealed class MapIslands(MapSelectionModel model, MapSelectionAnimQueue queue, Action<string> onUnknown)
{
    private const int MIN_ICON_COUNT = 6;
    private const string ComingSoon = "map.expedition.soon";
    private const string Unknown = "map.expedition.unknown";

    // Whoever has finished all others would wait for these.
    private const string Untold = "map.expedition.untold";
    private const string UntoldAnswer = "map.expedition.untold.answer";

    // In design units, from the middle of the map. Further islands begin again with the first place.
    private static readonly Vector2[] s_places =
        [new(-410, -40), new(-240, 135), new(-76, -38), new(88, 139), new(256, -40), new(422, 131)];

    public IReadOnlyList<LocationIconItem> Create(Action<string> onClick, Action<LocationIconItem> onEndTimer)
    {
        var configs = model.GetLocationConfigs();
        if (!model.IsCompletedHardTutorial)
        {
            return CreateBeforeTheFirstChoice(configs);
        }

        var islands = new List<LocationIconItem>();
        // The index of the island after the last passed one, or -1. If island 0 is passed, next is
        // 1; when island 1 is pending it is unlocked and next returns to -1, so island 2 stays
        // closed. Island 0 needs none before it.
        var next = -1;
        for (var i = 0; i < configs.Count; i++)
        {
            var config = configs[i];
            var record = model.GetRecord(config.ID);
            if (record.State == LocationState.ACTIVE_PASSED)
            {
                next = i + 1;
            }
            else if ((i == 0 || i == next) && record.State == LocationState.PENDING_UNLOCK)
            {
                model.SetLocationOpen(config.ID);
                next = -1;
            }

            // The end itself still counts as open: an EndTime of 100 is over at 101, not at 100.
            if (record.State == LocationState.ACTIVE_ON_END_TIMER && record.EndTime < TimeMachine.NowSeconds())
            {
                // Queued before the completion, so that the old state is read from the record
                // first.
                queue.AddToAnimQueue(config.ID, record.State, LocationState.COMPLETE);
                model.SetLocationComplete(config.ID);
            }

            // The config is declared inside the loop, so each callback keeps the id of its own
            // island.
            var island = CreateKnown(i, config, record, () => onClick(config.ID), onEndTimer);
            islands.Add(island);
            // New, never visited and not yet revealed. The window sets IsSeenOnMap just before the
            // fog lifts, so the next opening shows the island at once.
            if (record is { State: LocationState.ACTIVE_NEW, LastVisit: 0, IsSeenOnMap: false })
            {
                // It lies in the fog until the player can watch it come out.
                island.State = LocationState.PENDING_UNLOCK;
                queue.AddToAnimQueue(config.ID, island.State, record.State);
            }
        }

        var isAllTold = configs.All(config => model.GetRecord(config.ID).IsFinished);
        // With four islands two unknown ones follow; with seven the count is -1 and none are
        // added.
        AddUnknown(islands, MIN_ICON_COUNT - islands.Count, isAllTold);
        return islands;
    }

    /// <summary>The player can't choose yet, but knows the island on which they stand.</summary>
    private List<LocationIconItem> CreateBeforeTheFirstChoice(IReadOnlyList<MergeExpeditionConfig> configs)
    {
        var islands = new List<LocationIconItem>();
        foreach (var config in configs)
        {
            // Other islands are replaced by unknown ones instead of being left out, so the current
            // one keeps the place of its index.
            if (config.ID == model.GetCurrentLocation())
            {
                // Gets no callbacks, so a tap on it does nothing.
                islands.Add(CreateKnown(islands.Count, config, model.GetRecord(config.ID)));
            }
            else
            {
                AddUnknown(islands, 1);
            }
        }

        AddUnknown(islands, MIN_ICON_COUNT - islands.Count);
        return islands;
    }

    private LocationIconItem CreateKnown(
        int index, MergeExpeditionConfig config, LocationRecord record, Action? onClick = null, Action<LocationIconItem>? onEndTimer = null) => new()
        {
            Key = config.Name,
            Id = config.ID,
            Asset = config.Icon,
            Position = PlaceOf(index),
            State = record.State,
            EndTime = record.EndTime,
            Quest = model.GetQuestIcon(config.ID),
            OnClick = onClick,
            OnEndTimer = onEndTimer,
        };

    /// <summary>
    /// Wraps around: index 6 lands on place 0 again, index 7 on place 1.
    /// </summary>
    private static Vector2 PlaceOf(int index) => s_places[index % s_places.Length];

    private void AddUnknown(List<LocationIconItem> islands, int count, bool isAllTold = false)
    {
        for (var i = 0; i < count; i++)
        {
            // The count of the list grows with each addition and so gives the next free place. Id
            // stays empty, which marks the item as unknown.
            islands.Add(new LocationIconItem
            {
                Key = isAllTold ? Untold : ComingSoon,
                Position = PlaceOf(islands.Count),
                State = LocationIconItem.COMING_SOON,
                OnClick = () => onUnknown(isAllTold ? UntoldAnswer : Unknown),
            });
        }
    }
}
