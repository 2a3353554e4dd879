/*
 * Plays the streak steps of OrderCompleteFlow.Execute on the merge screen, which is looked up at
 * each use, so that a step has nothing to wait for once the player has left.
 */
using Game.Meta;
using Game.UI;

namespace Game.OrderBoard.Controller;

/// <summary>Serves an order beside the merge board.</summary>
public sealed class OrderMergeScreenCompleteFlow : OrderCompleteFlow
{
    protected override string Source => OrderCompleteSource.MergeScreenSource;

    [Inject]
    private MetaStateContext Context { get; set; } = null!;

    /// <summary>The screen, if the player is still there.</summary>
    private MergeScreen? Screen => Context.MergeScreen is { IsActiveAndEnabled: true } screen ? screen : null;

    private int Count => Controller.OrderBoardRecord.StreakOrdersCount;

    protected override Flow ShowCount(CancellationToken token)
    {
        // The step completes at once, so the base goes on without waiting for this animation.
        Screen?.AnimateStreakIncrement(Count);
        return Flow.Completed;
    }

    protected override async Flow ShowTierDone(int count, CancellationToken token)
    {
        await (Screen?.AnimateStreakDoneStatus(count, token) ?? Flow.Completed);
        // The screen may have gone during the await above, hence the second lookup.
        await (Screen?.UpdateStreakRewardIcon(Count, token) ?? Flow.Completed);
    }

    /// <summary>
    /// Asks the context directly, so the streak info is told to hide even on a screen that isn't
    /// active.
    /// </summary>
    protected override Flow ShowEnd() => Context.MergeScreen?.AnimateHideStreakInfo() ?? Flow.Completed;
}
