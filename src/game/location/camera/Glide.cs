using System.Numerics;
using System.Runtime.InteropServices;
using Core.Common.Scopes;
using Game.Splines;

namespace Game.Location.CameraControl;

/// <summary>Leads one number softly through some values, each at its time, and then lets go of it.</summary>
internal sealed class Glide
{
    private CatmullRomSpline? _spline;
    private double _start;

    public bool IsRunning => _spline is not null;

    public void Stop() => _spline = null;

    /// <summary>The value in which it will end, or the present one while nothing leads it.</summary>
    public float EndOr(float value) => _spline?.Get(float.MaxValue).X ?? value;

    /// <summary>The value of this moment.</summary>
    public float Lead(float value)
    {
        if (_spline is not { } spline)
        {
            return value;
        }

        var seconds = (float)(Clock.Current.Time - _start);
        if (seconds >= spline.GetTime(spline.Keyframes - 1))
        {
            Stop();
        }

        return spline.Get(seconds).X;
    }

    /// <param name="keys">Values with the seconds after which they are reached.</param>
    public void Start(params ReadOnlySpan<(float Value, float Seconds)> keys)
    {
        var points = new CatmullRomSpline.Point[keys.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            points[i] = new CatmullRomSpline.Point(new Vector3(keys[i].Value, 0, 0), keys[i].Seconds);
        }

        (_spline, _start) = (new CatmullRomSpline(points), Clock.Current.Time);
    }

    /// <summary>
    /// Goes on as the last movement was, slows down evenly, and springs back if it comes to lie beyond the range.
    /// </summary>
    /// <param name="value">The present value.</param>
    /// <param name="step">By how much it changed in each of the last frames.</param>
    /// <param name="frameSeconds">How long these took.</param>
    /// <param name="deceleration">One second divided by this is the time to rest.</param>
    /// <param name="range">Where it may lie.</param>
    public void Release(float value, float step, float frameSeconds, float deceleration, ElasticRange range)
    {
        using var scope = ListScope<(float Value, float Seconds)>.Create(out var keys);
        if (step != 0)
        {
            keys.Add((value - step, -frameSeconds));
        }

        keys.Add((value, 0));
        if (step != 0 && deceleration > 0)
        {
            var speed = step / frameSeconds;
            var free = speed / (2 * deceleration);
            var way = free * Math.Clamp((range.SoftClamp(value + free) - value) / free, 0, 1);
            if (way != 0)
            {
                // Slowing down evenly, three quarters of the way are done in half the time.
                var seconds = 2 * way / speed;
                keys.Add((value + (way * 0.75f), seconds / 2));
                keys.Add((value + way, seconds));
            }
        }

        var (end, time) = keys[^1];
        if (range.Clamp(end) is var rest && rest != end)
        {
            keys.Add((rest, Math.Max(time + 1, 1)));
        }

        if (keys.Count > 1)
        {
            Start(CollectionsMarshal.AsSpan(keys));
        }
        else
        {
            Stop();
        }
    }
}
