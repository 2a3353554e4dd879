using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Features.Characters;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.Location.CameraControl;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Starts what needs no tap.</summary>
public sealed class AutoStartInteractionSystem(EntityProcessManager entityProcessManager) : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<AutoStartInteraction>().Exclude<InProcess>();

    protected override void Execute(Entity entity)
    {
        if (!entityProcessManager.HasProcess(entity.Id))
        {
            entity.Add<InteractionVerified>();
        }
    }
}

/// <summary>Lets a confirmed interaction go on, unless the object still has something to do: nobody should pay for that.</summary>
public sealed class UpdateInteractionRequestSystem(EntityProcessManager entityProcessManager) : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionRequest>();

    protected override void Execute(Entity entity)
    {
        if (!entityProcessManager.HasProcess(entity.Id))
        {
            entity.Add<InteractionReady>();
        }
    }
}

/// <summary>Finds somebody for the work before it is paid for.</summary>
public sealed class CheckCharacterRequirementSystem(CharactersManager charactersManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionReady>().Include<CharacterRequirement>().Exclude<InteractionFailed>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var possible = entity.Get<CharacterRequirement>().Characters;
        if (charactersManager.GetFreeCharacter(possible, mapEntity.WorldPosition) is { } character)
        {
            entity.Add(new CharacterLink(character.InstanceId));
        }
        else if (entity.Has<InteractionCost>())
        {
            entity.Add<InteractionFailed>();
            entity.Add(new LackOfCharacters(isComplexInteraction: false));
        }
    }
}

/// <summary>Tells the player that everybody is busy, and shows who it is, or what they wait for: work that is done and wants to be seen.</summary>
public sealed class ShowCharacterOnMapSystem(
    CharactersManager charactersManager,
    NotificationController notificationController,
    MapTooltipController tooltips,
    CameraController camera) : MapEntitySystem
{
    private const float ScrollDuration = 0.5f;

    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionFailed>().Include<LackOfCharacters>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var done = Map.Entities.FirstOrDefault(thing => tooltips.GetActiveTooltip(thing) is ProcessFinishedTooltipModel);
        (done is null
            ? charactersManager.FocusTheMostAppropriateCharacter(entity.Get<CharacterRequirement>().Characters)
            : camera.ScrollToAsync(done.GetPivot(PivotType.Top).WorldPosition, ScrollDuration)).SafeForget();
        notificationController.Show("alert.characters.unavailable").SafeForget();
    }
}
