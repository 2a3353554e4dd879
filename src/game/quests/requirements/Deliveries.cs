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

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    /// <summary>The pieces that an object wants, in the order of its price.</summary>
    public IEnumerable<ConsumablePack> GetCost(IEntity entity) =>
        GetPrice(entity).OfType<ConsumablePack>().Where(pack => !pack.Reference.Equals(ItemConfig.Energy));

    /// <summary>The objects that the player still has to work on for a task. Those that they have paid for or begun with come first.</summary>
    public IReadOnlyList<IEntity> FindTargets(IQuestObjectiveEntity task) =>
        [.. task.FindTargets(Context.Model!.Map!).OrderByDescending(IsPaid).ThenByCollectedItems(Context).Take(task.GetTimesLeft())];

    /// <summary>All objects with any of which the player may go on, now that they have paid for one; none when that was the last.</summary>
    public IReadOnlyList<IEntity> FindNext(IQuestObjectiveEntity task, IEntity paid)
    {
        var targets = task.FindTargets(Context.Model!.Map!);
        var open = targets.Where(target => target != paid && !IsPaid(target)).ToList();
        return targets.Count - open.Count < task.GetTimesLeft() ? open : [];
    }

    /// <summary>What is still to be brought to these; nothing when they only cost energy.</summary>
    public IReadOnlyList<ConsumablePack> GetMissing(IQuestObjectiveEntity task) => [.. GetMissing(FindTargets(task), task.GetTimesLeft())];

    /// <summary>
    /// What so many of these objects still want, or all if there are fewer, without what they have got already. They are of
    /// one kind. A piece of which nothing is missing counts 0.
    /// </summary>
    public IEnumerable<ConsumablePack> GetMissing(IReadOnlyList<IEntity> entities, int times)
    {
        var wanted = Math.Min(times, entities.Count);
        return wanted < 1
            ? []
            : GetCost(entities[0]).Select(pack => new ConsumablePack(
                pack.Reference, Math.Max(0, pack.Amount * (wanted - entities.Count(entity => HasGot(entity, pack.Reference))))));
    }

    /// <summary>Whether an object is still to be paid for, and the player has all that it wants, with the energy.</summary>
    public bool CanPay(IEntity entity) => !IsPaid(entity)
        && ItemManager.Check(GetPrice(entity).Where(pack => !HasGot(entity, pack.Reference)), negate: true);

    public bool HasGot(IEntity entity, ItemReference item) =>
        IsPaid(entity) || Context.Model!.Record.GetCollectedItems(entity.InstanceId).Contains(item);

    /// <summary>Whether the work goes on for which the player has given everything. What was given is forgotten by then.</summary>
    public bool IsPaid(IEntity entity) => Context.Model!.Record.IsGone(entity.InstanceId)
        || (EntityProcessManager.TryGetProcessItem(entity.InstanceId, out var process) && !process.IsCooldown);

    private static IReadOnlyList<IPack> GetPrice(IEntity entity) =>
        entity.EntityConfig.TryGetComponent<InteractionCost>(out var cost) ? cost.Packs : [];
}
