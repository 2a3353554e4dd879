namespace Engine.Motion;

/// <summary>
/// What the end of a waiting flow's token does to the tween, and to the wait. The numbers are used in content.
/// </summary>
public enum TweenCancelBehaviour
{
    /// <summary>The tween stops where it is; the wait ends normally.</summary>
    Kill = 0,

    /// <summary>The tween jumps to its end and reports it; the wait ends normally.</summary>
    KillWithCompleteCallback = 1,

    /// <summary>The tween jumps to its end, without the calls placed in a sequence; the wait ends normally.</summary>
    Complete = 2,

    /// <summary>The tween jumps to its end, with the calls placed in a sequence; the wait ends normally.</summary>
    CompleteWithSequenceCallback = 3,

    /// <summary>The tween goes on; the wait ends as cancelled.</summary>
    CancelAwait = 4,

    /// <summary>Like <see cref="Kill"/>, but the wait ends as cancelled.</summary>
    KillAndCancelAwait = 5,

    /// <summary>Like <see cref="KillWithCompleteCallback"/>, but the wait ends as cancelled.</summary>
    KillWithCompleteCallbackAndCancelAwait = 6,

    /// <summary>Like <see cref="Complete"/>, but the wait ends as cancelled.</summary>
    CompleteAndCancelAwait = 7,

    /// <summary>Like <see cref="CompleteWithSequenceCallback"/>, but the wait ends as cancelled.</summary>
    CompleteWithSequenceCallbackAndCancelAwait = 8,
}
