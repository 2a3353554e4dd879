/*
 * Answers a search on the map: subclasses say through Filter which entities count, and Search
 * picks one of them. Entities with MultipleEntity are ranked apart from the rest and win only when
 * the rest offer nothing within reach. Show then swaps an unreachable find for the first obstacle
 * on the way, and Highlight scrolls there and either sends a tap or puts up a marker. The result
 * of Search tells whether something was found, even if nothing is shown.
 */
using Core.Common.Scopes;
using Core.Localization;
using Engine.Motion;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Navigation;
using Game.Location;
using Game.Location.CameraControl;
using Game.Requirements;
using Game.Search;
using Game.UI.Notifications;

namespace Game.Expedition.Search.Strategy;

/// <summary>Finds the best of some objects of the map, leads the camera there and offers it, or points at it.</summary>
public abstract class SearchEntityStrategy<T> : SearchStrategy<T>
    where T : class, ISearchModel
{
    /// <summary>
    /// Must stay below the 1 that GetEntityPriority gives to the others, so that locked entities
    /// sort last.
    /// </summary>
    public const int PRIORITY_LOCKED = -1;

    private const float ScrollDuration = 0.3f;
    private const float Nearby = 0.001f;
    private const float MarkerDuration = 2.5f;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private NavigationManager NavigationManager { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    public override bool Search()
    {
        using var scope = ListScope<IEntity>.Create(out var candidates);
        candidates.AddRange(Context.Model!.Map!.Entities.Where(Filter));
        // FirstOrDefault runs the query at once, so this has to come before these entities are
        // removed from the list. Open ones go first, then those with the higher priority.
        var inexhaustible = candidates.Where(IsForSeveralUses).OrderByDescending(IsOpen).ThenByDescending(GetSearchPriority).FirstOrDefault();
        candidates.RemoveAll(IsForSeveralUses);
        // Entities whose requirements are met come first. Among equals the later keys decide, and
        // the last one puts those without SearchItems ahead, as false sorts before true.
        var best = NavigationManager.FindFirstReachableEntity(candidates
            .OrderByDescending(GetEntityPriority)
            .ThenByCollectedItems(Context)
            .ThenByClosestToCamera(CameraController.TargetWorldPosition)
            .ThenBy(entity => entity.EntityConfig.HasComponent<SearchItems>()));
        // A reachable best stays. An unreachable one gives way only to an inexhaustible entity
        // that is open; if that is locked or out of reach as well, best stays. With no best, the
        // inexhaustible one is taken in whatever state, and null means that nothing was found.
        if (best is null || (inexhaustible is not null && !NavigationManager.IsReachable(best) && IsOpen(inexhaustible)))
        {
            best = inexhaustible;
        }

        // Only a SearchEntityStrategyContext with Highlight off keeps this quiet; no context, or
        // one of another type, shows the find.
        if (best is not null && SearchContext is not SearchEntityStrategyContext { Highlight: false })
        {
            Show(best);
        }

        return best is not null;
    }

    /// <summary>Whether an object is what the player looks for.</summary>
    protected abstract bool Filter(IEntity entity);

    private static bool IsForSeveralUses(IEntity entity) => entity.EntityConfig.HasComponent<MultipleEntity>();

    /// <summary>
    /// Without a SearchPriority an entity ranks as int.MaxValue, so no configured number puts
    /// another ahead of it.
    /// </summary>
    private static int GetSearchPriority(IEntity entity) =>
        entity.EntityConfig.TryGetComponent<SearchPriority>(out var priority) ? priority.Priority : int.MaxValue;

    private int GetEntityPriority(IEntity entity) =>
        !entity.EntityConfig.TryGetComponent<InteractionRequirement>(out var requirement)
        || RequirementChecker.Check(requirement.Requirements)
            ? 1
            : PRIORITY_LOCKED;

    private bool IsOpen(IEntity entity) => NavigationManager.IsReachable(entity) && !entity.IsLocked(Context);

    /// <summary>Shows what was found, or what has to be cleared before anybody gets there.</summary>
    private void Show(IEntity found)
    {
        // If no obstacle is found either, the find itself is shown, and without the hint.
        var first = NavigationManager.IsReachable(found) ? found : NavigationManager.FindFirstObstacleOnWayTo(found) ?? found;
        if (first != found)
        {
            NotificationController.Show(new LocalizationText(ExpeditionsInputModule.HINT_UNREACHABLE)).SafeForget();
        }

        // The lock is that of the entity shown: an obstacle may be open though the find behind it
        // is locked.
        Highlight(first, GetEntityPriority(first) == PRIORITY_LOCKED);
    }

    private void Highlight(IEntity entity, bool locked)
    {
        var top = entity.GetPivot(PivotType.Top);
        CameraController.ScrollToAsync(top.WorldPosition, ScrollDuration, Nearby, Ease.InOutQuad).SafeForget();
        // A tap is sent only if the entity can take it now. One that is locked, has no Behaviour,
        // can't be navigated to or is busy with a process gets the marker instead.
        if (!locked
            && entity.Behaviour?.IsPossibleToSelect(Context) == true
            && NavigationManager.CheckNavigationToEntity(entity)
            && !EntityProcessManager.HasProcess(entity.InstanceId))
        {
            Dispatcher.Dispatch(new TapEvent(TapEvent.SEARCH, entity));
        }
        else
        {
            ShowMarkerNextFrame(entity).SafeForget();
        }

        Dispatcher.Dispatch(new SearchEvent(this));
    }

    // The tap that began the search would send it away at once.
    private async Flow ShowMarkerNextFrame(IEntity entity)
    {
        await Flow.NextFrame();
        AdvisorController.ShowMarker(
            new MapArrowModel(entity, entity.GetPivot(PivotType.Top), MarkerDuration, hard: false, rotation: 0));
    }
}
