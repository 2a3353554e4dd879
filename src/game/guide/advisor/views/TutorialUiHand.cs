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
            Transform.LocalEuler = new Vector3(0, 0, FitsBelow(Model.Rotation) ? Model.Rotation : 180 - Model.Rotation);
            return;
        }

        if (!Model.IgnoreErrors)
        {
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

    // In a corner the hand comes from the other side, where it stays in sight and covers no label.
    // The screen's edge would cut off a hand that comes from there.
    private bool FitsBelow(float rotation) =>
        Transform.LocalPosition.Y - (MathF.Cos(float.DegreesToRadians(rotation)) * Hands.Reach) > -CanvasSpace.Size.Y / 2;

    private void PointTo(IAnchorTransform anchor)
    {
        CanvasGroup.Alpha = WindowManager.IsCovering(anchor.GetTransform()) ? 0 : 1;
        Transform.Position = anchor.GetCenter();
        Transform.LocalScale = Vector3.One;
        if (Model.Rotation == 0)
        {
            var (place, room) = (Transform.LocalPosition, (CanvasSpace.Size / 2) - new Vector2(Hands.Reach));
            Transform.LocalScale = new Vector3(place.X > room.X ? -1 : 1, place.Y < -room.Y ? -1 : 1, 1);
        }
    }

    private async Flow HideAfterClicks(int clicks, CancellationToken token)
    {
        await AnimatorAsyncProxy.SetInteger(Hands.Clicks, clicks, Hands.Disappear, token);
        CancelAndDispose(ref _closeCancellation);
        await Hide();
    }
}
