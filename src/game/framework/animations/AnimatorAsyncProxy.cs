/*
 * Turns commands to an animator into flows that can be awaited. Each method gives Command an
 * action for the animator, the name of the event to wait for and a token. The states report their
 * events through the two handler methods, which pass them on to OnEvent, so the animator needs a
 * state behaviour that reports the awaited name.
 */
using Engine.Motion;

namespace Core.Common.Animations;

/// <summary>
/// Gives commands to the animator on the same object, each with the event that tells that its purpose is fulfilled.
/// </summary>
public sealed class AnimatorAsyncProxy
    : AnimatorWaiter, IAnimationExitStateEventHandler, IAnimationEnterStateEventHandler
{
    public Flow Play(string stateName, string eventName, int layer = 0, CancellationToken token = default) =>
        Command(animator => animator.Play(stateName, layer), eventName, token);

    public Flow SetTrigger(string triggerName, string eventName, CancellationToken token = default) =>
        Command(animator => animator.SetTrigger(triggerName), eventName, token);

    public Flow SetBool(string parameterName, bool value, string eventName, CancellationToken token = default) =>
        Command(animator => animator.SetBool(parameterName, value), eventName, token);

    public Flow SetInteger(string parameterName, int value, string eventName, CancellationToken token = default) =>
        Command(animator => animator.SetInteger(parameterName, value), eventName, token);

    public Flow SetFloat(string parameterName, float value, string eventName, CancellationToken token = default) =>
        Command(animator => animator.SetFloat(parameterName, value), eventName, token);

    /// <summary>
    /// Beginnings and endings go the same way, so a name used for both isn't told apart.
    /// </summary>
    public void OnAnimationEnterState(string eventName) => OnEvent(eventName);

    public void OnAnimationExitState(string eventName) => OnEvent(eventName);
}
