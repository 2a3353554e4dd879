using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction.Systems;
using Game.FlyItems;
using Game.Location;
using Game.UI.Notifications;
using RewardManager;

namespace Game.Expedition.Features.Interaction;

/// <summary>Gives the player what an object holds. It is theirs at once; they see it when the object has gone.</summary>
public sealed class InteractionLootManager
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private global::Core.RewardManager.RewardManager Rewards { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    public void GiveLoot(Entity entity, ILootComponent loot)
    {
        var mapEntity = Context.Model!.Map!.GetEntity(entity.Id)!;

        // Two rewards of one object fly together, when it has gone.
        var goes = mapEntity.TryGetProperty<DestroyReaction>(out _) && !entity.Has<MultipleEntity>() && !entity.Has<IsPermanent>();
        var animation = goes
            ? (entity.TryGet<Animation>(out var earlier) ? earlier.CompletionSource : null) ?? new FlowSource()
            : null;
        var transaction = new Transaction(
            loot.ResolveLoot(),
            ChargingSystem.TransactionSource,
            new LocationTransactionContext(mapEntity.GetPivot(PivotType.Middle).WorldPosition, animation));
        if (!ItemManager.Apply(transaction))
        {
            // There is no room for it on the board: it waits, and comes with the next journey or start.
            Rewards.Add(new RewardItem(transaction));
            NotificationController.Show("ui.merge.hint.no_free_space").SafeForget();
            return;
        }

        entity.Add(new Animation(animation));
        Dispatcher.Dispatch(new ExpeditionEvent(
            ExpeditionEvent.REWARD, mapEntity, transaction, isDestructible: !entity.Has<Upgradable>()));
    }
}
