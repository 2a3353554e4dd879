using Engine.Scenes;

namespace Engine.Motion;

/// <summary>
/// Something that changes over time: a value, or a <see cref="Sequence"/> of such. It runs from the moment it is made
/// and is over for good when it has ended or was killed. <see cref="TweenSettings"/> says what can be set.
/// </summary>
public abstract partial class Tween
{
    // Sums of frame times miss a round second by less than this.
    private const double Tolerance = 1e-6;

    private double _clock;
    private double _time;

    private protected Tween()
    {
        _clock = Now;
        RunningTweens.Current.Add(this);
    }

    /// <summary>False once the tween has ended or was killed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>A paused tween stands still until it is resumed or killed.</summary>
    public bool IsPaused { get; set; }

    /// <summary>What the tween changes; tweens can be found and killed by it.</summary>
    public object? Target { get; internal set; }

    /// <summary>A name or number by which tweens can be killed.</summary>
    public object? Id { get; internal set; }

    /// <summary>Seconds of one round, without the delay.</summary>
    public float Duration { get; private protected set; }

    /// <summary>Seconds since the start, without the delay.</summary>
    public float Elapsed => (float)Math.Clamp(_time - Delay, 0, PlayTime);

    internal Living? Life { get; set; }

    internal float Delay { get; set; }

    internal int Rounds { get; set; } = 1;

    internal LoopType LoopType { get; set; }

    internal bool IsUnscaled
    {
        get;
        set
        {
            field = value;
            _clock = Now;
        }
    }

    /// <summary>Seconds from the start, with the delay, to the end of the last round.</summary>
    internal double Length => Delay + PlayTime;

    /// <summary>True from its first step on, until it is taken back to its start.</summary>
    internal bool IsStarted { get; private set; }

    internal bool IsCompleted { get; private set; }

    private double PlayTime => Rounds < 0 && Duration > 0 ? double.PositiveInfinity : Duration * Math.Max(1, Rounds);

    private double Now => IsUnscaled ? Clock.Current.UnscaledTime : Clock.Current.Time;

    /// <summary>Takes the tween back to its start, where it pauses.</summary>
    public void Rewind()
    {
        IsPaused = true;
        GoToStart();
    }

    /// <summary>One frame of a tween that belongs to no sequence.</summary>
    internal void Update()
    {
        var now = Now;
        var step = now - _clock;
        _clock = now;
        if (StillRuns() && !IsPaused)
        {
            GoTo(_time + step);
        }
    }

    /// <summary>Heeds cancelled waits and the end of the object that it lives with. False when the tween is over.</summary>
    internal bool StillRuns()
    {
        NoticeCancellation();
        if (Life is { IsDestroyed: true })
        {
            Kill();
        }

        return IsAlive;
    }

    /// <summary>Shows a time since the start, delay included. The first arrival at the end is reported.</summary>
    internal void GoTo(double time)
    {
        _time = time;
        var played = time - Delay;
        if (!IsStarted)
        {
            if (played < 0)
            {
                return;
            }

            IsStarted = true;
            Begin();
        }

        var ends = played >= PlayTime - Tolerance;
        if (ends)
        {
            Show(Math.Max(1, Rounds) - 1, Duration);
        }
        else
        {
            var round = Math.Floor(played / Duration);
            Show((int)round, (float)Math.Max(0, played - (round * Duration)));
        }

        if (!ends)
        {
            IsCompleted = false;
        }
        else if (!IsCompleted && IsAlive)
        {
            // First marked, then told: the call may end this very tween.
            IsCompleted = true;
            Completed?.Invoke();
            End();
        }
    }

    /// <summary>Shows the state before the first step, in silence.</summary>
    internal void GoToStart()
    {
        _time = 0;
        if (IsStarted)
        {
            ShowStart();
            IsStarted = false;
            IsCompleted = false;
        }
    }

    /// <summary>Shows the start also of a tween that has not begun.</summary>
    internal virtual void Prepare()
    {
        Begin();
        ShowStart();
    }

    private protected virtual void Begin()
    {
    }

    /// <summary>Shows a moment of a round; both are counted from 0.</summary>
    private protected virtual void Show(int round, float time)
    {
    }

    private protected virtual void ShowStart()
    {
    }
}
