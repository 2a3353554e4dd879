/*
 * Passes its event name to the IAnimationExitStateEventHandler on the animated object when the
 * state ends. Without such a handler nothing happens.
 */
using Engine.Motion;

namespace Core.Common.Animations;

/// <summary>Reports that the state is being left.</summary>
public sealed class AnimationExitStateEventDispatcher(string eventName) : AnimationEventStateBehaviour(eventName)
{
    public override string ExitEvent => EventName;

    public override void OnExit(Animator animator, AnimatorStateInfo state) =>
        animator.SceneObject.Get<IAnimationExitStateEventHandler>()?.OnAnimationExitState(EventName);
}
