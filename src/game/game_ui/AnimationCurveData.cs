using Engine.Motion;

namespace Game.UI;

/// <summary>A course from 0 to 1, and how many seconds it takes.</summary>
public sealed class AnimationCurveData
{
    public static readonly AnimationCurveData None = new();

    private readonly float _duration;
    private readonly Curve _curve = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public float Duration => _duration;

    public Curve Curve => _curve;
}
