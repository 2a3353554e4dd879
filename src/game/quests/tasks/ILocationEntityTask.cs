using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>A task that is done by working on objects of the map, for those who do so in the player's place.</summary>
public interface ILocationEntityTask
{
    /// <summary>The objects to work on; none where any will do.</summary>
    ITagSelector? Selector { get; }

    int Count { get; }
}
