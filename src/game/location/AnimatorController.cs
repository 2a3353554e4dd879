using Engine.Motion;

namespace Game.Location;

/// <summary>Plays states of the animator on the same object, each up to a named event.</summary>
public sealed class AnimatorController : AnimatorWaiter
{
    public void PlayAnimation(string stateName, int layer = 0) => Animator?.Play(stateName, layer);

    public Flow PlayAnimation(string stateName, string eventName, int layer = 0, CancellationToken token = default) =>
        Command(animator => animator.Play(stateName, layer), eventName, token);
}
