using System.Numerics;
using Engine.Motion;

namespace Game.Expedition.Maps;

/// <summary>Moves gently to and fro, like a boat at its rope.</summary>
internal sealed class Sway : Component
{
    public Vector2 By { get; init; }

    /// <summary>How long one way takes.</summary>
    public float Seconds { get; init; }

    protected override void OnStart() => Transform
        .MoveLocalTo(Transform.LocalPosition + new Vector3(By, 0), Seconds)
        .With(Ease.InOutSine)
        .Repeat(-1, LoopType.Yoyo);
}
