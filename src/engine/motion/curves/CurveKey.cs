namespace Engine.Motion;

/// <summary>A point through which a <see cref="Curve"/> goes, and its slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn, float SlopeOut)
{
    /// <summary>A point at which the curve finds its own, soft way.</summary>
    public CurveKey(float time, float value)
        : this(time, value, float.NaN, float.NaN)
    {
    }

    /// <summary>A soft point, written as (time, value).</summary>
    public static implicit operator CurveKey((float Time, float Value) point) => new(point.Time, point.Value);
}
