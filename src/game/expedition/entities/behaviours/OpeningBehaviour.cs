/*
 * Opens an object once its interaction requirement is met. Refresh runs on entering the location,
 * on the creation of an entity and on a level-up; as long as the check fails, it changes nothing.
 * When the check passes, it sets the state to Open, names that state to the StateViewContainer, if
 * there is one, and adds a mark, if there is a picture for it. Nothing here leads back to Closed.
 */
using System.Numerics;
using Core.UI.StateView;
using Engine.Drawing;
using Game.Expedition.Entities.Views;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Maps;
using Game.Location;
using Game.Profile.Events;
using Game.Requirements;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>
/// Lets the player see that an object has opened which waits for something, by its <see cref="InteractionRequirement"/>: it
/// has another picture from then on, or a mark.
/// </summary>
public sealed class OpeningBehaviour : Component, IEntitySubBehaviour, IEventListener, IHasStates
{
    private const float MarkSize = 0.7f;

    private static readonly Vector2 s_aboveTop = new(0, 0.3f);

    private readonly Picture? _mark;
    private OpeningType _state;

    /// <summary>
    /// The names of these values are what the view container receives, so a renamed value is a
    /// renamed state.
    /// </summary>
    public enum OpeningType
    {
        Closed = 0,
        Open = 1,
    }

    public IReadOnlyList<string> States => Enum.GetNames<OpeningType>();

    /// <summary>
    /// False once the object is open. Refresh itself has no check against a second run, which would
    /// add a second mark.
    /// </summary>
    public bool IsListenerActive => !IsDestroyed && _state == OpeningType.Closed;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(EntityEvent.CREATED)]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    private void Refresh()
    {
        var rule = SceneObject.Get<Entity>()!.EntityConfig.GetComponent<InteractionRequirement>();
        if (!RequirementChecker.Check(rule.Requirements))
        {
            return;
        }

        _state = OpeningType.Open;
        SceneObject.Get<StateViewContainer>()?.State = _state.ToString();
        if (_mark is not null)
        {
            AddMark(SceneObject.Get<EntityLook>()!, _mark);
        }
    }

    private static void AddMark(EntityLook look, Picture picture)
    {
        var mark = new SceneObject("Mark");
        // A look 2 high gets its mark at (0, 2.3) from the body.
        Place.Put(mark, look.Body.SceneObject, new Vector2(0, look.Height) + s_aboveTop);
        mark.Transform.LocalScale = new Vector3(MarkSize, MarkSize, 1);
        mark.Add(new SpriteRenderer { Picture = picture });
        mark.Add(new Sway { By = new Vector2(0, 0.12f), Seconds = 0.6f });
    }
}
