namespace Game.Expedition.Advisor;

/// <summary>A hand that points at an anchor of the canvas.</summary>
/// <param name="key">Whose hand it is.</param>
/// <param name="anchor">The anchor's name.</param>
/// <param name="rotation">Degrees.</param>
/// <param name="hard">Whether the player must follow it.</param>
public sealed class TutorialUiHandModel(object key, string anchor, float rotation, bool hard)
{
    public object Key { get; } = key;

    public string Anchor { get; } = anchor;

    public float Rotation { get; } = rotation;

    public bool Hard { get; } = hard;

    /// <summary>Whether the hand goes by itself, after so many <see cref="Clicks"/>.</summary>
    public bool AutoClose { get; init; }

    public int Clicks { get; init; }
}
