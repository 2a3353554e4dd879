using System.Numerics;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>Tweens of an object's place, turn and size.</summary>
public static class TransformTweens
{
    /// <summary>Moves to a point of the world.</summary>
    public static ValueTween MoveTo(this Transform transform, Vector3 position, float duration) =>
        Tween.Property(transform, static t => t.Position, static (t, value) => t.Position = value, position, duration);

    /// <summary>Moves to a point within the parent.</summary>
    public static ValueTween MoveLocalTo(this Transform transform, Vector3 position, float duration) =>
        Tween.Property(
            transform, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value, position, duration);

    /// <summary>Walks in straight lines, at an even speed, through points within the parent; it begins at the first.</summary>
    public static ValueTween MoveLocalAlong(this Transform transform, IEnumerable<Vector3> points, float duration)
    {
        var path = new LinearPath(points);
        return Tween.Value(0f, 1f, duration, way => transform.LocalPosition = path.At(way))
            .WithTarget(transform)
            .LiveWith(transform.SceneObject);
    }

    /// <summary>Grows or shrinks to the same scale in width and height.</summary>
    public static ValueTween ScaleTo(this Transform transform, float scale, float duration) =>
        transform.ScaleTo(new Vector3(scale, scale, 1), duration);

    /// <summary>Grows or shrinks to a scale within the parent.</summary>
    public static ValueTween ScaleTo(this Transform transform, Vector3 scale, float duration) =>
        Tween.Property(transform, static t => t.LocalScale, static (t, value) => t.LocalScale = value, scale, duration);

    /// <summary>Changes only the width.</summary>
    public static ValueTween ScaleXTo(this Transform transform, float scale, float duration) =>
        Tween.Property(
            transform,
            static t => t.LocalScale.X,
            static (t, value) => t.LocalScale = t.LocalScale with { X = value },
            scale,
            duration);

    /// <summary>Changes only the height.</summary>
    public static ValueTween ScaleYTo(this Transform transform, float scale, float duration) =>
        Tween.Property(
            transform,
            static t => t.LocalScale.Y,
            static (t, value) => t.LocalScale = t.LocalScale with { Y = value },
            scale,
            duration);

    /// <summary>Turns to an angle within the parent, the shorter way round. Positive degrees turn left.</summary>
    public static ValueTween RotateTo(this Transform transform, float degrees, float duration) =>
        transform.RotateTo(new Vector3(0, 0, degrees), duration);

    /// <summary>Turns to angles within the parent, each the shorter way round.</summary>
    public static ValueTween RotateTo(this Transform transform, Vector3 degrees, float duration) =>
        Tween.Property(
            transform, static t => t.LocalEuler, static (t, value) => t.LocalEuler = value, degrees, duration, Blend.Angles);

    /// <summary>
    /// Swells by this much and swings back to its size. It changes sides ten times a second unless told otherwise;
    /// elasticity says how far it also shrinks, from 0 to 1.
    /// </summary>
    public static ValueTween PunchScale(
        this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) =>
        transform.ScaleTo(punch, duration)
            .Relative()
            .With(Punch.Shape(Math.Max(2, (int)MathF.Round(vibrato * duration)), elasticity));
}
