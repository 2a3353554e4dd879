/*
 * Reacts to verified interactions that are linked to a character. The first system marks the
 * character as busy if the interaction takes time; the second sends the character to the object
 * and attaches a WaitCharacter that is completed when the trip ends. Both learn from CharacterLink
 * who is meant.
 */
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Location;
using Game.TamselECS;

namespace Game.Expedition.Features.Characters.Systems;

/// <summary>Who works on something that takes its time can't do anything else meanwhile.</summary>
public sealed class LinkCharactersToProcessSystem(EntityProcessManager entityProcessManager, CharactersManager charactersManager)
    : ReactiveSystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<CharacterLink>().Include<InteractionTime>().Include<InteractionVerified>();

    protected override void Execute(Entity entity)
    {
        var character = entity.Get<CharacterLink>().InstanceId;
        // Being busy is noted in two places, with the process of this entity and with the
        // character itself, and both must name the same one.
        entityProcessManager.AddBusyEntities(entity.Id, [character]);
        charactersManager.SetBusy(character, true);
    }
}

/// <summary>Sends somebody to the object. What happens there waits for them.</summary>
public sealed class RunCharacterActionAnimationSystem(
    CharactersManager charactersManager, EventDispatcher dispatcher, ILocationContext locationContext) : MapEntitySystem
{
    /// <summary>
    /// Read once, when the system is made. Without a source the default token never cancels a trip.
    /// </summary>
    private readonly CancellationToken _leaving = locationContext.CancellationTokenSource?.Token ?? default;

    protected override Filter GetFilter(World world) =>
        world.CreateFilter<CharacterLink>().Include<InteractionVerified>().Exclude<NoAnimation>();

    /// <summary>
    /// Not awaited, so the system moves on while the character is still under way.
    /// </summary>
    protected override void Execute(Entity entity, IEntity mapEntity) =>
        Run(entity, mapEntity, entity.Get<CharacterLink>().InstanceId).SafeForget();

    private async Flow Run(Entity entity, IEntity mapEntity, int character)
    {
        var arrival = new FlowSource();
        // Added before the first await, so the entity already carries the wait when Execute
        // returns.
        entity.Add(new WaitCharacter(character, arrival));
        try
        {
            dispatcher.Dispatch(new CharacterEvent(CharacterEvent.RUN, character, mapEntity));
            await charactersManager.NavigateCharacterToEntityAsync(character, mapEntity, instant: false, _leaving);
        }
        catch (OperationCanceledException)
        {
            // Nobody comes any more, and nobody should wait for them.
        }
        finally
        {
            // Reached on arrival, cancellation and any other failure alike, or those waiting would
            // hang. It says that the trip is over, not that it succeeded.
            arrival.TrySetResult();
        }
    }
}
