namespace Engine.Motion;

/// <summary>
/// Tweens and calls on one time line. Each value starts from where it is when its turn comes. Played backward, the
/// sequence makes no calls.
/// </summary>
public sealed class Sequence : Tween
{
    // By start; of equal starts, in the order in which they were added.
    private readonly List<Part> _parts = [];
    private float _lastStart;
    private int _round;
    private float _time;

    /// <summary>Plays a tween after everything that is there already.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Plays a tween together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    /// <summary>Plays a tween from this second on.</summary>
    public Sequence Insert(float at, Tween tween)
    {
        if (double.IsInfinity(tween.Length))
        {
            throw new ArgumentException("A tween that never ends can't be part of a sequence.", nameof(tween));
        }

        tween.IsDriven = true;
        _lastStart = at;
        _parts.Insert(_parts.FindLastIndex(part => part.Start <= at) + 1, new Part(at, tween));
        Duration = Math.Max(Duration, at + (float)tween.Length);
        return this;
    }

    /// <summary>Lets some seconds pass.</summary>
    public Sequence Wait(float seconds) => Append(new Pause(seconds));

    /// <summary>Makes a call after everything that is there already.</summary>
    public Sequence Call(Action call) => Append(new Pause(0) { Completed = call });

    /// <summary>Makes a call at this second.</summary>
    public Sequence CallAt(float at, Action call) => Insert(at, new Pause(0) { Completed = call });

    internal override void SkipCalls()
    {
        foreach (var part in _parts)
        {
            part.Tween.SkipCalls();
        }
    }

    internal override void Prepare()
    {
        // Backward, so that a property that changes several times shows the first of its starts.
        for (var i = _parts.Count - 1; i >= 0; i--)
        {
            _parts[i].Tween.Prepare();
        }
    }

    private protected override void Show(int round, float time)
    {
        while (_round < round)
        {
            ShowInRound(Duration);
            if (!IsAlive)
            {
                return;
            }

            _round++;
            if (LoopType != LoopType.Yoyo)
            {
                PlayBack(0);
            }
        }

        ShowInRound(time);
    }

    private protected override void ShowStart()
    {
        PlayBack(0);
        _round = 0;
    }

    private protected override void EndParts(Exception? error)
    {
        foreach (var part in _parts)
        {
            part.Tween.Break(error);
        }
    }

    private void ShowInRound(float time)
    {
        var place = LoopType == LoopType.Yoyo && _round % 2 == 1 ? Duration - time : time;
        if (place >= _time)
        {
            Play(place);
        }
        else
        {
            PlayBack(place);
        }
    }

    // A call may end the sequence, or complete it, in the middle of this.
    private void Play(float time)
    {
        _time = time;
        for (var i = 0; i < _parts.Count && _parts[i].Start <= time && IsAlive; i++)
        {
            var (start, tween) = _parts[i];
            if (tween.IsCompleted)
            {
                continue;
            }

            if (tween.StillRuns())
            {
                tween.GoTo(time - start);
            }
            else if (!_parts.Exists(part => part.Tween is { IsAlive: true } and not Pause))
            {
                // Everything that it moved is gone.
                Kill();
            }
        }
    }

    private void PlayBack(float time)
    {
        _time = time;
        for (var i = _parts.Count - 1; i >= 0; i--)
        {
            var (start, tween) = _parts[i];
            if (!tween.IsAlive)
            {
                continue;
            }

            if (start >= time)
            {
                tween.GoToStart();
            }
            else if (start + tween.Length > time)
            {
                tween.GoTo(time - start);
            }
        }
    }

    private readonly record struct Part(float Start, Tween Tween);

    /// <summary>Lets time pass, and may make a call at its end.</summary>
    private sealed class Pause : Tween
    {
        public Pause(float seconds) => Duration = seconds;

        internal override void SkipCalls() => Completed = null;
    }
}
