using Core.UI;
using Game.Location;

namespace Game.Expedition.Advisor;

/// <summary>Something that points the player's way.</summary>
/// <param name="key">Whose pointer it is: everybody has one at a time.</param>
/// <param name="hard">Whether it stays when the player taps elsewhere on the map.</param>
/// <param name="path">The address of its view.</param>
public abstract class AdvisorModel(object key, bool hard, string path) : UIModel(path)
{
    public object Key { get; } = key;

    public bool Hard { get; } = hard;

    /// <summary>Whether it rests while the player is shown something else.</summary>
    public bool GivesWay { get; init; }
}

/// <summary>A pointer that can follow a point of the map and goes by itself.</summary>
/// <param name="path">The address of its view.</param>
/// <param name="key">Whose pointer it is.</param>
/// <param name="pivot">What it follows; none for one that points at the canvas.</param>
/// <param name="duration">Seconds; 0 lets it stay as long as what it points at.</param>
/// <param name="hard">Whether it stays when the player taps elsewhere on the map.</param>
/// <param name="infinite">Whether it never goes by itself.</param>
public class AdvisorPointerModel(string path, object key, IPivot? pivot, float duration, bool hard, bool infinite)
    : AdvisorModel(key, hard, path)
{
    public IPivot? Pivot { get; set; } = pivot;

    public float Duration { get; } = duration;

    public bool Infinite { get; } = infinite;
}
