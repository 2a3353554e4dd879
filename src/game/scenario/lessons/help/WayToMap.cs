using Core.Common;
using Core.UI.Components.Window;
using Core.UI.Utils;
using Game.Merge;
using Game.UI;

namespace Game.Tutorial.Utils;

/// <summary>Leads the player off the merge board. The cards of what they can do on the map now lead there as well.</summary>
public sealed class WayToMap
{
    private const string Button = "MergeBoardBack";

    // Seconds. What the player has just made is seen first.
    private const float Burst = 0.7f;
    private const float Moment = 0.1f;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    [Inject]
    private TutorialAwaiter Awaiter { get; set; } = null!;

    /// <summary>Ends when the board is closed; at once if it is.</summary>
    /// <param name="owner">Whose hand it is.</param>
    /// <param name="token">Ends it on the way.</param>
    /// <param name="pointed">Called when the hand is there.</param>
    public async Flow Show(object owner, CancellationToken token, Action? pointed = null)
    {
        if (!Context.IsBoardOpen)
        {
            return;
        }

        // Whoever is quicker may leave at once, or look at something else first.
        await Awaiter.DelayWithLock(
            Burst, TutorialLockManager.AllFlags & ~(TutorialLockFlags.UI | TutorialLockFlags.BackButton), token);
        var screen = Context.MergeScreen!;
        await Flow.WaitUntil(() => !Context.IsBoardOpen || !(WindowManager.HasActive || screen.IsHideInProgress), token);
        if (!Context.IsBoardOpen)
        {
            return;
        }

        using var cards = LiftCards(screen);
        using var light = await Spotlight.Show(owner, Button, Button, rotation: 0, token, delay: Moment, goBack: screen.OnBackButton);
        pointed?.Invoke();
        await Flow.WaitUntil(() => !Context.IsBoardOpen, token);
    }

    private static Disposable LiftCards(MergeScreen screen)
    {
        var cards = screen.ReadyCards.Select(card => CanvasHighlightUtil.CreateHighlight(card.SceneObject)).ToList();
        return new Disposable(() => cards.ForEach(card => card.Dispose()));
    }
}
