/*
 * Takes the price of an object from the player's items, or marks the entity as failed and says
 * what is lacking. An object without a price is verified directly, and a simple price is taken in
 * one transaction. A complex price is given pack by pack: each item is noted in the object's saved
 * record, and the last system only checks that record. The systems talk through components on the
 * entity, and InteractionFailed shuts it out of all their filters, so the first refusal stands.
 */
using Core.Items;
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Features.Characters;
using Game.Expedition.Features.Interaction.Events;
using Game.FlyItems;
using Game.Location;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>What it takes to charge for an object.</summary>
public abstract class ChargingSystem : MapEntitySystem
{
    public const string TransactionSource = "exploration";

    [Inject]
    protected ItemManager ItemManager { get; private set; } = null!;

    [Inject]
    protected EventDispatcher Dispatcher { get; private set; } = null!;

    /// <summary>
    /// Prices are negated because a transaction takes what is negative: a price of 5 becomes a pack
    /// of -5. The context carries the middle of the object, which is where PriceFlights lets the
    /// pieces land.
    /// </summary>
    protected static Transaction CreateTransaction(IEntity mapEntity, params IEnumerable<IPack> price) => new(
        price.Select(pack => pack.Negate()),
        TransactionSource,
        new LocationTransactionContext(mapEntity.GetPivot(PivotType.Middle).WorldPosition));

    protected static void Fail(Entity entity, IPack lack)
    {
        entity.Add<InteractionFailed>();
        entity.Add(new LackOfResources(lack));
    }

    /// <summary>The next time, what stays costs as much again.</summary>
    protected void ForgetGiven(Entity entity)
    {
        // Items left in the record count as paid, so an object that stays would cost nothing the
        // second time.
        if (entity.Has<MultipleEntity>() || entity.Has<IsPermanent>())
        {
            Context.Model!.Record.RemoveEntityInteractionRecord(entity.Id);
        }
    }

    protected void TellAction(Entity entity, IEntity mapEntity, Transaction? transaction) => Dispatcher.Dispatch(
        new ExpeditionEvent(ExpeditionEvent.ACTION, mapEntity, transaction, isDestructible: !entity.Has<Upgradable>()));
}

public sealed class InteractionFreeSystem : ChargingSystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionReady>().Exclude<InteractionCost>().Exclude<InteractionFailed>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        entity.Add<InteractionVerified>();
        TellAction(entity, mapEntity, transaction: null);
    }
}

/// <summary>Takes a price of one kind at once.</summary>
public sealed class ChargeCostSystem : ChargingSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionReady>()
        .Include<InteractionCost>().Exclude<ComplexInteraction>().Exclude<InteractionFailed>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // A building's window may have taken it already.
        var given = Context.Model!.Record.GetCollectedItems(entity.Id);
        // With wood and stone as the price and wood in the record, only stone is charged.
        var price = entity.Get<InteractionCost>().Packs.Where(pack => !given.Contains(pack.Reference)).ToList();
        var transaction = CreateTransaction(mapEntity, price);
        // The ACTION event is dispatched before Apply takes the items, so Check comes first: a
        // price that can't be paid is refused without the event.
        if (!ItemManager.Check(transaction))
        {
            Fail(entity, price[0]);
            return;
        }

        TellAction(entity, mapEntity, transaction);
        if (!ItemManager.Apply(transaction))
        {
            Fail(entity, price[0]);
        }
        else
        {
            ForgetGiven(entity);
        }
    }
}

/// <summary>Takes one piece of a price of several, and remembers it.</summary>
public sealed class ChargeComplexInteractionSystem(CharactersManager charactersManager, EntityProcessManager entityProcessManager)
    : ChargingSystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionItemReady>().Include<InteractionCost>().Exclude<InteractionFailed>().Exclude<Busy>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var item = entity.Get<InteractionItemReady>().Item;
        var price = entity.Get<InteractionCost>().Packs;
        var record = Context.Model!.Record.GetEntityInteractionRecord(entity.Id);
        // A piece already given, an item that isn't part of the price, or an object with a running
        // process ends this quietly: nothing is taken and nothing is marked as failed.
        if (record.CollectedItems.Contains(item)
            || price.FirstOrDefault(pack => pack.Reference == item) is not { } pack
            || entityProcessManager.HasProcess(entity.Id))
        {
            return;
        }

        // Somebody must be free only for the last piece. With three packs and two items in the
        // record, 2 + 1 equals 3 and the check runs; with one item it doesn't. It stands before
        // the transaction, so a refusal leaves the last piece with the player.
        if (price.Count == record.CollectedItems.Count + 1
            && entity.TryGet<CharacterRequirement>(out var requirement)
            && charactersManager.GetFreeCharacter(requirement.Characters, mapEntity.WorldPosition) is null)
        {
            entity.Add<InteractionFailed>();
            entity.Add(new LackOfCharacters(isComplexInteraction: true));
            return;
        }

        var transaction = CreateTransaction(mapEntity, pack);
        if (!ItemManager.Apply(transaction))
        {
            Fail(entity, pack);
            return;
        }

        // Noted only after Apply has succeeded, so a refused piece still has to be paid. The test
        // for READY below relies on this item being in the record.
        record.AddItem(item);
        Dispatcher.Dispatch(new InteractionEvent(InteractionEvent.FILL, mapEntity));
        TellAction(entity, mapEntity, transaction);
        if (price.All(pack => record.CollectedItems.Contains(pack.Reference)))
        {
            // The event gets a function, so the animation source of the last piece is looked up
            // only when a listener asks for it.
            Dispatcher.Dispatch(new InteractionEvent(
                InteractionEvent.READY, mapEntity, () => transaction.Context.GetAnimationSource(item)));
        }
    }
}

/// <summary>Lets an interaction happen for which all pieces have been given.</summary>
public sealed class FinishComplexInteractionSystem : ChargingSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionReady>()
        .Include<InteractionCost>().Include<ComplexInteraction>().Exclude<InteractionFailed>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Nothing is charged here, as each piece was paid when it was given. If one is missing,
        // the record is left alone and the pieces given so far still count.
        var given = Context.Model!.Record.GetCollectedItems(entity.Id);
        if (entity.Get<InteractionCost>().Packs.FirstOrDefault(pack => !given.Contains(pack.Reference)) is { } missing)
        {
            Fail(entity, missing);
        }
        else
        {
            ForgetGiven(entity);
        }
    }
}
