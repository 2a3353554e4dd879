namespace Core.Interface.Firebase;

/// <summary>An outside service that counts events by their names.</summary>
public interface IFirebaseManager
{
    void Track(string @event);
}
