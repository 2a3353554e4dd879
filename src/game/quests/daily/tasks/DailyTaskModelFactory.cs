/*
 * Maps the type in a record to a model class and, where a class serves several types, to the
 * arguments that set them apart: SpendEnergy and SpendCoins share one class and differ in the
 * item. Create looks up the settings for the type, constructs the model and has the container
 * inject it before handing it out.
 */
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Makes the task that a record stands for. From then on it counts.</summary>
public sealed class DailyTaskModelFactory(Container container, PlayerItems items, DailyTasksConfig config)
{
    public DailyTaskModel Create(DailyTaskRecord record)
    {
        var type = record.DailyTaskType;
        var settings = config.GetConfig(type);
        // A new task type needs an arm here, or Create throws for its records.
        DailyTaskModel task = type switch
        {
            DailyTaskType.CompleteAllTasks => new CompleteAllDailyTaskModel(record, settings),
            DailyTaskType.SpendEnergy => new SpendItemDailyTaskModel(record, settings, items.Energy),
            DailyTaskType.SpendMetaEnergy => new SpendItemDailyTaskModel(record, settings, items.MetaEnergy),
            DailyTaskType.SpendCoins => new SpendItemDailyTaskModel(record, settings, items.Coin),
            DailyTaskType.MergeAnyItems => new MergeItemsDailyTaskModel(record, settings, trackOnlyMaxLevelItems: false),
            DailyTaskType.MergeMaxLevelItem => new MergeItemsDailyTaskModel(record, settings, trackOnlyMaxLevelItems: true),
            DailyTaskType.DestroyEntity => new DestroyEntityDailyTaskModel(record, settings),
            DailyTaskType.CreateLootbox => new ProduceLootBoxDailyTaskModel(record, settings),
            DailyTaskType.ProduceEnergy => new ProduceItemsDailyTaskModel(record, settings, items.Energy),
            DailyTaskType.CollectMetaItems => new CollectMetaItemsTaskModel(record, settings),
            _ => throw new NotImplementedException($"{nameof(DailyTaskModelFactory)} not implemented for {type}"),
        };
        // Constructors don't fill the Inject properties, such as the merge context of
        // MergeItemsDailyTaskModel, so this must come before anyone uses the task.
        container.Inject(task);
        return task;
    }
}
