using Engine.Motion;
using Engine.Ui;
using Game.Expedition.Advisor;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A hand that taps everything that is still to be given, again and again. It rests while the player's own hand is there.</summary>
public sealed class MapComplexInteractionTooltipTutorial : Component, IUpdate
{
    private const float DownInTime = 0.25f;
    private const float ClickTime = 0.25f;
    private const float DownOutTime = 0.25f;
    private const float MoveDuration = 0.5f;
    private const float DelayRepeat = 3;
    private const float Repeat = 1;

    private Sequence? _play;

    // When it counts as having stopped.
    private double _time;

    public required MapComplexInteractionTooltip Tooltip { get; init; }

    public required Transform Hand { get; init; }

    public required Animator HandAnimator { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>Where the hand comes from.</summary>
    public required Transform ZeroAnchor { get; init; }

    [Inject]
    private TutorialInputModule InputModule { get; set; } = null!;

    public void StartMoving(bool force)
    {
        if (_play is not null && !force)
        {
            return;
        }

        _play?.Kill();
        HandAnimator.Rebind();
        Hand.Position = ZeroAnchor.Position;
        CanvasGroup.Alpha = 1;
        _play = new Sequence().Call(() => HandAnimator.SetTrigger(Hands.Show)).Wait(DownInTime);
        foreach (var model in Tooltip.Models.Where(static model => !model.IsCollected))
        {
            _play.Append(Hand.MoveTo(Tooltip.GetViewPosition(model), MoveDuration).With(Ease.InOutSine))
                .Call(() => HandAnimator.SetTrigger(Hands.Click))
                .Wait(ClickTime);
        }

        _play.Call(() => HandAnimator.SetTrigger(Hands.Hide)).Wait(DownOutTime).Call(() => StopMoving(self: true));
    }

    /// <param name="self">Whether it has come to its end, and so comes back sooner.</param>
    public void StopMoving(bool self)
    {
        if (_play is null)
        {
            return;
        }

        _play.Kill();
        _play = null;
        CanvasGroup.Alpha = 0;
        _time = Clock.Current.RealTime - (self ? DelayRepeat - Repeat : 0);
    }

    void IUpdate.Update()
    {
        if (InputModule.IsPressed)
        {
            StopMoving(self: false);
        }
        else if (Clock.Current.RealTime > _time + DelayRepeat)
        {
            StartMoving(force: false);
        }
    }

    protected override void OnDisable() => StopMoving(self: false);
}
