/*
 * Writes a log line for each beginning and end of an animator's state, with a marker that tells
 * several such behaviours apart. An IAnimatorDebugInfoProvider on the animated object can add its
 * own text.
 */
using Engine.Motion;

namespace Core.Common.Animations;

/// <summary>Logs when a state begins and when it is left.</summary>
public sealed class DebugStateBehaviour(string marker) : StateBehaviour
{
    public override void OnEnter(Animator animator, AnimatorStateInfo state) => Write("Enter", animator, state);

    public override void OnExit(Animator animator, AnimatorStateInfo state) => Write("Exit", animator, state);

    private void Write(string what, Animator animator, AnimatorStateInfo state)
    {
        // Looked up each time, and optional: without a provider the line simply ends after the
        // marker.
        var provider = animator.SceneObject.Get<IAnimatorDebugInfoProvider>();
        var info = provider is null ? "" : $"({provider.DebugInfo})";
        Log.Info($"[{nameof(DebugStateBehaviour)}]: {what} state {state} ({marker}) {info}");
    }
}
