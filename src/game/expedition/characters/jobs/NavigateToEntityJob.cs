/*
 * Brings an entity to another one, either by running there or, if instant, by setting it straight
 * on the last cell of the path. NavigationJob searches for a path in both cases, so an instant
 * move also fails where no way is found. A run marks the entity's posture as laden until the move
 * is over.
 */
using Game.Characters3D.Navigation;
using Game.Expedition.Characters;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Runs to an object to work on it, with the pieces that it takes, and turns to it.</summary>
public sealed class NavigateToEntityJob(JobFactory jobFactory) : NavigationJob(jobFactory.Create<MoveJob>(isCancelable: false))
{
    private IEntity _targetEntity = null!;
    private bool _instant;

    [Inject]
    private PlayerItems PlayerItems { get; set; } = null!;

    /// <param name="jobRunner">Who goes.</param>
    /// <param name="targetEntity">Where to.</param>
    /// <param name="instant">Whether they are simply there.</param>
    public NavigateToEntityJob Build(INavigateJobRunner jobRunner, IEntity targetEntity, bool instant)
    {
        (JobRunner, _targetEntity, _instant) = (jobRunner, targetEntity, instant);
        return this;
    }

    protected override Flow<bool> TryFindPathAsync(
        IEntity entity, List<AxialPosition> path, NavigationMoveType moveType, CancellationToken token) =>
        NavigationManager.TryFindPathAsync(entity, _targetEntity, path, extensive: true, moveType, token);

    protected override async Flow<bool> Go(IEntity entity, AxialPosition start, List<AxialPosition> path, CancellationToken token)
    {
        if (_instant)
        {
            Map.SetPosition(entity, path[^1], updateWorldPosition: true);
            // The base job has taken the reservation off the old cell and the move job is not used
            // here, so the new cell has to be reserved by hand.
            Map.AddTileFlags(path[^1], TileFlags.MovementReserved);
            return !token.IsCancellationRequested;
        }

        entity.TryGetProperty<Posture>(out var posture);
        // The target is asked with a test that holds for items not among PlayerItems. Without a
        // Posture the right side is not even evaluated.
        posture?.IsLaden = _targetEntity.IsComplexInteraction(item => !PlayerItems.Items.Contains(item));
        MoveJob.Build(
            JobRunner,
            start,
            path,
            run: true,
            allowToTeleportInView: true,
            lazySave: false,
            lookAtPosition: _targetEntity.AxialCenterPosition());
        var hasArrived = await MoveJob.ExecuteAsync();
        // Reset before the result is looked at, so a move that returns false does not leave the
        // posture laden.
        posture?.IsLaden = false;
        // Arriving is not enough: a token cancelled on the way still makes the job fail.
        return hasArrived && !token.IsCancellationRequested;
    }
}
