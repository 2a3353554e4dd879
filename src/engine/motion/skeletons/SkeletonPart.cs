using System.Numerics;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>A part of a figure and its place of rest.</summary>
internal sealed class SkeletonPart(Transform transform, bool isOnTop)
{
    private readonly Vector3 _position = transform.LocalPosition;
    private readonly Vector3 _euler = transform.LocalEuler;
    private readonly Vector3 _scale = transform.LocalScale;

    public SceneObject SceneObject => transform.SceneObject;

    /// <summary>Puts the part where a motion has it at this share of a round. Parts on top turn the figure round.</summary>
    public void Pose(PartMotion? motion, float time, float unit, bool isFlipped)
    {
        var x = _position.X + ((motion?.X?.Evaluate(time) ?? 0) * unit);
        var y = _position.Y + ((motion?.Y?.Evaluate(time) ?? 0) * unit);
        var angle = _euler.Z + (motion?.Rotation?.Evaluate(time) ?? 0);
        var side = isFlipped && isOnTop ? -1 : 1;

        transform.LocalPosition = new Vector3(side * x, y, _position.Z);
        transform.LocalEuler = _euler with { Z = side * angle };
        transform.LocalScale = new Vector3(
            side * _scale.X * (motion?.ScaleX?.Evaluate(time) ?? 1),
            _scale.Y * (motion?.ScaleY?.Evaluate(time) ?? 1),
            _scale.Z);
    }
}
