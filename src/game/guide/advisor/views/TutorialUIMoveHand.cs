/*
 * Plays a gesture in rounds. Update decides each frame whether to stop or start; a start builds a
 * sequence that moves the root from point to point and fires the animator's triggers on the way,
 * and its last step ends the round. One timestamp governs all pauses: it is set back by different
 * amounts, so that the same comparison with DelayRepeat gives none, a short one or the full one.
 */
using System.Numerics;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Input;
using Engine.Motion;
using Engine.Ui;
using Game.UI;

namespace Game.Expedition.Advisor;

/// <summary>Shows a gesture again and again, and rests while the player's own hand is there, or a window covers the place.</summary>
[Template(TutorialUIMoveHandModel.PATH)]
public sealed class TutorialUIMoveHand : Advisor<TutorialUIMoveHandModel>, IUpdate
{
    private const float DownInTime = 0.25f;
    private const float ClickTime = 0.25f;
    private const float DownOutTime = 0.25f;
    private const float MoveDuration = 0.5f;
    private const float DelayRepeat = 3;
    private const float Repeat = 1;

    private double _time;
    private bool _active;
    /// <summary>
    /// The player tapped something refused: the next round skips the pause, though a touch or a
    /// covering window still comes first.
    /// </summary>
    private bool _isMissed;
    private Sequence? _sequence;

    public required Transform HandRoot { get; init; }

    public required Animator HandAnimator { get; init; }

    public required CanvasGroup HandCanvasGroup { get; init; }

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    /// <summary>
    /// Throws on an empty list, so StartMoving checks the count before it reads this.
    /// </summary>
    private Vector3 Start => Model.Points[0];

    /// <summary>
    /// Only points taken from elements can be covered, and the first element decides for all.
    /// </summary>
    private bool IsCovered => Model.Points is PlacesOf { Elements: [var first, ..] } && WindowManager.IsCovering(first);

    public void Update()
    {
        if (Model is null)
        {
            return;
        }

        if (InputState.Current.Touches.Count > 0 || IsCovered)
        {
            StopMoving();
        }
        else if (_isMissed || Clock.Current.RealTime > _time + DelayRepeat)
        {
            StartMoving();
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        HandRoot.Position = Start;
        // The sign is turned, so a positive rotation goes the other way than with TutorialUiHand.
        HandRoot.LocalEuler = new Vector3(0, 0, -Model.Rotation);
        HandCanvasGroup.Alpha = 0;
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        // Lies 4 s back, more than the 3 s pause, so the first round starts with the next free
        // update.
        _time = Clock.Current.RealTime - DelayRepeat - Repeat;
    }

    protected override Flow HideInitiation()
    {
        StopMoving();
        return base.HideInitiation();
    }

    private static SceneObject Build()
    {
        var view = Ui.New("TutorialUIMoveHand").Fill();
        var (hand, animator) = Hands.CreateMoving(view.Child("Hand"));
        return view.Element.Add(new TutorialUIMoveHand
        {
            HandRoot = hand.Element.Transform,
            HandAnimator = animator,
            HandCanvasGroup = hand.Alpha(0).Get<CanvasGroup>(),
        }).SceneObject;
    }

    [EventHandler(TutorialHandEvent.HIDE)]
    private void OnHide() => Hide().SafeForget();

    [EventHandler(UITutorialEvent.REFUSED)]
    private void OnRefused() => _isMissed = true;

    private void StartMoving()
    {
        // All that it has shown may have gone.
        if (_active || Model.Points.Count == 0)
        {
            return;
        }

        (_active, _isMissed) = (true, false);
        // A round that was cut short may have left the hand pressed; this brings it back to
        // waiting.
        HandAnimator.Rebind();
        HandRoot.Position = Start;
        HandCanvasGroup.Alpha = 1;
        _sequence = new Sequence().Call(() => HandAnimator.SetTrigger(Hands.Show)).Wait(DownInTime);
        if (Model.HandMode == TutorialHandMode.Merge)
        {
            AddDrag(_sequence);
        }
        else
        {
            AddClicks(_sequence);
        }

        _sequence.Call(() => HandAnimator.SetTrigger(Hands.Hide)).Wait(DownOutTime).Call(EndRound);
    }

    /// <summary>
    /// Three points take 1.75 s in all: 0.25 to show, 0.125 down, two moves of 0.5, 0.125 up and
    /// 0.25 to hide.
    /// </summary>
    private void AddDrag(Sequence sequence)
    {
        sequence.Call(() => HandAnimator.SetTrigger(Hands.Down)).Wait(ClickTime / 2);
        foreach (var point in Model.Points.Skip(1))
        {
            sequence.Append(MoveTo(point));
        }

        sequence.Call(() => HandAnimator.SetTrigger(Hands.Up)).Wait(ClickTime / 2);
    }

    private void AddClicks(Sequence sequence)
    {
        // Of three points this mode taps three. ClickReturnToFirst begins at the first without a
        // tap, taps the other two and glides back.
        if (Model.HandMode == TutorialHandMode.FirstClick)
        {
            AddClick(sequence);
        }

        foreach (var point in Model.Points.Skip(1))
        {
            AddClick(sequence.Append(MoveTo(point)));
        }

        if (Model.HandMode == TutorialHandMode.ClickReturnToFirst)
        {
            sequence.Append(MoveTo(Start));
        }

        sequence.Call(() => HandAnimator.SetTrigger(Hands.Up)).Wait(ClickTime / 2);
    }

    private void AddClick(Sequence sequence) => sequence.Call(() => HandAnimator.SetTrigger(Hands.Click)).Wait(ClickTime);

    private Tween MoveTo(Vector3 point) => HandRoot.MoveTo(point, MoveDuration).With(Ease.InOutSine);

    private void EndRound()
    {
        // Set 2 s back, so the next round starts after 1 s; one that was interrupted waits the
        // full 3 s.
        _time = Clock.Current.RealTime - (DelayRepeat - Repeat);
        Rest();
    }

    /// <summary>
    /// Does nothing between rounds, so a finger that stays down doesn't renew the pause. It counts
    /// from the interruption: after a touch of 5 s the hand returns as soon as the finger lifts.
    /// </summary>
    private void StopMoving()
    {
        if (_active)
        {
            // Killed before the state is cleared, or its later steps would go on firing triggers
            // and end a round that no longer runs.
            _sequence?.Kill();
            _time = Clock.Current.RealTime;
            Rest();
        }
    }

    private void Rest()
    {
        _sequence = null;
        _active = false;
        HandCanvasGroup.Alpha = 0;
    }
}
