using System.Numerics;
using Engine.Motion;

namespace Game.Expedition.Characters;

/// <summary>Turns a drawn figure round: it gets narrow, and then its other side comes into view.</summary>
public sealed class FigureTurn : Component
{
    private const float Narrow = 0.25f;
    private const float HalfTime = 0.06f;

    public required Skeleton Skeleton { get; init; }

    /// <summary>Looks to a place of the world.</summary>
    public Flow LookAt(Vector3 place, CancellationToken token)
    {
        var way = place - Transform.Position;
        return Face(way.Y > 0, way.X >= 0, token);
    }

    public async Flow Face(bool isUp, bool isRight, CancellationToken token)
    {
        if (isUp == Act.LooksUp(Skeleton) && isRight == Skeleton.FlipX)
        {
            return;
        }

        var figure = Skeleton.Transform;
        try
        {
            await figure.ScaleTo(new Vector3(Narrow, 1.02f, 1), HalfTime).With(Ease.InQuad).ToFlow(token);
            if (token.IsCancellationRequested)
            {
                // Something else moves the figure by now.
                return;
            }

            Skeleton.FlipX = isRight;
            Skeleton.SetAnimation(Act.Name("idle", isUp), loop: true);
            await figure.ScaleTo(1, HalfTime).With(Ease.OutQuad).ToFlow(token);
        }
        finally
        {
            figure.LocalScale = Vector3.One;
        }
    }
}
