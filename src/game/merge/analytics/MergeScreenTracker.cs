/*
 * Notes the time in ShowScreen and logs the seconds since then in HideScreen, so the two must be
 * called in that order, once per opening.
 */
using Core.Analytics;
using Core.Common;

namespace Game.Analytics;

/// <summary>Reports how long the merge screen was open.</summary>
public sealed class MergeScreenTracker
{
    private long _openTime;

    [Inject]
    private KTS KTS { get; set; } = null!;

    public void ShowScreen() => _openTime = TimeMachine.NowUnixSeconds();

    public void HideScreen() => KTS.LogEvent("merge_window_close", new()
    {
        ["window_time"] = TimeMachine.NowUnixSeconds() - _openTime,
        ["window_name"] = "MergeScreen",
    });
}
