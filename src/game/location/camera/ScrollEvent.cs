using System.Numerics;

namespace Game.Location.CameraControl;

public sealed class ScrollEvent(string type, Vector3 worldPosition, Vector3 delta) : Event(type)
{
    /// <summary>The camera has moved in this frame.</summary>
    public const string PERFORMED = "ScrollEvent.PERFORMED";

    /// <summary>A scroll to a place has ended, there or on the way.</summary>
    public const string COMPLETED = "ScrollEvent.COMPLETED";

    public Vector3 WorldPosition { get; } = worldPosition;

    public Vector3 Delta { get; } = delta;
}
