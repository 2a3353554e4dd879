namespace Game.Location;

/// <summary>How far the player has come in a location, as its record says it.</summary>
public static class LocationState
{
    public const string INITIAL = "initial";
    public const string PENDING_UNLOCK = "pending_unlock";
    public const string ACTIVE_NEW = "new";
    public const string ACTIVE_NOT_PASSED = "not_passed";
    public const string ACTIVE_PASSED = "passed";
    public const string ACTIVE_ON_END_TIMER = "on_end_timer";
    public const string COMPLETE = "complete";
}
