/*
 * Computes the state of a flying object at a point of its motion and writes it to the transform.
 * GetDuration sets how long the motion lasts; at each step Sample joins path, curve offset,
 * rotation, scale and opacity into an AnimationData, which Animate applies. Animation must be set
 * before, as it is read without a check. Both states given to Sample, and the flag given to
 * Animate, must mean the same space, local or world.
 */
using System.Numerics;

namespace Game.Lerp;

public partial class LerpAnimator
{
    /// <summary>How long a motion takes. Speeds in content are tuned to this distance, which mixes two spaces.</summary>
    public float GetDuration(Transform source, ILerpAnimatorTarget target)
    {
        var animation = Animation!;
        // A speed of 0 or less falls back to the fixed time, which also avoids dividing by zero. A
        // distance of 600 at speed 300 takes 2 seconds.
        return animation.IsTimeSourceDistance && animation.Speed > 0
            ? (source.LocalPosition - source.ToLocal(target.Position)).Length() / animation.Speed
            : animation.Time;
    }

    /// <summary>The state on the way from one to another; eases may overshoot 0 and 1.</summary>
    public AnimationData Sample(AnimationData from, AnimationData to, float way)
    {
        var animation = Animation!;
        var path = to.Position - from.Position;
        var offset = GetOffset(path, way);
        // Only the straight part is held at its ends; the curves get the raw value, so at 1.1 the
        // object stays at the target plus whatever offset they give there.
        var progress = Math.Clamp(way, 0, 1);
        // Absolute leaves out the straight part, so the curves alone must carry the object: on a
        // flat path it arrives if the x curve ends at 1 and the y curve at 0.
        var position = animation.MotionMode switch
        {
            MotionMode.Relative => from.Position + (progress * path) + offset,
            MotionMode.Absolute => from.Position + offset,
            _ => from.Position + (progress * path),
        };

        var rotation = from.Rotation;
        if (!animation.DisableRotation)
        {
            var turn = GetNearestRotation(from.Rotation, to.Rotation) - from.Rotation;
            rotation += (progress * turn) + new Vector3(
                animation.RotationCurveX.Evaluate(way),
                animation.RotationCurveY.Evaluate(way),
                animation.RotationCurveZ.Evaluate(way));
        }

        var size = animation.DisableScale ? 1 : animation.ScaleCurveXY.Evaluate(way);
        // The target's scale plays no part: the curve multiplies the starting x and y, and z
        // stays.
        var scale = new Vector3(from.Scale.X * size, from.Scale.Y * size, from.Scale.Z);
        return new AnimationData(position, rotation, scale, from.Alpha + animation.AlphaCurve.Evaluate(way));
    }

    // The x curve runs along the path, the y curve across it.
    private Vector3 GetOffset(Vector3 path, float way)
    {
        var animation = Animation!;
        // With both mirrors on, a path going only left or only down flips the bend; one going both
        // ways flips it twice and keeps it.
        var side = (animation.MirrorHorizontal && path.Y < 0 ? -1 : 1) * (animation.MirrorVertical && path.X < 0 ? -1 : 1);
        var length = path.Length();
        var along = animation.PositionCurveX.Evaluate(way) * length;
        var across = side * animation.PositionCurveY.Evaluate(way) * length;
        // Turns the offset from the path's axes to those of the space. For a path of (0, 10) and a
        // y curve at 0.1, across is 1 and the offset (-1, 0).
        var (sin, cos) = MathF.SinCos(MathF.Atan2(path.Y, path.X));
        return new Vector3(
            (along * cos) - (across * sin),
            (along * sin) + (across * cos),
            animation.PositionCurveZ.Evaluate(way) * length);
    }

    private Vector3 GetNearestRotation(Vector3 from, Vector3 to) => new(
        Animation!.UseNearestRotationX ? from.X + GetNearestRotationDelta(from.X, to.X) : to.X,
        Animation.UseNearestRotationY ? from.Y + GetNearestRotationDelta(from.Y, to.Y) : to.Y,
        Animation.UseNearestRotationZ ? from.Z + GetNearestRotationDelta(from.Z, to.Z) : to.Z);

    private static float GetNearestRotationDelta(float from, float to)
    {
        // Brings the difference into 0 to 360, and the next line takes the shorter way round: from
        // 350 to 10 gives -340, then 20.
        var turn = to - from - (MathF.Floor((to - from) / 360) * 360);
        return turn > 180 ? turn - 360 : turn;
    }

    private static void Animate(AnimationData state, Transform transform, bool local)
    {
        if (local)
        {
            transform.LocalPosition = state.Position;
            transform.LocalEuler = state.Rotation;
        }
        else
        {
            transform.Position = state.Position;
            transform.Euler = state.Rotation;
        }

        transform.LocalScale = state.Scale;
        // Objects without an ILerpAnimatorAlpha move all the same, only without fading.
        transform.SceneObject.Get<ILerpAnimatorAlpha>()?.SetAlpha(state.Alpha);
    }

    /// <summary>A moving object at one moment; rotation in degrees.</summary>
    public readonly record struct AnimationData(Vector3 Position, Vector3 Rotation, Vector3 Scale, float Alpha)
    {
        public static AnimationData Of(Transform transform, bool local) => new(
            local ? transform.LocalPosition : transform.Position,
            local ? transform.LocalEuler : transform.Euler,
            transform.LocalScale,
            Alpha: 0);
    }
}
