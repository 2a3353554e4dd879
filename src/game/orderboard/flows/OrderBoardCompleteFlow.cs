/*
 * Plays in the order board window what OrderCompleteFlow.Execute has already settled: first the
 * count, then, if a tier was reached, its box before the reward popup and the desk counter's end
 * after it. Each step looks for the window anew, since the player may close it in between, and
 * completes at once without one.
 */
using Game.OrderBoard.UI;

namespace Game.OrderBoard.Controller;

/// <summary>Serves an order in the window of the order board.</summary>
public sealed class OrderBoardCompleteFlow : OrderCompleteFlow
{
    private const float Pause = 0.5f;

    protected override string Source => OrderCompleteSource.OrderBoardSource;

    /// <summary>The open window, if the player is still there.</summary>
    private OrderBoardView? Window =>
        WindowManager.GetUIComponentsBehaviors<OrderBoardView>().Find(view => view is { IsActiveAndEnabled: true, IsHideInProgress: false });

    private int Count => Controller.OrderBoardRecord.StreakOrdersCount;

    protected override Flow ShowCount(CancellationToken token) => Window?.AnimateStreakIncrement(Count, token) ?? Flow.Completed;

    protected override async Flow ShowTierReached(int count, CancellationToken token)
    {
        if (Window is { } window)
        {
            await window.ShowStreakBoxAnimation(count, token);
            // Holds back the base, which opens the reward popup as soon as this step ends.
            await Flow.Delay(Pause, token);
        }
    }

    protected override Flow ShowTierDone(int count, CancellationToken token)
    {
        // Passes the present count, as more orders than the tier's may have been served by now.
        Window?.HideDeskCounter(Count);
        return Flow.Completed;
    }
}
