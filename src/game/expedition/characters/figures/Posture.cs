using System.Numerics;
using Engine.Motion;
using Game.Location.Extensions;

namespace Game.Expedition.Characters;

/// <summary>
/// What a drawn figure does and where it looks. Each deed is drawn from two sides: "chop" is the animation "chop_down",
/// or "chop_up" of somebody who looks away.
/// </summary>
public sealed class Posture : Component
{
    private const float Narrow = 0.8f;
    private const float HalfTime = 0.06f;

    public required Skeleton Skeleton { get; init; }

    public string Deed { get; private set; } = "";

    /// <summary>Whether the figure looks away from the player.</summary>
    public bool IsUp { get; private set; }

    public bool IsRight => Skeleton.FlipX;

    /// <summary>Whether it brings something along.</summary>
    public bool IsLaden { get; set; }

    /// <summary>Begins a deed, and tells the seconds of one round.</summary>
    public float Begin(string deed, bool loop)
    {
        Deed = deed;
        Skeleton.TrySetAnimation($"{deed}_{(IsUp ? "up" : "down")}", loop, out var duration);
        return duration;
    }

    /// <summary>Looks to a side from now on. Who looked elsewhere comes round while they go on.</summary>
    public void Look(bool isUp, bool isRight)
    {
        if (isUp != IsUp || isRight != IsRight)
        {
            IsUp = isUp;
            Skeleton.FlipX = isRight;
            Skeleton.Transform.LocalScale = new Vector3(Narrow, 1, 1);
            Widen();
        }
    }

    /// <summary>Turns round to a place of the world.</summary>
    public Flow TurnTo(Vector3 place, CancellationToken token)
    {
        var way = place - Transform.Position;
        return Turn(way.Y > 0, way.X >= 0, token);
    }

    /// <summary>Turns round: the figure gets narrow, and then its other side comes into view.</summary>
    public async Flow Turn(bool isUp, bool isRight, CancellationToken token)
    {
        if (isUp == IsUp && isRight == IsRight)
        {
            return;
        }

        await Skeleton.Transform.ScaleTo(new Vector3(Narrow, 1, 1), HalfTime).With(Ease.InQuad).ToFlow(token);
        if (token.IsCancellationRequested)
        {
            // They look elsewhere by now.
            Widen();
            token.ThrowIfCancellationRequested();
        }

        Look(isUp, isRight);
        Begin("idle", loop: true);
        await Flow.Delay(HalfTime, token);
    }

    private void Widen() => Skeleton.Transform.ScaleTo(1, HalfTime).With(Ease.OutQuad);
}
