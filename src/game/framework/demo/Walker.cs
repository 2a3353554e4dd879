using System.Numerics;
using Engine.Drawing;
using Engine.Motion;

namespace Game.Demo;

/// <summary>Leads a figure from stop to stop, round and round.</summary>
public sealed class Walker : Component
{
    // The length of its steps: any faster, and the feet would slide.
    private const float Speed = 1.05f;

    /// <summary>Points of the world, at the first of which it begins.</summary>
    public required IReadOnlyList<Vector2> Stops { get; init; }

    protected override void OnStart() => Walk().SafeForget();

    private async Flow Walk()
    {
        var skeleton = SceneObject.Get<Skeleton>()!;
        var group = SceneObject.Get<SortingGroup>()!;
        Transform.Position = new Vector3(Stops[0], 0);
        for (var next = 1; this.IsAlive(); next = (next + 1) % Stops.Count)
        {
            var stop = new Vector3(Stops[next], 0);
            var way = stop - Transform.Position;
            skeleton.FlipX = way.X > 0;
            skeleton.SetAnimation(way.Y > 0 ? "walk_up" : "walk_down", loop: true);
            await Transform.MoveTo(stop, way.Length() / Speed)
                .With(Ease.Linear)
                .OnStep(() => group.SortingOrder = Harbour.DepthOf(Transform.Position));
        }
    }
}
