/*
 * Fixes the order in which all navigation jobs work, while subclasses supply the search and the
 * movement. OnExecuteAsync frees the entity's own cell, awaits TryFindPathAsync, reads the
 * position again and only then calls Go. It returns false if the entity has no position on the map
 * or no path was found.
 */
using Core.Common.Scopes;
using Game.Characters3D.Navigation;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Expedition.Navigation;
using Game.Location;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Finds a way and goes it.</summary>
public abstract class NavigationJob(MoveJob moveJob) : CharacterJob<INavigateJobRunner>
{
    [Inject]
    protected NavigationManager NavigationManager { get; private set; } = null!;

    [Inject]
    protected IExpeditionContext Context { get; private set; } = null!;

    /// <summary>
    /// Looked up on first use and then kept, so the context needs a model with a map by that time.
    /// </summary>
    protected IMap Map => field ??= Context.Model!.Map!;

    protected MoveJob MoveJob => moveJob;

    protected sealed override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token)
    {
        // The scope is disposed after Go has ended: a subclass may use the path during the move
        // but must not keep it.
        using var scope = ListScope<AxialPosition>.Create(out var path);
        var moveType = entity.Behaviour is Character character ? character.MoveType : NavigationMoveType.ByTiles;
        if (!Map.TryGetAxialPosition(entity, out var start))
        {
            return false;
        }

        // The cell that one keeps from others may be the best one for oneself.
        Map.RemoveTileFlags(start, TileFlags.MovementReserved);
        var isFound = await IsFound(TryFindPathAsync(entity, path, moveType, token));

        // Where there was no way, they have been taken to one.
        if (!Map.TryGetAxialPosition(entity, out start))
        {
            return false;
        }

        if (!isFound)
        {
            // Puts back the reservation removed before the search, on the cell where the entity
            // stands now.
            Map.AddTileFlags(start, TileFlags.MovementReserved);
            return false;
        }

        return await Go(entity, start, path, token);
    }

    protected override void OnCancel() => moveJob.Cancel();

    protected abstract Flow<bool> TryFindPathAsync(
        IEntity entity, List<AxialPosition> path, NavigationMoveType moveType, CancellationToken token);

    /// <summary>
    /// The result is read only if the search was not broken off.
    /// </summary>
    private static async Flow<bool> IsFound(Flow<bool> search) => !await IsBrokenOff(search) && search.Result;

    protected abstract Flow<bool> Go(IEntity entity, AxialPosition start, List<AxialPosition> path, CancellationToken token);
}
