/*
 * Takes the TapTarget component off objects that can't be used yet and tells the player why.
 * Losing that component is the whole refusal, so these systems have to run before those that act
 * on a tap.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Tooltips;
using Game.Requirements;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Ends taps on what the story keeps closed, and says that its time will come.</summary>
public sealed class InteractionLockedSystem(NotificationController notificationController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        if (mapEntity.IsLocked(Context))
        {
            notificationController.Show("ui.quest.locked").SafeForget();
            // InteractionRequirementSystem needs TapTarget, so after this it adds no second
            // message.
            entity.Remove<TapTarget>();
        }
    }
}

/// <summary>Ends taps whose conditions don't hold, and says which one.</summary>
public sealed class InteractionRequirementSystem(RequirementChecker requirementChecker, NotificationController notificationController)
    : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionRequirement>().Include<TapTarget>();

    protected override void Execute(Entity entity)
    {
        var requirement = entity.Get<InteractionRequirement>();
        if (requirementChecker.Check(requirement.Requirements, out var failed))
        {
            return;
        }

        // The object's own message goes before that of the failed requirement. If neither has any
        // text, the tap ends without a word, but it ends all the same.
        var message = requirement.Message.Length > 0 ? requirement.Message : (failed as IRequirementMessage)?.Message;
        if (message is { Length: > 0 })
        {
            notificationController.Show(message).SafeForget();
        }

        entity.Remove<TapTarget>();
    }
}
