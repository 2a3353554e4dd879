/*
 * Turns three expedition events into analytics events. Actions and rewards go through Track, which
 * adds energy, experience and the transaction's payload to the description of the entity; a
 * selection sends the description alone. An action reports only its energy and a reward only its
 * experience, with the other field set to 0.
 */
using Core.Analytics;
using Core.Items;
using Game.Expedition;
using Game.Expedition.Entities;

namespace Game.Analytics;

/// <summary>Reports what the player pays for on the map, what it gives them, and what they look at.</summary>
public sealed class ExplorationTracker
{
    private const string EXPLORATION = "exploration_{0}";
    private const string CLEARING = "clearing_{0}";
    private const string ENTITY_SELECTED = "entity_selected";
    private const string ACTION = "action";
    private const string REWARD = "reward";

    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [EventHandler(ExpeditionEvent.ACTION)]
    private void TrackAction(bool isDestructible, IEntity entity, Transaction? transaction) =>
        Track(ACTION, isDestructible, entity, transaction, energy: AmountOf(transaction, ItemConfig.Energy), experience: 0);

    [EventHandler(ExpeditionEvent.REWARD)]
    private void TrackReward(bool isDestructible, IEntity entity, Transaction? transaction) =>
        Track(REWARD, isDestructible, entity, transaction, energy: 0, experience: AmountOf(transaction, ItemConfig.Experience));

    [EventHandler(ExpeditionEvent.SELECTED)]
    private void TrackSelection(IEntity entity) => KTS.LogEvent(ENTITY_SELECTED, Describe(entity));

    /// <summary>
    /// Takes the first consumable pack of this item and drops its sign, so an amount of -5 is
    /// reported as 5. No transaction, or one without such a pack, gives 0.
    /// </summary>
    private static int AmountOf(Transaction? transaction, ItemReference item) =>
        Math.Abs(transaction?.Packs.OfType<ConsumablePack>().FirstOrDefault(pack => pack.Reference.Equals(item))?.Amount ?? 0);

    private static OrderedDictionary<string, object?> Describe(IEntity entity) => new()
    {
        ["object_id"] = entity.InstanceId,
        ["object_name"] = entity.EntityConfig.Id,
        ["object_x"] = entity.AxialPosition.X,
        ["object_y"] = entity.AxialPosition.Y,
    };

    private void Track(string what, bool isDestructible, IEntity entity, Transaction? transaction, int energy, int experience)
    {
        var report = Describe(entity);
        report["energy"] = energy;
        report["experience"] = experience;
        report["payload"] = transaction?.Payload ?? "";
        // With ACTION, a destructible entity gives clearing_action and any other gives
        // exploration_action.
        KTS.LogEvent(string.Format(null, isDestructible ? CLEARING : EXPLORATION, what), report);
    }
}
