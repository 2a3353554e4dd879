namespace Engine.Motion;

/// <summary>
/// The way from 0 to 1 that a motion takes: an <see cref="Ease"/>, a drawn <see cref="Curve"/> or a function.
/// Left out, it is <see cref="Ease.OutQuad"/>.
/// </summary>
public readonly struct Easing
{
    private const float BackOvershoot = 1.70158f;

    private readonly Ease _ease;
    private readonly Func<float, float>? _function;

    private Easing(Ease ease) => _ease = ease;

    private Easing(Func<float, float> function) => _function = function;

    /// <summary>One of the usual ways.</summary>
    public static implicit operator Easing(Ease ease) => new(ease);

    /// <summary>A way drawn by hand; without a curve, the usual one.</summary>
    public static implicit operator Easing(Curve? curve) => curve is null ? default : new(curve.Evaluate);

    /// <summary>A way that is worked out. It should lead from 0 to 1, or back to 0 for a shake.</summary>
    public static implicit operator Easing(Func<float, float> function) => new(function);

    /// <summary>How far the motion has come when this share of its time, from 0 to 1, has passed.</summary>
    public float At(float time) => _function is null ? At(_ease, time) : _function(time);

    private static float At(Ease ease, float time)
    {
        if (time is <= 0 or >= 1)
        {
            return time <= 0 ? 0 : 1;
        }

        switch (ease)
        {
            case Ease.Linear:
                return time;
            case Ease.Unset:
                return At(Ease.OutQuad, time);
            case >= Ease.Flash:
                return Flash(ease, time);
        }

        // From 2 on, the eases come in threes: In, Out, InOut. Out is In seen from its end.
        var kind = ((int)ease - 2) / 3;
        return (((int)ease - 2) % 3) switch
        {
            0 => In(kind, time),
            1 => 1 - In(kind, 1 - time),
            _ => time < 0.5f ? In(kind, 2 * time) / 2 : 1 - (In(kind, 2 - (2 * time)) / 2),
        };
    }

    private static float In(int kind, float time) => kind switch
    {
        0 => 1 - MathF.Cos(time * MathF.PI / 2),
        >= 1 and <= 4 => MathF.Pow(time, kind + 1),
        5 => MathF.Pow(2, 10 * (time - 1)),
        6 => 1 - MathF.Sqrt(1 - (time * time)),
        7 => -MathF.Pow(2, 10 * (time - 1)) * MathF.Sin((time - 1.075f) * MathF.Tau / 0.3f),
        8 => time * time * (((BackOvershoot + 1) * time) - BackOvershoot),
        _ => 1 - Bounce(1 - time),
    };

    // A ball that falls once and hops three times, each hop half as long as the one before.
    private static float Bounce(float time)
    {
        const float Unit = 2.75f;
        var (top, floor) = (time * Unit) switch
        {
            < 1f => (0f, 0f),
            < 2f => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        var fall = (time * Unit) - top;
        return (fall * fall) + floor;
    }

    private static float Flash(Ease ease, float time)
    {
        var part = time * 3 % 2;
        var steady = part > 1 ? 2 - part : part;
        var growing = steady * time;
        var settling = 1 - ((1 - steady) * (1 - time));
        return ease switch
        {
            Ease.InFlash => growing,
            Ease.OutFlash => settling,
            Ease.InOutFlash => growing + ((settling - growing) * time),
            _ => steady,
        };
    }
}
