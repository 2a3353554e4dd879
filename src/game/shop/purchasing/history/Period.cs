using Core.Analytics;
using Core.Common;

namespace Purchasing.Utils;

/// <summary>A stretch of time that ends now. The positive ones are their length in seconds.</summary>
public enum Period
{
    Undefined = 0,
    Total = -10,
    Today = -20,

    /// <summary>Since the game was started.</summary>
    Runtime = -25,

    /// <summary>Since the player came back to it.</summary>
    Session = -30,
    D1 = 86400,
    D2 = 172800,
    D3 = 259200,
    D4 = 345600,
    D5 = 432000,
    D6 = 518400,
    D7 = 604800,
    D14 = 1209600,
    D15 = 1296000,
    D30 = 2592000,
}

public static class PeriodExtensions
{
    /// <summary>How long the period is now, in seconds.</summary>
    public static long Value(this Period period) => period switch
    {
        Period.Total => long.MaxValue,
        Period.Today => TimeMachine.NowUnixSeconds() - TimeMachine.TotalUnixSeconds(TimeMachine.Today),
        Period.Runtime => (long)Clock.Current.RealTime,
        Period.Session => TimeMachine.NowUnixSeconds() - SessionManager.SessionTimestamp,
        _ => (long)period,
    };
}
