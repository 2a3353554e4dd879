using System.Numerics;
using Core.UI.Extensions;
using Engine.Motion;
using Engine.Ui;

namespace Game.UI;

/// <summary>Brings items of the scroll view on the same object into its middle.</summary>
public sealed class ScrollRectHelper : Component
{
    private const float IGNORE_ANIMATION_DISTANCE = 0.05f;
    private const float Duration = 0.5f;

    private CancellationTokenSource? _centerCancellationTokenSource;

    /// <summary>A list of up to so many items stays as it is.</summary>
    public int IgnoreScrollElementCount { get; init; } = 5;

    public bool ScrollEnabled => ScrollView?.Content?.Children.Count > IgnoreScrollElementCount;

    private ScrollView? ScrollView => SceneObject.Get<ScrollView>();

    /// <summary>The middle of an element in the world, wherever its pivot is.</summary>
    public static Vector3 GetWidgetWorldPoint(RectTransform element) => element.ToWorldPoint(new Vector3(element.Rect.Center, 0));

    /// <summary>Ends when the item is in the middle, or as near as the ends allow. A newer call cancels this one.</summary>
    public async Flow CenterOnItem(RectTransform target, CancellationToken token = default)
    {
        if (!ScrollEnabled)
        {
            return;
        }

        CancelAndDispose(ref _centerCancellationTokenSource);
        using var run = CancellationTokenSource.CreateLinkedTokenSource(token, DestroyToken);
        _centerCancellationTokenSource = run;
        try
        {
            await Scroll(ScrollView!, target, run.Token);
        }
        finally
        {
            if (_centerCancellationTokenSource == run)
            {
                _centerCancellationTokenSource = null;
            }
        }
    }

    private static async Flow Scroll(ScrollView view, RectTransform target, CancellationToken token)
    {
        var end = view.PositionThatCenters(target);
        if (Vector2.Distance(view.NormalizedPosition, end) > IGNORE_ANIMATION_DISTANCE)
        {
            await view.ScrollTo(end, Duration).With(Ease.InSine).ToFlow(token, TweenCancelBehaviour.KillAndCancelAwait);
        }

        token.ThrowIfCancellationRequested();
        view.NormalizedPosition = end;
    }
}
