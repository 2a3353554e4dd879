/*
 * An event told apart by its type string, such as CLOSED.
 */
namespace Game.Profile.Events;

public sealed class LevelUpWindowEvent(string type) : Event(type)
{
    public const string CLOSED = "LevelUpWindowEvent.CLOSED";
}
