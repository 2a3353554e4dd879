using Core.Common.Components;
using Core.UI.Components.Window;
using Game.Merge;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

/// <summary>
/// Waits until no window and no merge board is open. Meanwhile the player may close them, whatever a tutorial has locked.
/// </summary>
public sealed class FreeScreen
{
    private const TutorialLockFlags WayOut = TutorialLockFlags.UI | TutorialLockFlags.Tooltip | TutorialLockFlags.Input
        | TutorialLockFlags.Merge | TutorialLockFlags.BackButton;

    [Inject]
    private TutorialLockManager LockManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>Not as long as the player can't do anything, either: whoever enters a place hasn't seen it yet.</summary>
    public bool IsFree =>
        !WindowManager.HasActive && !Context.IsBoardOpen && EventSystemContainer.Instance is not { Counter: > 0 };

    public async Flow Wait(CancellationToken token)
    {
        if (IsFree)
        {
            return;
        }

        using var wayOut = LockManager.LiftLocks(WayOut);

        // Whoever goes on inside a window's removal would find it half there.
        await Flow.WaitUntil(() => IsFree, token);
    }
}
