/*
 * Keeps a tapping hand on a named anchor, which it looks up anew each frame. While the anchor is
 * missing, a hard hand without AutoClose turns invisible and waits, and others hide. With
 * AutoClose, a background task has the animator play the wanted number of taps and then hides the
 * hand; hiding by any other way cancels that task.
 */
using System.Numerics;
using Core.Common.Animations;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Ui;

namespace Game.Expedition.Advisor;

/// <summary>Taps an element of the canvas, and goes with it. That of a lesson comes back when the element does.</summary>
[Template(TutorialUiHandModel.PATH)]
public sealed class TutorialUiHand : Advisor<TutorialUiHandModel>, IUpdate
{
    private CancellationTokenSource? _closeCancellation;

    public required AnimatorAsyncProxy AnimatorAsyncProxy { get; init; }

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    public void Update()
    {
        if (Model is not null && AnchorManager.TryGetAnchor<IAnchorTransform>(Model.Anchor, out var anchor))
        {
            PointTo(anchor);
        }
        else if (Model is { Hard: true, AutoClose: false })
        {
            CanvasGroup.Alpha = 0;
        }
        else
        {
            Hide().SafeForget();
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        if (AnchorManager.TryGetAnchor<IAnchorTransform>(Model.Anchor, out var anchor))
        {
            PointTo(anchor);
            return;
        }

        if (!Model.IgnoreErrors)
        {
            // Only reported: the hand is shown invisibly, and Update decides whether it waits or
            // goes.
            Log.Error($"TutorialUiHand Anchor not found: '{Model.Anchor}'");
        }

        CanvasGroup.Alpha = 0;
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        if (Model.AutoClose)
        {
            _closeCancellation ??= new CancellationTokenSource();
            HideAfterClicks(Model.Clicks, _closeCancellation.Token).SafeForget();
        }
    }

    protected override Flow HideInitiation()
    {
        CancelAndDispose(ref _closeCancellation);
        return base.HideInitiation();
    }

    private static SceneObject Build()
    {
        var (place, _) = Hands.Create("TutorialUiHand");
        return place.Element.Add(new TutorialUiHand { AnimatorAsyncProxy = place.Add<AnimatorAsyncProxy>() }).SceneObject;
    }

    // Where the screen's edge would cut it off, the hand comes from the other side.
    private void PointTo(IAnchorTransform anchor)
    {
        CanvasGroup.Alpha = WindowManager.IsCovering(anchor.GetTransform()) ? 0 : 1;
        // The world position is set first, because the edge checks below read the local position
        // that results from it.
        Transform.Position = anchor.GetCenter();
        var (place, edge, rotation) = (Transform.LocalPosition, CanvasSpace.Size / 2, Model.Rotation);
        // Only an upright hand is mirrored sideways, once its 104 + 26 = 130 units of reach would
        // pass the right edge.
        var isLeft = rotation == 0 && place.X + Hands.Reach > edge.X;
        // The hand lies opposite to its finger, so the cosine tells how far down it extends: 130
        // units at 0 degrees. With the edge at -400, a place at -300 gives -430 and flips it.
        var isAbove = place.Y - (MathF.Cos(float.DegreesToRadians(rotation)) * Hands.Reach) < -edge.Y;
        Transform.LocalScale = new Vector3(isLeft ? -1 : 1, isAbove ? -1 : 1, 1);
        // Scaling comes before turning, so the flipped hand needs the opposite angle to keep its
        // sideways lean: at 30 degrees it still lies to the right, but above.
        Transform.LocalEuler = new Vector3(0, 0, isAbove ? -rotation : rotation);
    }

    private async Flow HideAfterClicks(int clicks, CancellationToken token)
    {
        // Picks the state with that many taps and waits for the event it raises.
        await AnimatorAsyncProxy.SetInteger(Hands.Clicks, clicks, Hands.Disappear, token);
        CancelAndDispose(ref _closeCancellation);
        await Hide();
    }
}
