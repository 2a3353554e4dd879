using Core.Common;
using Engine.Platform;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Counts down in a label, second by second. The text at zero can be another one.</summary>
public sealed class Timer : Component, ILateUpdate
{
    private Func<long>? _countdown;
    private Func<long, string>? _formatter;
    private long _seconds;
    private bool _completed;

    /// <summary>Raised when another number is shown.</summary>
    public event Action<Timer>? TimerUpdate;

    /// <summary>Raised once each time the countdown reaches zero.</summary>
    public event Action<Timer>? TimerComplete;

    /// <summary>The label; the one beside it, unless another is given.</summary>
    public Label? Target { get; set; }

    /// <summary>Shown in the place of a zero.</summary>
    public LocalizationModule? Locale { get; set; }

    /// <summary>Counts from now, on the clock of the game's deadlines.</summary>
    public Timer Countdown(long seconds, Func<long, string> formatter)
    {
        var finish = TimeMachine.NowUnixSeconds() + seconds;
        return Countdown(() => finish - TimeMachine.NowUnixSeconds(), formatter);
    }

    /// <summary>Shows what the function says, for as long as it takes.</summary>
    public Timer Countdown(Func<long> countdown, Func<long, string> formatter)
    {
        _formatter = formatter;
        _completed = false;
        _countdown = countdown;
        Count();
        ShowSeconds();
        return this;
    }

    /// <summary>Shows a duration that doesn't pass.</summary>
    public void SetIdle(long duration, Func<long, string> formatter)
    {
        _seconds = duration;
        _formatter = formatter;
        _countdown = null;
        ShowSeconds();
    }

    /// <summary>Stops; the last text stays.</summary>
    public void Reset() => _countdown = null;

    void ILateUpdate.LateUpdate() => Count();

    protected override void OnEnable() => Application.Current.FocusChanged += OnFocus;

    protected override void OnDisable()
    {
        Application.Current.FocusChanged -= OnFocus;
        _completed = false;
    }

    private void OnFocus(bool hasFocus) => Count();

    private void Count()
    {
        if (_countdown is null)
        {
            return;
        }

        var remaining = _countdown();
        var seconds = Math.Max(0, remaining);
        if (seconds != _seconds)
        {
            _seconds = seconds;
            ShowSeconds();
            TimerUpdate?.Invoke(this);
            _completed = false;
        }

        if (remaining <= 0 && !_completed)
        {
            _completed = true;
            TimerComplete?.Invoke(this);
        }
    }

    private void ShowSeconds()
    {
        if (_seconds == 0 && !string.IsNullOrEmpty(Locale?.Key))
        {
            Locale.Localize();
        }
        else if ((Target ??= SceneObject?.Get<Label>()) is { } target && _formatter is not null)
        {
            target.Text = _formatter(_seconds);
        }
    }
}
