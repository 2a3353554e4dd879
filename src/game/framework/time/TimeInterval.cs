/*
 * Names the units into which Time splits and labels durations.
 */
namespace Core.Common;

public enum TimeInterval
{
    Day,
    Hour,
    Minute,
    Second,
}
