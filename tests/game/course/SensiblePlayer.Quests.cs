using Game.Quests;
using Game.Quests.Tasks;
using ItemConfig = Game.Items.ItemConfig;

/// <summary>Sees to what people want.</summary>
internal partial class SensiblePlayer
{
    private static IEnumerable<IQuestTaskModel> Tasks => Get<QuestManager>().Quests
        .OrderBy(quest => quest.Type)
        .ThenBy(quest => quest.Task!.Config.Priority)
        .Select(quest => quest.Task!)
        .Where(task => !task.Record.Complete);

    private static bool IsCooking => Tasks.Any(task => task.Config is RecipeCraftedTaskConfig);

    /// <summary>Does something for the first quest for which there is anything to do.</summary>
    private bool SeeToQuests() => Tasks.ToList().Exists(SeeTo);

    private bool SeeTo(IQuestTaskModel task)
    {
        switch (task)
        {
            case IQuestObjectiveEntity entity:
                return entity.FindTargets(Context.Model!.Map!) is { Count: > 0 } things && Use(things, task);
            case { Config: RecipeCraftedTaskConfig craft }:
                return Craft(craft.Recipe);
            case { Config: MergeFactoryCraftTaskConfig dish }:
                Bake(dish.Recipe);
                return true;
            case { Config: FreeGeneratorCollectTaskConfig gift }:
                return TakeGift(gift.TargetEntity);
            case { Config: ItemAddedTaskConfig wish }:
                if (!wish.Reference.Equals(Get<ItemConfig>().MetaEnergy) || !ServeOrders())
                {
                    LookFor(wish.Reference);
                }

                return true;
            case IQuestObjectiveItem item:
                Obtain(item.ItemReference, ((IQuestObjectiveCount)task).TargetCount);
                return true;
            case IQuestObjectiveLocation place:
                Travel(place.LocationId);
                return true;
            default:
                return false;
        }
    }
}
