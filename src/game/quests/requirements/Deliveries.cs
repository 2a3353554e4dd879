using Core.Items;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;

namespace Game.Quests;

/// <summary>Counts what is to be brought to objects of the map. Energy is never brought.</summary>
public sealed class Deliveries
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private Items.ItemConfig ItemConfig { get; set; } = null!;

    /// <summary>The pieces that an object wants, in the order of its price.</summary>
    public IEnumerable<ConsumablePack> GetCost(IEntity entity) => entity.EntityConfig.TryGetComponent<InteractionCost>(out var cost)
        ? cost.Packs.OfType<ConsumablePack>().Where(pack => !pack.Reference.Equals(ItemConfig.Energy))
        : [];

    /// <summary>What is still to be brought to the objects of a task; nothing when they only cost energy.</summary>
    public IReadOnlyList<ConsumablePack> GetMissing(IQuestObjectiveEntity task) =>
        [.. GetMissing(task.FindTargets(Context.Model!.Map!), task.GetTimesLeft())];

    /// <summary>
    /// What so many of these objects still want, without what they have got already. They are of one kind. A piece of
    /// which nothing is missing counts 0.
    /// </summary>
    public IEnumerable<ConsumablePack> GetMissing(IReadOnlyList<IEntity> entities, int times) => entities.Count == 0 || times == 0
        ? []
        : GetCost(entities[0]).Select(pack => new ConsumablePack(
            pack.Reference, Math.Max(0, pack.Amount * (times - entities.Count(entity => HasGot(entity, pack.Reference))))));

    public bool HasGot(IEntity entity, ItemReference item) =>
        Context.Model!.Record.GetCollectedItems(entity.InstanceId).Contains(item);
}
