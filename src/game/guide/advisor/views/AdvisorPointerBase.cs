/*
 * Carries a timed pointer through its life. Showing clears the hidden flag and plays the pop-up;
 * then, unless the model is infinite, a background wait watches the clock and the pivot and hides
 * the pointer itself. Hiding lets the sway finish before the closing animation, and disabling
 * cancels the wait.
 */
using Engine.Motion;

namespace Game.Expedition.Advisor;

/// <summary>A pointer that pops up, follows its point of the map and goes when its time is over, or with what it points at.</summary>
public abstract class AdvisorPointerBase<TModel> : MapAdvisor<TModel>
    where TModel : AdvisorPointerModel
{
    public const string SHOW = "Show";
    public const string HIDE = "Hide";

    private const float ShowDuration = 0.35f;
    private const float HideDuration = 0.25f;

    private bool _hidden;
    private CancellationTokenSource? _disablingCancellationTokenSource;

    public required Animator Animator { get; init; }

    protected override Flow ShowInitiation()
    {
        _hidden = false;
        return base.ShowInitiation();
    }

    protected override async Flow ShowCompletion()
    {
        Animator.Play(SHOW);
        await base.ShowCompletion();
        _disablingCancellationTokenSource ??= new CancellationTokenSource();
        if (!Model.Infinite)
        {
            HideInTime(Model, _disablingCancellationTokenSource.Token).SafeForget();
        }
    }

    protected override async Flow HideInitiation()
    {
        _hidden = true;

        // What sways on the second layer ends its round first.
        var state = Animator.Current(layer: 1);
        // What is left of the current round: 0.8 s long at normalized time 2.25 gives 0.8 * 0.75 =
        // 0.6 s. Exactly at a round's start it is a whole length.
        var rest = state.Length * (1 - (state.NormalizedTime % 1));
        if (rest > 0)
        {
            await Flow.Delay(rest, DestroyToken);
        }

        Animator.Play(HIDE);
        await Flow.Delay(HideDuration, DestroyToken);
        await base.HideInitiation();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelAndDispose(ref _disablingCancellationTokenSource);
    }

    private async Flow HideInTime(TModel model, CancellationToken token)
    {
        await Flow.Delay(ShowDuration, token);
        // The pop-up has been waited for already, so a duration of 5 leaves 4.65 s.
        var end = Clock.Current.Time + model.Duration - ShowDuration;
        // With a duration, the clock or a lost position ends it, and a null pivot leaves just the
        // clock. Without one, it ends once the pivot is null or inactive.
        await Flow.WaitUntil(
            () => model.Duration > 0
                ? Clock.Current.Time >= end || model.Pivot?.TryGetWorldPosition(out _) == false
                : model.Pivot is not { IsActive: true },
            token);
        // Something else may have begun to hide it during the wait, which is cancelled only on
        // disabling.
        if (!_hidden)
        {
            await Hide();
        }
    }
}
