/*
 * Logs an event at four points of the start, from injection to the STARTED signal, each with the
 * frame number and the clock's real time.
 */
using Core.Analytics;
using Core.Common;

namespace Game.Analytics;

/// <summary>Reports how long the start takes, step by step.</summary>
public sealed class LoadingTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private void TrackInitial() => Track("loading_initial");

    [EventHandler(ApplicationEventSignal.STARTUP)]
    private void TrackStartup() => Track("loading_startup");

    [EventHandler(ApplicationEventSignal.SETUPED)]
    private void TrackSetuped() => Track("loading_setuped");

    [EventHandler(ApplicationEventSignal.STARTED)]
    private void TrackComplete() => Track("loading_complete");

    /// <summary>
    /// The timer is a clock reading, so a step's length is the difference between two events.
    /// </summary>
    private void Track(string step) =>
        KTS.LogEvent(step, new() { ["frame"] = Clock.Current.Frame, ["timer"] = (float)Clock.Current.RealTime });
}
