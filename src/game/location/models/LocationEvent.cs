/*
 * Carries the id of the location concerned under one of the type constants; LocationManager
 * dispatches UNLOCK, TIMER_START, FINISH and COMPLETE only after writing the matching state, so
 * listeners already read the new one from the record.
 */
namespace Game.Location;

/// <summary>Something has changed in the life of a location; it has happened already.</summary>
public sealed class LocationEvent(string type, string locationID) : Event(type)
{
    public const string UNLOCK = "LocationEvent.UNLOCK";
    public const string ENTER = "LocationEvent.ENTER";
    public const string ENTERED = "LocationEvent.ENTERED";
    public const string EXITING = "LocationEvent.EXITING";
    public const string EXIT = "LocationEvent.EXIT";
    public const string TIMER_START = "LocationEvent.TIMER_START";
    public const string FINISH = "LocationEvent.FINISH";
    public const string COMPLETE = "LocationEvent.COMPLETE";

    public string LocationID { get; } = locationID;
}
