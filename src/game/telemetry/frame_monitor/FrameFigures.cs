using System.Globalization;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.FrameMonitorIntegration;

/// <summary>Writes into its label how long frames take and how much memory the game's objects do.</summary>
public sealed class FrameFigures : Component, IUpdate
{
    private const double Interval = 0.5;

    private double _start;
    private double _longest;
    private int _frames;

    /// <summary>The monitor: a line at the upper edge of the screen, which lets all taps through.</summary>
    public static SceneObject Build()
    {
        var screen = Ui.New("FrameMonitor").Canvas(SortingLayer.UIOverlay, order: 1003).Untouchable();
        screen.Child("Text").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -8).Size(700, 50).Number(Sizes.Count).Add<FrameFigures>();
        return screen;
    }

    public void Update()
    {
        _frames++;
        _longest = Math.Max(_longest, Clock.Current.UnscaledDelta);
        var passed = Clock.Current.UnscaledTime - _start;
        if (passed < Interval)
        {
            return;
        }

        var megabytes = GC.GetTotalMemory(forceFullCollection: false) >> 20;
        SceneObject.Get<Label>()!.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"{passed / _frames * 1000:0.0} ms, longest {_longest * 1000:0.0} ms, {megabytes} MB");
        (_start, _longest, _frames) = (Clock.Current.UnscaledTime, 0, 0);
    }

    protected override void OnEnable() => _start = Clock.Current.UnscaledTime;
}
