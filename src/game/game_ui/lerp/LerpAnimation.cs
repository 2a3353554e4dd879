using Engine.Assets;
using Engine.Motion;

namespace Game.Lerp;

/// <summary>
/// How something flies from its place to a target. The position curves are offsets along, across and out of the path,
/// in lengths of the path.
/// </summary>
public sealed class LerpAnimation : ConfigAsset
{
    public TimeSource TimeSource { get; init; }

    public float Time { get; init; } = 1;

    /// <summary>Units per second, when the distance decides.</summary>
    public float Speed { get; init; } = 1;

    public Ease Easing { get; init; } = Ease.Linear;

    public float RandomDelay { get; init; }

    public float RandomAdditionalDuration { get; init; }

    public MotionMode MotionMode { get; init; }

    public Curve PositionCurveX { get; init; } = new((0, 0));

    public Curve PositionCurveY { get; init; } = new((0, 0));

    public Curve PositionCurveZ { get; init; } = new((0, 0));

    public bool DisableRotation { get; init; }

    public Curve RotationCurveX { get; init; } = new((0, 0));

    public Curve RotationCurveY { get; init; } = new((0, 0));

    public Curve RotationCurveZ { get; init; } = new((0, 0));

    public bool UseNearestRotationX { get; init; }

    public bool UseNearestRotationY { get; init; }

    public bool UseNearestRotationZ { get; init; }

    public bool DisableScale { get; init; }

    public Curve ScaleCurveXY { get; init; } = new((0, 1));

    public Curve AlphaCurve { get; init; } = new((0, 1));

    /// <summary>Bends a path that goes down to the same side as one that goes up.</summary>
    public bool MirrorHorizontal { get; init; } = true;

    /// <summary>Bends a path that goes left to the same side as one that goes right.</summary>
    public bool MirrorVertical { get; init; } = true;

    public bool IsTimeSourceTime => TimeSource == TimeSource.Time;

    public bool IsTimeSourceDistance => TimeSource == TimeSource.Distance;
}
