/*
 * Shows a pointing hand again and again while the popup stays open. StartAutoHint loops until its
 * token is cancelled; StopAutoHint cancels it and removes the current hand, at the latest when the
 * popup is destroyed.
 */
using Game.Expedition.Advisor;

namespace Game.Merge.UI;

/// <summary>The hand that points at a button when the player only looks.</summary>
public sealed partial class ItemInfoPopup
{
    public const string SEARCH_BUTTON_ANCHOR = "ItemInfoPopup_Search";
    public const string CLOSE_BUTTON_ANCHOR = "ItemInfoPopup_Close";

    private const float FirstDelay = 3;
    private const float Interval = 6;

    private TutorialUiHandModel? _handPointer;
    private CancellationTokenSource? _closeCancellation;
    private string _hintAnchor = SEARCH_BUTTON_ANCHOR;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    /// <summary>Lets the hand point at another button.</summary>
    public void OverrideHintAnchor(string anchor) => _hintAnchor = anchor;

    protected override void OnDestroyed() => StopAutoHint();

    private async Flow StartAutoHint()
    {
        _closeCancellation ??= new CancellationTokenSource();
        var token = _closeCancellation.Token;
        // The first hand comes after 3, the next ones 6 apart: at 3, 9, 15.
        await Flow.Delay(FirstDelay, token);
        while (!token.IsCancellationRequested)
        {
            // The anchor is read anew each round, so an override takes effect with the next hand.
            // The search button gets its own angle.
            var rotation = _hintAnchor == SEARCH_BUTTON_ANCHOR ? 135 : 180;
            _handPointer = new TutorialUiHandModel(this, _hintAnchor, rotation, hard: true) { AutoClose = true, Clicks = 2 };
            AdvisorController.ShowMarker(_handPointer);
            await Flow.Delay(Interval, token);
        }
    }

    private void StopAutoHint()
    {
        // Needs the last model shown, so it comes before the field is cleared.
        AdvisorController.HideMarker(_handPointer);
        _handPointer = null;
        CancelAndDispose(ref _closeCancellation);
    }
}
