/*
 * Is done once the player has collected from the free generator set as TargetEntity, be it while
 * the task runs or before. OnCollected raises Record.Progress for the first case; for the second,
 * IsDone also asks FreeGeneratorManager. Search looks for the same target entity.
 */
using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features;
using Game.Expedition.Features.Events;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Quests.Tasks;

/// <summary>The player is to take what an object gives for nothing. Whoever did so before has done it.</summary>
public sealed class FreeGeneratorCollectTaskConfig : QuestTaskConfig
{
    [Needed]
    private readonly EntityConfig _targetEntity = null!;

    public EntityConfig TargetEntity => _targetEntity;

    public override Type ModelType => typeof(FreeGeneratorCollectTaskModel);
}

public sealed class FreeGeneratorCollectTaskModel(
    QuestReference reference, FreeGeneratorCollectTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<FreeGeneratorCollectTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveSearch
{
    public int CurrentCount => Record.Progress;

    public int TargetCount => 1;

    // It may take hours until there is something to take again.
    protected override bool IsDone => Record.Progress > 0 || FreeGeneratorManager.HasBeenTaken(Config.TargetEntity);

    [Inject]
    private FreeGeneratorManager FreeGeneratorManager { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search() => SearchService.Search<SearchQuestEntityStrategy>(new EntitySearchModel(Config.TargetEntity));

    [EventHandler(FreeGeneratorEvent.COLLECTED)]
    private void OnCollected(IEntity entity)
    {
        // The config object itself is compared, so any entity that carries this config counts,
        // wherever it stands.
        if (ReferenceEquals(entity.EntityConfig, Config.TargetEntity))
        {
            // The record has to change before Check, as IsDone reads it; any progress above 0 is
            // enough.
            Record.Progress++;
            Check();
        }
    }
}
