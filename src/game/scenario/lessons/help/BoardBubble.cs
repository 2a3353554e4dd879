using Core.UI.Components.Window;
using Game.HardHints;
using Game.Merge;

namespace Game.Tutorial.Utils;

/// <summary>Explains something on the merge board, right beside it.</summary>
public sealed class BoardBubble
{
    [Inject]
    private IHardHintsManager HardHintsManager { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>Shows it until the player has done what it says. False when they turn to something else.</summary>
    public async Flow<bool> Show(IHardHintModel hint, Flow deed, CancellationToken token)
    {
        using var quiet = TutorialLockManager.CreateLock(TutorialLockFlags.MergeHints);

        // One that nobody waits for may still be there.
        HardHintsManager.CloseHint();
        HardHintsManager.ShowHint(hint);
        try
        {
            return await Flow.WhenAny(deed, Flow.WaitUntil(() => !Context.IsBoardOpen || WindowManager.HasActive, token)) == 0;
        }
        finally
        {
            HardHintsManager.CloseHint();
        }
    }
}
