/*
 * Keeps an object's state at Covered until no cloud of the map covers it, and hands the state's
 * name to the StateViewContainer, if there is one. Refresh works it out anew from all entities
 * each time, so it needs no count of clouds.
 */
using Core.UI.StateView;
using Game.Location;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>Lets an object look different while a cloud still watches it.</summary>
public sealed class UnderCloudBehaviour : Component, IEntitySubBehaviour, IEventListener, IHasStates
{
    private UnderCloudType _state;

    public enum UnderCloudType
    {
        Covered = 0,
        Uncovered = 1,
    }

    public IReadOnlyList<string> States => Enum.GetNames<UnderCloudType>();

    public bool IsListenerActive => !IsDestroyed && _state == UnderCloudType.Covered;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [EventHandler(LocationEvent.ENTERED)]
    private void OnEntered() => Refresh();

    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreated(IEntity entity)
    {
        // The event comes for other objects too; only the own creation matters here.
        if (entity.SceneObject == SceneObject)
        {
            Refresh();
        }
    }

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnEntityDestroyed(IEntity entity)
    {
        // One cloud less isn't enough to uncover the object, as another may still cover it, so
        // Refresh asks them all.
        if (entity.Behaviour is Cloud)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        var own = SceneObject.Get<Entity>()!;
        _state = Context.Model!.Map!.Entities.Any(entity => entity.Behaviour is Cloud cloud && cloud.IsCovering(own))
            ? UnderCloudType.Covered
            : UnderCloudType.Uncovered;
        SceneObject.Get<StateViewContainer>()?.State = _state.ToString();
    }
}
