/*
 * Passes its event name to the IAnimationEnterStateEventHandler on the animated object when the
 * state begins. Without such a handler nothing happens.
 */
using Engine.Motion;

namespace Core.Common.Animations;

/// <summary>Reports that the state has begun.</summary>
public sealed class AnimationEnterStateEventDispatcher(string eventName) : AnimationEventStateBehaviour(eventName)
{
    public override string EnterEvent => EventName;

    public override void OnEnter(Animator animator, AnimatorStateInfo state) =>
        animator.SceneObject.Get<IAnimationEnterStateEventHandler>()?.OnAnimationEnterState(EventName);
}
