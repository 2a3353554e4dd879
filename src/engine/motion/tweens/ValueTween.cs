namespace Engine.Motion;

/// <summary>A <see cref="Tween"/> that leads a value from where it is, when the tween begins, to an end.</summary>
public abstract class ValueTween : Tween
{
    private protected ValueTween()
    {
    }

    private protected Easing Easing { get; private set; }

    private protected bool IsRelative { get; private set; }

    /// <summary>Moves along this ease or curve.</summary>
    public ValueTween With(Easing easing)
    {
        Easing = easing;
        return this;
    }

    /// <summary>Adds the end value to the value at the start, in place of going to it.</summary>
    public ValueTween Relative()
    {
        IsRelative = true;
        return this;
    }
}

/// <summary>Leads one property of one target.</summary>
internal sealed class ValueTween<TTarget, TValue> : ValueTween
    where TTarget : class
{
    private readonly TTarget _target;
    private readonly Func<TTarget, TValue> _get;
    private readonly Action<TTarget, TValue> _set;
    private readonly Blend<TValue> _blend;
    private readonly TValue _goal;
    private (TValue Start, TValue End)? _way;

    public ValueTween(
        TTarget target,
        Func<TTarget, TValue> get,
        Action<TTarget, TValue> set,
        TValue goal,
        float duration,
        Blend<TValue> blend)
    {
        (_target, _get, _set, _goal, _blend) = (target, get, set, goal, blend);
        Duration = Math.Max(0, duration);
    }

    private protected override void Begin()
    {
        if (_way is null)
        {
            var start = _get(_target);
            _way = (start, IsRelative ? _blend.Add(start, _goal) : _blend.Aim(start, _goal));
        }
    }

    private protected override void Show(int round, float time)
    {
        var progress = Duration > 0 ? time / Duration : 1;
        if (LoopType == LoopType.Yoyo && round % 2 == 1)
        {
            progress = 1 - progress;
        }

        var (start, end) = _way!.Value;
        var way = Easing.At(progress) + (LoopType == LoopType.Incremental ? round : 0);
        _set(_target, way switch
        {
            0 => start,
            1 => end,
            _ => _blend.Mix(start, end, way),
        });
    }

    private protected override void ShowStart() => _set(_target, _way!.Value.Start);
}
