using System.Numerics;
using Core.Common.Scopes;
using Game.Characters3D.Behavior;
using Game.Expedition.Characters;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Maps;
using Game.Location;
using Game.Location.CameraControl;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Walks or runs along a path. Who is too far away vanishes, and appears where the player sees the rest.</summary>
public sealed partial class MoveJob : CharacterJob<INavigateJobRunner>
{
    // Who has depth turns round in this share of the time for one unit.
    private const float TimeToTurn = 0.7f;

    private AxialPosition _startPosition;
    private IReadOnlyList<AxialPosition> _pathAxialPositions = [];
    private bool _run;
    private bool _allowToTeleportInView;
    private float _moveDurationMultiplier = 1;
    private bool _lazySave;
    private AxialPosition? _lootAtPosition;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    // Whoever is stopped because the player leaves notices it when the model has forgotten the map.
    private IMap Map => field ??= Context.Model!.Map!;

    /// <param name="jobRunner">Who moves.</param>
    /// <param name="startPosition">Where the map has them now.</param>
    /// <param name="path">All cells from the start to the goal; a path that begins elsewhere begins with a jump.</param>
    /// <param name="run">Whether they run.</param>
    /// <param name="allowToTeleportInView">Whether the player may see them jump.</param>
    /// <param name="lazySave">Whether it is enough to remember the new place when an old one was remembered.</param>
    /// <param name="moveDurationMultiplier">How much longer than usual each step takes.</param>
    /// <param name="lookAtPosition">What they turn to in the end.</param>
    public MoveJob Build(
        INavigateJobRunner jobRunner,
        AxialPosition startPosition,
        IReadOnlyList<AxialPosition> path,
        bool run,
        bool allowToTeleportInView,
        bool lazySave,
        float moveDurationMultiplier = 1,
        AxialPosition? lookAtPosition = null)
    {
        JobRunner = jobRunner;
        _startPosition = startPosition;
        _pathAxialPositions = path;
        _run = run;
        _allowToTeleportInView = allowToTeleportInView;
        _lazySave = lazySave;
        _moveDurationMultiplier = moveDurationMultiplier;
        _lootAtPosition = lookAtPosition;
        return this;
    }

