/*
 * Moves an object along Way for as long as it exists, and turns its skeleton's animation to match.
 * OnCreate finds the skeleton before OnStart launches the endless loop, which DestroyToken ends.
 */
using System.Numerics;
using Engine.Motion;

namespace Game.Demo;

/// <summary>Walks from place to place and back again, with a rest at each.</summary>
internal sealed class Stroll : Component
{
    // As far as the legs reach in one round of the animation.
    private const float UnitsInSecond = 1.05f;

    private Skeleton _skeleton = null!;

    public required IReadOnlyList<Vector2> Way { get; init; }

    protected override void OnCreate() => _skeleton = SceneObject.GetInChildren<Skeleton>(includeInactive: true)!;

    protected override void OnStart() => WalkForEver().AttachToken(DestroyToken).SafeForget();

    private async Flow WalkForEver()
    {
        _skeleton.SetAnimation("idle_down", loop: true);
        for (var step = 1; ; step++)
        {
            await Flow.Delay(Rng.Range(1.5f, 4), DestroyToken);
            // Counts there and back without resting twice at either end. With 4 places the round
            // is 6 steps, and steps 1 to 6 lead to places 1, 2, 3, 2, 1, 0. Way needs at least two
            // places, or the divisor is 0.
            var index = step % (2 * (Way.Count - 1));
            await WalkTo(Way[Math.Min(index, (2 * (Way.Count - 1)) - index)]);
        }
    }

    private async Flow WalkTo(Vector2 place)
    {
        var way = place - new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        var view = way.Y > 0 ? "up" : "down";
        _skeleton.FlipX = way.X > 0;
        _skeleton.SetAnimation("walk_" + view, loop: true);
        // Linear and timed by distance, so that the feet keep pace with the ground: 2.1 units take
        // 2 seconds.
        await Transform.MoveLocalTo(new Vector3(place, 0), way.Length() / UnitsInSecond).With(Ease.Linear);
        _skeleton.SetAnimation("idle_" + view, loop: true);
    }
}
