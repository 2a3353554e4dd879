namespace Engine.Motion;

/// <summary>Is told when an animator begins a state and when it leaves it.</summary>
public abstract class StateBehaviour
{
    /// <summary>Name of the event that it raises at the beginning, if it does.</summary>
    public virtual string? EnterEvent => null;

    /// <summary>Name of the event that it raises when the state is left, if it does.</summary>
    public virtual string? ExitEvent => null;

    /// <summary>The state has begun, and its first picture is set.</summary>
    public virtual void OnEnter(Animator animator, AnimatorStateInfo state)
    {
    }

    /// <summary>Another state is about to take its place.</summary>
    public virtual void OnExit(Animator animator, AnimatorStateInfo state)
    {
    }
}
