/*
 * Keeps at most one object selected and shows it through the object's SelectionReaction. A tap on
 * an object moves the selection or renews its time; a tap on the ground, a process added to the
 * object, or Tick after the delay ends it. These ends go through CancelSelection, so the field and
 * the look change together.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;

namespace Game.Expedition.Selection;

/// <summary>Lets the object shine that the player has tapped last, if there is something to do with it.</summary>
public sealed class SelectionManager : ITick, IEventListener, IDisposable
{
    private const double AutoHideDelay = 3;

    /// <summary>
    /// Looked up by exact type as keys of the config's components; other components qualify through
    /// ISelectable.
    /// </summary>
    private static readonly Type[] s_selectableEntityComponents =
        [typeof(InteractionReward), typeof(InteractionComplexReward), typeof(InteractionCost)];

    private IEntity? _selectedEntity;
    private double _selectedAt;
    private bool _disposed;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    public bool IsSelected(IEntity entity) => ReferenceEquals(_selectedEntity, entity);

    [EventHandler(TapEvent.WORLD)]
    public void CancelSelection()
    {
        var selected = _selectedEntity;
        _selectedEntity = null;
        Show(selected, SelectionType.None);
    }

    public void Tick()
    {
        if (_selectedEntity is not null && Clock.Current.RealTime - _selectedAt > AutoHideDelay)
        {
            CancelSelection();
        }
    }

    public void Dispose() => _disposed = true;

    private static void Show(IEntity? entity, SelectionType type)
    {
        if (entity is { IsDestroyed: false } && entity.TryGetProperty<SelectionReaction>(out var reaction))
        {
            reaction.Execute(entity.SceneObject, type).SafeForget();
        }
    }

    [EventHandler(TapEvent.ENTITY)]
    private void OnEntityTap(IEntity entity)
    {
        // A repeated tap only renews the time: tapped at 10 and again at 12, the object stays
        // selected until just after 15.
        if (!IsSelected(entity))
        {
            // The old selection ends even if the new object cannot be selected.
            CancelSelection();
            if (!IsSelectable(entity))
            {
                return;
            }

            _selectedEntity = entity;
            Show(entity, SelectionType.Select);
        }

        _selectedAt = Clock.Current.RealTime;
    }

    [EventHandler(EntityProcessEvent.ADD)]
    private void OnEntityProcessAdd(IEntity? entity)
    {
        if (entity is not null && IsSelected(entity))
        {
            CancelSelection();
        }
    }

    /// <summary>
    /// An object without a Behaviour is refused, as the lifted comparison of null with true is
    /// false.
    /// </summary>
    private bool IsSelectable(IEntity entity)
    {
        var config = entity.EntityConfig;
        return (Array.Exists(s_selectableEntityComponents, config.Components.ContainsKey) || config.HasAny<ISelectable>())
            && entity.Behaviour?.IsPossibleToSelect(Context) == true
            && !EntityProcessManager.HasProcess(entity.InstanceId);
    }
}
