/*
 * Gives a map entity the behaviour of a building: it answers whether an item fits, and reacts when
 * one hovers above it or is handed over. Most answers are read from the entity's config and the
 * player's profile at each call, while the blocked flag, the collider and the highlight are kept
 * here. Initialisation registers the building with BuildingManager, which searches its list for
 * one that can use an item; stopping takes it out again. Collect only ends the hover and
 * dispatches an event, and leaves the handling of the item to listeners.
 */
using Core.Items;
using Core.PlayerProfile;
using Engine.Drawing;
using Game.Effects;
using Game.Effects.Model;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Selection;
using Game.Location.Actions;
using Game.Location.CameraControl;
using Game.Meta.UI;
using Game.Requirements;
using Game.UI;

namespace Game.Meta.Buildings;

/// <summary>A house of the player's own. Things of the merge board can be handed to it.</summary>
public sealed class Building : EntityBehaviour, ITapHandler, IDirectionMarkerTarget
{
    private readonly EffectKey _highlightEffectKey;
    private readonly IAction? _unblockedAction;
    private readonly IAction? _blockedAction;
    private Shape? _collider;
    private IEffect? _highlightEffect;

    /// <summary>Something that could be handed over hangs above it.</summary>
    public event Action<ItemReference>? ItemEntered;

    public event System.Action? ItemExit;

    public bool IsBlocked { get; private set; }

    public bool IsInCamera => Entity.IsIn(CameraController);

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private BuildingMarkerController BuildingMarkerController { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private BuildingManager BuildingManager { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    public string GetBuildingType() => Entity.EntityConfig.TryGetComponent<IsBuilding>(out var building) ? building.Type : "";

    public bool IsPlaceHolder() => Entity.EntityConfig.HasComponent<IsBuildingPlaceholder>();

    /// <summary>
    /// True once the level in the profile has reached the number of grades: with three grades,
    /// level 3 is the last and level 2 is not. Without BuildingGrades the answer is false.
    /// </summary>
    public bool IsLastGrade() => Entity.EntityConfig.TryGetComponent<BuildingGrades>(out var grades)
        && ProfileManager.Get<BuildingsProfile>().GetBuilding(GetBuildingType()).Level >= grades.Items.Count;

    /// <summary>
    /// A config without InteractionRequirement has nothing to meet, so the blocked flag alone
    /// decides then.
    /// </summary>
    public bool IsUnlocked() => !IsBlocked
        && (!Entity.EntityConfig.TryGetComponent<InteractionRequirement>(out var requirement)
            || RequirementChecker.Check(requirement.Requirements));

    /// <summary>
    /// An item fits if the building is unlocked, has no process under its instance id and lists the
    /// item in WaitMergeItem; without that component nothing fits. The grade is not looked at here,
    /// which is why FindActiveBuilding asks IsLastGrade as well.
    /// </summary>
    public bool IsAppropriateItem(ItemReference item) => IsUnlocked()
        && !EntityProcessManager.HasProcess(InstanceId)
        && Entity.EntityConfig.TryGetComponent<WaitMergeItem>(out var wanted)
        && wanted.Items.Contains(item);

    public Shape? GetCollider() => _collider;

    public void OnItemEntered(ItemReference item)
    {
        Select(SelectionType.Select);
        ItemEntered?.Invoke(item);
    }

    public void OnItemExit()
    {
        Select(SelectionType.None);
        ItemExit?.Invoke();
    }

    public void Collect(ItemReference item)
    {
        // The hover ends first, so the selection is cleared and ItemExit has been raised before
        // the event goes out.
        OnItemExit();
        Dispatcher.Dispatch(new BuildingEvent(BuildingEvent.COLLECT_ITEM, this, item));
    }

    public void TurnOnHighlight() => _highlightEffect = EffectsManager.Play(_highlightEffectKey, Transform, DestroyToken);

    /// <summary>
    /// Does nothing if no highlight has been played yet.
    /// </summary>
    public void TurnOffHighlight() => _highlightEffect?.Kill();

    /// <summary>Lifts the building above the veil of a tutorial.</summary>
    public void TurnOnTutorialHighlight() => SetLayer(SortingLayer.UIOverlay);

    public void TurnOffTutorialHighlight() => SetLayer(SortingLayer.Default);

    public void SetBlocked(bool blocked)
    {
        // The old value is read before it is overwritten, because UNBLOCKED is only for a change
        // from blocked to free. Setting false on a free building runs the unblocked action again
        // but dispatches nothing.
        var wasBlocked = IsBlocked;
        IsBlocked = blocked;
        (blocked ? _blockedAction : _unblockedAction)?.Execute(this, DestroyToken).SafeForget();
        if (wasBlocked && !blocked)
        {
            Dispatcher.Dispatch(new BuildingEvent(BuildingEvent.UNBLOCKED, this));
        }
    }

    public void Execute(bool userInput)
    {
    }

    protected override async Flow OnInitializeAsync(CancellationToken token)
    {
        await base.OnInitializeAsync(token);
        _collider = SceneObject.GetInChildren<Shape>();
        // Registered last, so that whoever finds the building through the manager meets one whose
        // collider has been looked up.
        BuildingManager.Register(this);
    }

    protected override Flow OnStopAsync(CancellationToken token)
    {
        // Taken out before the base stop, so that the manager no longer offers a building that is
        // shutting down.
        BuildingManager.Unregister(this);
        BuildingMarkerController.Hide<BuildingDirectionMarker>();
        return base.OnStopAsync(token);
    }

    private void Select(SelectionType selection)
    {
        if (Entity.TryGetProperty<SelectionReaction>(out var reaction))
        {
            // The reaction is not awaited, so the item events that follow do not wait for it to
            // end.
            reaction.Execute(SceneObject, selection).SafeForget();
        }
    }

    // The parts of a thing are drawn together, so that their layer is the group's.
    private void SetLayer(SortingLayer layer)
    {
        if (SceneObject.Get<SortingGroup>() is { } group)
        {
            group.SortingLayer = layer;
        }
    }
}
