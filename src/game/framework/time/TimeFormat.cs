namespace Core.Common;

public enum TimeFormat
{
    /// <summary>Days, hours, minutes and seconds with two digits each.</summary>
    dd_hh_mm_ss,

    /// <summary>The largest unit, and the next one unless that is zero.</summary>
    d_h_m_s_short,

    /// <summary>Seconds since 1970 as a sortable date and time.</summary>
    u,

    /// <summary>Seconds since 1970 as a short date and time of the current culture.</summary>
    g,
}
