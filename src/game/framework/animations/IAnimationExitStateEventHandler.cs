/*
 * Receives the event name that AnimationExitStateEventDispatcher reports for a left state.
 */
namespace Core.Common.Animations;

public interface IAnimationExitStateEventHandler
{
    void OnAnimationExitState(string eventName);
}
