namespace Game.Lerp;

/// <summary>Whether the curves bend the straight path, or alone carry the object.</summary>
public enum MotionMode
{
    Relative = 0,
    Absolute = 1,
}
