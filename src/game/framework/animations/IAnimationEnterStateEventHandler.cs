/*
 * Receives the event name that AnimationEnterStateEventDispatcher reports for a begun state.
 */
namespace Core.Common.Animations;

public interface IAnimationEnterStateEventHandler
{
    void OnAnimationEnterState(string eventName);
}
