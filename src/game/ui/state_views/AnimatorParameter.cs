/*
 * Pairs the name of an animator parameter with a typed value, so that code holding the abstract
 * record can apply it without knowing the type. Each sealed record calls the animator's setter for
 * its own kind of value.
 */
using Engine.Motion;

namespace Core.UI.StateView;

/// <summary>A parameter of an animator, with the value that it gets.</summary>
public abstract record AnimatorParameter(string Name)
{
    public abstract void Apply(Animator animator);
}

public sealed record BoolAnimatorParameter(string Name, bool Value) : AnimatorParameter(Name)
{
    public override void Apply(Animator animator) => animator.SetBool(Name, Value);
}

public sealed record IntAnimatorParameter(string Name, int Value) : AnimatorParameter(Name)
{
    public override void Apply(Animator animator) => animator.SetInteger(Name, Value);
}

public sealed record FloatAnimatorParameter(string Name, float Value) : AnimatorParameter(Name)
{
    public override void Apply(Animator animator) => animator.SetFloat(Name, Value);
}
