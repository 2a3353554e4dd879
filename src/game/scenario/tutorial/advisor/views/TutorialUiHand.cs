/*
 * Puts a tapping hand on a named anchor and takes it away again. ShowInitiation places it at the
 * anchor's centre, ShowCompletion starts the wait for clicks if the model closes by itself, and
 * Update hides it once the model or the anchor is gone. The cancellation source belongs to that
 * wait, and HideInitiation cancels it whatever the cause of the hiding.
 */
using System.Numerics;
using Core.Common.Animations;
using Core.UI.Components;
using Engine.Assets;

namespace Game.Expedition.Advisor;

/// <summary>Taps an element of the canvas, and goes with it.</summary>
[Template(TutorialUiHandModel.PATH)]
public sealed class TutorialUiHand : Advisor<TutorialUiHandModel>, IUpdate
{
    private CancellationTokenSource? _closeCancellation;

    public required AnimatorAsyncProxy AnimatorAsyncProxy { get; init; }

    public void Update()
    {
        if (Model is null || !AnchorManager.HasAnchor(Model.Anchor))
        {
            Hide().SafeForget();
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        if (AnchorManager.TryGetAnchor<IAnchorTransform>(Model.Anchor, out var anchor))
        {
            Transform.Position = anchor.GetCenter();
            Transform.LocalEuler = new Vector3(0, 0, Model.Rotation);
            CanvasGroup.Alpha = 1;
            return;
        }

        if (!Model.IgnoreErrors)
        {
            Log.Error($"TutorialUiHand Anchor not found: '{Model.Anchor}'");
        }

        // Only made transparent here; while no anchor has this name, Update does the hiding.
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

    private async Flow HideAfterClicks(int clicks, CancellationToken token)
    {
        await AnimatorAsyncProxy.SetInteger(Hands.Clicks, clicks, Hands.Disappear, token);
        // The wait is over, so its source is given up before Hide leads to HideInitiation, which
        // cancels a wait that still goes on.
        CancelAndDispose(ref _closeCancellation);
        await Hide();
    }
}
