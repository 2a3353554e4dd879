using Core.UI.Components.Window;
using Game.Merge;
using Game.Tutorial;
using Game.UI;

namespace Game.Scenario.ScenarioSteps;

/// <summary>
/// Waits until the player has seen everything else. Meanwhile they may close what is open, whatever the waiting scenario has
/// locked; what others have locked has its reasons.
/// </summary>
public sealed class FreeScreen
{
    private const TutorialLockFlags WayOut = TutorialLockFlags.UI | TutorialLockFlags.Tooltip | TutorialLockFlags.Input
        | TutorialLockFlags.Merge | TutorialLockFlags.BackButton;

    [Inject]
    private TutorialLockManager LockManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    public bool IsFree => Attention.IsFree;

    /// <summary>Whether a lesson may begin. On the merge board, which always keeps all else waiting, are lessons, too.</summary>
    public bool IsFreeForLesson => Context.IsBoardOpen
        ? LockManager.Locks == TutorialLockFlags.None && !WindowManager.HasActive
        : IsFree;

    public bool IsFreeFor(ScenarioHoldings scenario) => Attention.IsFreeFor(scenario);

    public async Flow Wait(ScenarioHoldings scenario, CancellationToken token)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            LeaveWayOut(scenario, end.Token).SafeForget();
            await Attention.Wait(token, scenario);
        }
        finally
        {
            end.Cancel();
        }
    }

    // Where there is nothing to close, all stays locked.
    private async Flow LeaveWayOut(ScenarioHoldings scenario, CancellationToken token)
    {
        while (true)
        {
            await Flow.WaitUntil(() => Attention.IsTakenFrom(scenario), token);
            using var wayOut = LockManager.LiftLocks(WayOut, scenario);
            await Flow.WaitUntil(() => !Attention.IsTakenFrom(scenario), token);
        }
    }
}
