namespace Game.Lerp;

/// <summary>What decides how long a motion takes.</summary>
public enum TimeSource
{
    Time = 0,
    Distance = 1,
}
