using Core.Common.Scopes;
using Engine.Motion;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Navigation;
using Game.Location;
using Game.Location.CameraControl;
using Game.Requirements;
using Game.Search;

namespace Game.Expedition.Search.Strategy;

/// <summary>Finds the best of some objects of the map, leads the camera there and offers it, or points at it.</summary>
public abstract class SearchEntityStrategy<T> : SearchStrategy<T>
    where T : class, ISearchModel
{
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

    public override bool Search()
    {
        using var scope = ListScope<IEntity>.Create(out var candidates);
        candidates.AddRange(Context.Model!.Map!.Entities.Where(Filter));
        var inexhaustible = candidates.Where(IsForSeveralUses).MaxBy(GetSearchPriority);
        candidates.RemoveAll(IsForSeveralUses);
        var best = NavigationManager.FindFirstReachableEntity(candidates
            .OrderByDescending(GetEntityPriority)
            .ThenByCollectedItems(Context)
            .ThenByClosestToCamera(CameraController.TargetWorldPosition)
            .ThenBy(entity => entity.EntityConfig.HasComponent<SearchItems>()));
        if ((best ?? inexhaustible) is not { } found)
        {
            return false;
        }

        Highlight(found, GetEntityPriority(found) == PRIORITY_LOCKED);
        return true;
    }

    /// <summary>Whether an object is what the player looks for.</summary>
    protected abstract bool Filter(IEntity entity);

    private static bool IsForSeveralUses(IEntity entity) => entity.EntityConfig.HasComponent<MultipleEntity>();

    private static int GetSearchPriority(IEntity entity) =>
        entity.EntityConfig.TryGetComponent<SearchPriority>(out var priority) ? priority.Priority : int.MaxValue;

    private int GetEntityPriority(IEntity entity) =>
        !entity.EntityConfig.TryGetComponent<InteractionRequirement>(out var requirement)
        || RequirementChecker.Check(requirement.Requirements)
            ? 1
            : PRIORITY_LOCKED;

    private void Highlight(IEntity entity, bool locked)
    {
        if (SearchContext is SearchEntityStrategyContext { Highlight: false })
        {
            return;
        }

        var top = entity.GetPivot(PivotType.Top);
        CameraController.ScrollToAsync(top.WorldPosition, ScrollDuration, Nearby, Ease.InOutQuad).SafeForget();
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
