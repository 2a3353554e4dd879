/*
 * Turns a tap into one of two outcomes. TapExecute first looks for an object, by a timer under the
 * finger and then by the hits in the world; if one is found, ProcessTapToEntity lets it react,
 * checks restrictions, announces the tap and runs its handler if it can be reached. Otherwise
 * ProcessTapToGround sets off a ground effect and asks for a character to walk there. The map is
 * read from Context during the tap, so a model with a map must exist before unlocked taps arrive.
 */
using System.Numerics;
using Core.Localization;
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.EntityComponents.LockedZone;
using Game.Expedition.Entities.Views;
using Game.Expedition.Maps;
using Game.Expedition.Navigation;
using Game.Expedition.Utilities;
using Game.Location.CameraControl;
using Game.Location.Input;
using Game.Processes;
using Game.UI.Notifications;

namespace Game.Expedition;

/// <summary>Makes taps on the map mean something: an object answers, or somebody walks to the place.</summary>
public sealed class ExpeditionsInputModule : IInputModule
{
    public const string HINT_UNREACHABLE = "ui.unreachable.txt";

    private const string HINT_TUTORIAL = "tutor.lock.hint";

    public int Priority => 1;

    /// <summary>Whether all taps are refused, without a word.</summary>
    public bool Locked { get; set; }

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private NavigationManager NavigationManager { get; set; } = null!;

    [Inject]
    private CharactersManager CharactersManager { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    public bool TapExecute(Vector2 screenPosition, IEnumerable<SceneObject> hits)
    {
        if (Locked)
        {
            return false;
        }

        var position = CameraController.GetWorldPosition(screenPosition);
        if ((FindTimed(screenPosition) ?? FindTapped(RaycastUtility.GetComponents<IEntity>(hits), position)) is { } entity)
        {
            // The cast holds because both finders return only entities whose Behaviour is an
            // ITapHandler. The tap counts as used even if the object then refuses it.
            ProcessTapToEntity(entity, (ITapHandler)entity.Behaviour!);
            return true;
        }

        ProcessTapToGround(position);
        return false;
    }

    public bool PointerPressedExecute(Vector2 screenPosition, bool pressed, IEnumerable<SceneObject> hits) => false;

    public bool DragExecute(Vector2 delta, Vector3 worldPosition, Vector2 screenPosition) => false;

    public void Tick()
    {
    }

    public void Reset()
    {
    }

    /// <summary>A timer stands for the object that it hangs over, whatever lies behind it.</summary>
    private IEntity? FindTimed(Vector2 screenPosition)
    {
        RaycastUtility.TryGetUI(screenPosition, out var view);
        // If the timer's object is no longer on the map or takes no taps, the result is null and
        // the hits decide.
        return view is IProcessInlay timer && Context.Model!.Map!.GetEntity(timer.InstanceId) is { Behaviour: ITapHandler } entity ? entity : null;
    }

    private IEntity? FindTapped(IEnumerable<IEntity> hits, Vector3 position)
    {
        var handlers = hits.Where(entity => entity.Behaviour is ITapHandler && !entity.IsInFog()).ToList();

        // Nobody wants to hit those who walk by. What peeps out beside something is meant, not what stands near the finger.
        var (things, point) = (handlers.FindAll(entity => entity.Behaviour is not Character), new Vector2(position.X, position.Y));
        // With a character, a tree and a rock hit in that order, a point inside the rock's look
        // gives the rock, a point in neither look gives the tree, and the character is taken only
        // when no thing was hit.
        var tapped = things.Find(thing => thing.SceneObject.Get<EntityLook>()?.Contains(point) == true)
            ?? things.FirstOrDefault() ?? handlers.FirstOrDefault();
        // tapped is null only when handlers is empty, and then Find never calls LiesIn.
        return handlers.Find(fog => fog.Behaviour is LockedZoneBehaviour && LiesIn(fog, tapped!)) ?? tapped;
    }

    /// <summary>Fog answers for all that lies in it.</summary>
    private bool LiesIn(IEntity fog, IEntity thing)
    {
        var cells = Context.Model!.Map!.GetAxialPositions(fog);
        // Every cell must be covered: a thing on two cells with fog on only one still answers for
        // itself.
        return Context.Model.Map.GetAxialPositions(thing).All(cells.Contains);
    }

    private void ProcessTapToEntity(IEntity entity, ITapHandler handler)
    {
        if (!entity.BlocksRaycasts)
        {
            return;
        }

        // Comes before the checks, so an object that is restricted or out of reach still reacts.
        if (entity.TryGetProperty<TapReaction>(out var reaction))
        {
            reaction.Execute(entity.SceneObject).SafeForget();
        }

        if (RestrictionController.IsRestricted(entity, out var reason))
        {
            Tell(reason == RestrictionReason.Tutorial ? HINT_TUTORIAL : HINT_UNREACHABLE);
            return;
        }

        // Sent before the reach check, so listeners such as SelectionManager hear of unreachable
        // objects too, but not of restricted ones.
        Dispatcher.Dispatch(new TapEvent(TapEvent.ENTITY, entity));
        if (NavigationManager.IsReachable(entity))
        {
            handler.Execute(userInput: true);
        }
        else
        {
            Tell(HINT_UNREACHABLE);
        }
    }

    private void ProcessTapToGround(Vector3 worldPosition)
    {
        var map = Context.Model!.Map!;
        if (ExpeditionRaycastUtility.TryGetEffectEmitter(worldPosition, out var emitter))
        {
            emitter.Emit(worldPosition, map.EffectContainer);
        }

        var cell = map.GetAxialPosition(worldPosition);
        // The early return also skips the WORLD event, so a selection stays. A cell without such a
        // tile goes on to the walk request.
        if (map.HasTileWithoutFlags(cell, TileFlags.MovementRestricted) && NavigationManager.HasObstacleOnWayTo(cell))
        {
            Tell(HINT_UNREACHABLE);
            return;
        }

        CharactersManager.NavigateCharacterToPositionAsync(worldPosition).SafeForget();
        Dispatcher.Dispatch(new SignalEvent(TapEvent.WORLD));
    }

    private void Tell(string key) => NotificationController.Show(new LocalizationText(key)).SafeForget();
}
