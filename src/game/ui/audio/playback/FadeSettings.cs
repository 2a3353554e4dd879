using Core.Common;
using Core.Common.Collections;
using Engine.Motion;

namespace Core.Audio;

/// <summary>How a sound comes up or dies away. Its range holds shares of the sound's own volume.</summary>
public readonly struct FadeSettings
{
    [RangeLimit(0, 1)]
    private readonly RangeFloat? _range;
    private readonly float _duration;
    private readonly FadeType _type;
    private readonly Curve? _curve;

    private FadeSettings(RangeFloat range, float duration, FadeType type, Curve? curve)
    {
        _range = range;
        _duration = duration;
        _type = type;
        _curve = curve;
    }

    /// <summary>From the volume at the start to the one at the end.</summary>
    public RangeFloat Range => _range ?? new RangeFloat(1, 1);

    /// <summary>Seconds from one to the other.</summary>
    public float Duration => _duration;

    public FadeType Type => _type;

    /// <summary>The way from 0 to 1, if it has a shape of its own.</summary>
    public Curve? Curve => _curve;

    public bool HasFade => _duration > 0;

    public static FadeSettings Create(float from, float to, float duration) =>
        new(new RangeFloat(from, to), duration, FadeType.SmoothStep, curve: null);

    public static FadeSettings Create(float from, float to, float duration, Curve curve) =>
        new(new RangeFloat(from, to), duration, FadeType.CustomCurve, curve);

    /// <summary>The same from one volume to the other, unless it names its own.</summary>
    internal FadeSettings Or(float from, float to) => new(_range ?? new RangeFloat(from, to), _duration, _type, _curve);

    /// <summary>The share of the way that is done after this many seconds.</summary>
    internal float ShareAt(float time) => _type == FadeType.CustomCurve && _curve is not null
        ? Math.Clamp(_curve.Evaluate(time / _duration), 0, 1)
        : MathAlgorithms.SmoothStep(0, _duration, time);
}

public enum FadeType
{
    SmoothStep = 0,
    CustomCurve = 1,
}
