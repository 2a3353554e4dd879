namespace Game.Location.Actions;

/// <summary>Which kind of parameter an action sets.</summary>
public enum AnimatorOperation
{
    Trigger = 0,
    Boolean = 1,
    Integer = 2,
    Float = 3,
}
