using System.Numerics;

namespace Engine.Input;

/// <summary>One finger on the screen, or the mouse with its left button down.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase)
{
    /// <summary>True when the finger wasn't lifted but taken from the game. That ends gestures, and is no click.</summary>
    public bool IsCancelled { get; init; }

    /// <summary>When the frame began that the player saw, at best, while doing this; see <see cref="Clock.RealTime"/>.</summary>
    public double Seen { get; init; }
}

/// <summary>What a touch did in this frame.</summary>
public enum TouchPhase
{
    /// <summary>It came down.</summary>
    Began,

    /// <summary>It is down and may have moved.</summary>
    Held,

    /// <summary>It was lifted; the next frame no longer knows it.</summary>
    Ended,
}
