/*
 * Shows a pair of scissors cutting over a cell of the board. Build makes the picture and describes
 * the whole motion as one animator state, with an event at its end. PlayAnimation moves the view
 * to the cell, plays that state and waits for the event, so the caller can go on when the cut is
 * over. One token source at a time belongs to the running cut.
 */
using System.Numerics;
using Core.Common.Animations;
using Engine.Motion;
using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>The scissors as they cut an item.</summary>
public sealed class BoosterScissorsView : Component
{
    private const string Cut = "cut";
    private const string Finished = "finished";

    private CancellationTokenSource? _cancellationTokenSource;
    [Awaits(Finished)]
    private AnimatorAsyncProxy _animator = null!;

    public static BoosterScissorsView Build(Ui place)
    {
        const float Duration = 0.7f;
        place.Untouchable().Hidden();
        var scissors = place.Child("Scissors").Fill().Icon("items/scissors").Alpha(1);
        RectTransform blades = scissors;
        var group = scissors.Get<CanvasGroup>();
        var animator = place.Add<Animator>();
        // The scissors drop into place during the first 0.2 seconds, snip from 0.15 to 0.6 and
        // fade from 0.6 on.
        animator.State(Cut, Duration, s => s
                .Fade(group, 0, 1, duration: 0.08f)
                .Move(blades, new Vector2(0, 90), Vector2.Zero, Ease.OutQuad, duration: 0.2f)
                .Value(Snip, 0, 1, Ease.Linear, at: 0.15f, duration: 0.45f)
                .Fade(group, 1, 0, at: Duration - 0.1f))
            .Event(Finished, at: 1);
        var view = place.Add<BoosterScissorsView>();
        view._animator = place.Add<AnimatorAsyncProxy>();
        return view;

        // Two snips: the blades close, which makes them narrower and longer.
        void Snip(float time)
        {
            // The squared sine peaks twice in a run: at 0.25 and 0.75 closed is 1 and the scale
            // 0.75 by 1.25, while at 0, 0.5 and 1 it is 0 and the scale 1.15 both ways.
            var closed = MathF.Pow(MathF.Sin(time * MathF.Tau), 2);
            blades.LocalScale = new Vector3(1.15f - (0.4f * closed), 1.15f + (0.1f * closed), 1);
        }
    }

    /// <summary>Ends when the scissors are gone. A second cut takes them away from the first, which ends as cancelled.</summary>
    public async Flow PlayAnimation(MergeBoardCell cell)
    {
        // Comes before the view is shown again: the earlier cut ends at its await and doesn't
        // reach the line that hides the scissors.
        CancelAndDispose(ref _cancellationTokenSource);
        _cancellationTokenSource = new CancellationTokenSource();
        SceneObject.SetActive(true);
        Transform.Position = cell.Transform.Position;
        await _animator.Play(Cut, Finished, token: _cancellationTokenSource.Token);
        SceneObject.SetActive(false);
    }

    protected override void OnDestroy() => CancelAndDispose(ref _cancellationTokenSource);
}