    protected override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token)
    {
        var finish = _pathAxialPositions[^1];
        Map.RemoveTileFlags(_startPosition, TileFlags.MovementReserved);
        Map.AddTileFlags(finish, TileFlags.MovementReserved);
        try
        {
            if (!await Move(entity, finish, token))
            {
                StopInPlace(entity, finish);
                return false;
            }
        }
        catch (OperationCanceledException)
        {
            React<ShowImmediateReaction>(entity, token: default).SafeForget();
            StopInPlace(entity, finish);
            return false;
        }

        Map.MoveEntity(entity, finish, setWorldPosition: false, _lazySave);
        if (_lootAtPosition is not { } place)
        {
            Animate(entity, AnimationType.Idle, CharacterAnimationState.Idle, token).SafeForget();
        }
        else if (entity.TryGetProperty<Posture>(out var posture))
        {
            await IsBrokenOff(posture.TurnTo(Map.GetWorldPosition(place), token));
        }
        else if (entity.TryGetProperty<CharacterAnimationBehavior>(out var body))
        {
            body.LookAt(Map.GetWorldPosition(place), token).SafeForget();
        }

        return true;
    }

    private static Flow React<T>(IEntity entity, CancellationToken token)
        where T : BaseActionComponent =>
        entity.TryGetProperty<T>(out var reaction) ? reaction.Execute(entity.SceneObject, token) : Flow.Completed;

    private async Flow<bool> Move(IEntity entity, AxialPosition finish, CancellationToken token)
    {
        using var scope = ListScope<AxialPosition>.Create(out var cells);
        var here = _startPosition;
        if (PreparePathPositions(cells, finish) && cells[0] != here)
        {
            here = cells[0];
            await FadeOutTransition(entity, token);
            entity.WorldPosition = Map.GetWorldPosition(here);
            React<ShowReaction>(entity, token: default).SafeForget();
        }

        var secondsPerUnit = _moveDurationMultiplier * (_run ? JobRunner.CellRunDuration : JobRunner.CellMoveDuration);
        (bool IsUp, bool IsRight)? direction = null;
        entity.TryGetProperty<CharacterAnimationBehavior>(out var body);
        foreach (var cell in cells)
        {
            var place = Map.GetWorldPosition(cell);
            var way = place - entity.WorldPosition;

            // Who was stopped between two cells needn't go back to the first of them, unless it is all they want.
            if ((cell == here && cells.Count > 1) || way == Vector3.Zero)
            {
                continue;
            }

            var next = (IsUp: way.Y > 0, IsRight: way.X >= 0);
            if (direction is null && entity.TryGetProperty<Posture>(out var posture))
            {
                await posture.Turn(next.IsUp, next.IsRight, token);
            }

            if (direction != next)
            {
                direction = next;
                Animate(entity, ChooseAnimation(next.IsUp, next.IsRight), token)?.SafeForget();
            }

            if (body is not null && !token.IsCancellationRequested)
            {
                var state = _run ? CharacterAnimationState.Run : CharacterAnimationState.Walk;
                body.Execute(state, entity.WorldPosition, place, secondsPerUnit * TimeToTurn, token).SafeForget();
            }

            if (await MoveEntityPosition(entity, way.Length() * secondsPerUnit, place, token))
            {
                return false;
            }
        }

        return !token.IsCancellationRequested;
    }

    private AnimationType ChooseAnimation(bool isUp, bool isRight) => (_run, isUp, isRight) switch
    {
        (false, true, false) => AnimationType.WalkUpLeft,
        (false, true, true) => AnimationType.WalkUpRight,
        (false, false, false) => AnimationType.WalkDownLeft,
        (false, false, true) => AnimationType.WalkDownRight,
        (true, true, false) => AnimationType.RunUpLeft,
        (true, true, true) => AnimationType.RunUpRight,
        (true, false, false) => AnimationType.RunDownLeft,
        (true, false, true) => AnimationType.RunDownRight,
    };

    private Flow FadeOutTransition(IEntity entity, CancellationToken token) =>
        JobRunner.IsVisible ? React<HideReaction>(entity, token) : React<HideImmediateReaction>(entity, token);

    /// <summary>One step. True when it was cut short.</summary>
    private static async Flow<bool> MoveEntityPosition(IEntity entity, float moveDuration, Vector3 worldPosition, CancellationToken token)
    {
        var start = entity.WorldPosition;
        var elapsed = 0f;

        // One wait for the whole step: a wait in each frame would leave garbage in each frame.
        await Flow.WaitUntil(MoveOn);
        return token.IsCancellationRequested;

        bool MoveOn()
        {
            if (token.IsCancellationRequested)
            {
                return true;
            }

            elapsed += Clock.Current.Delta;
            var isThere = elapsed >= moveDuration;
            entity.WorldPosition = isThere ? worldPosition : Vector3.Lerp(start, worldPosition, elapsed / moveDuration);
            return isThere;
        }
    }

    /// <summary>Nobody comes to the goal any more, and the map must know where they stand instead.</summary>
    private void StopInPlace(IEntity entity, AxialPosition finish)
    {
        Map.RemoveTileFlags(finish, TileFlags.MovementReserved);
        if (entity.IsDestroyed)
        {
            return;
        }

        // An object's place is the lowest corner of its cell, but people stand in the middle.
        var middle = (Map.GetWorldPosition(new AxialPosition(1, 1)) - Map.GetWorldPosition(AxialPosition.Zero)) / 2;
        var cell = Map.GetAxialPosition(entity.WorldPosition + middle);
        Map.MoveEntity(entity, cell, setWorldPosition: false, _lazySave);
        Map.AddTileFlags(cell, TileFlags.MovementReserved);
    }
}
