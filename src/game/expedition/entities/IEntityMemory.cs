namespace Game.Expedition.Entities;

/// <summary>
/// A record that remembers things of the map by their numbers, and forgets those that are gone. A new kind is a record that
/// features get with <see cref="ExpeditionRecord.GetCustom"/>; nothing else has to know of it.
/// </summary>
public interface IEntityMemory
{
    IEnumerable<int> Entities { get; }

    void Forget(int id);
}
