/*
 * Describes what can be set on an animator: a number, a switch or a trigger, each with a name and
 * a duration. CharacterAnimationBehavior picks one for a state, applies it and waits for its
 * duration.
 */
namespace Game.Characters3D.Behavior;

public enum AnimParamType
{
    Float = 0,
    Int = 1,
    Bool = 2,
    Trigger = 3,
}

/// <summary>Something to tell an animator, and how long that takes to be seen.</summary>
public interface IAnimParam
{
    string Name { get; }

    /// <summary>A number or a switch; a trigger has none.</summary>
    object? Value { get; }

    AnimParamType Type { get; }

    TimeSpan AnimationDuration { get; }
}

public abstract class AnimParam : IAnimParam
{
    private readonly string _name = "";
    private readonly float _duration;

    public string Name => _name;

    /// <summary>
    /// The setter is chosen by the runtime type of this value, not by Type: float, int and bool
    /// each have their own, and anything else fires a trigger. A subclass must therefore return
    /// exactly the type it means.
    /// </summary>
    public abstract object? Value { get; }

    public abstract AnimParamType Type { get; }

    /// <summary>
    /// Kept in seconds; at 0 nobody waits for the animation.
    /// </summary>
    public TimeSpan AnimationDuration => TimeSpan.FromSeconds(_duration);
}

public sealed class AnimFloat : AnimParam
{
    private readonly float _value;

    public override object Value => _value;

    public override AnimParamType Type => AnimParamType.Float;
}

public sealed class AnimInt : AnimParam
{
    private readonly int _value;

    public override object Value => _value;

    public override AnimParamType Type => AnimParamType.Int;
}

public sealed class AnimBool : AnimParam
{
    private readonly bool _value;

    public override object Value => _value;

    public override AnimParamType Type => AnimParamType.Bool;
}

public sealed class AnimTrigger : AnimParam
{
    public override object? Value => null;

    public override AnimParamType Type => AnimParamType.Trigger;
}
