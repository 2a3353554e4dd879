using System.Numerics;

namespace Engine.Input;

/// <summary>One finger on the screen, or the mouse with its left button down.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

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
