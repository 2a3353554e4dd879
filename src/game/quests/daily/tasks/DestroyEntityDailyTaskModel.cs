using Game.DailyTasks.Config;
using Game.DailyTasks.Records;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Counts what the player clears away. What only becomes something better doesn't count.</summary>
public sealed class DestroyEntityDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config) : DailyTaskModel(record, config)
{
    [EventHandler(EntityEvent.REMOVED)]
    private void OnRemoved(IEntity entity)
    {
        if (CheckGameState() && !entity.EntityConfig.HasComponent<Upgradable>())
        {
            AddProgress(1);
        }
    }
}
