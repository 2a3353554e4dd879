using System.Numerics;
using Engine.Motion;

namespace Game.Location.CameraControl;

/// <summary>The camera on its way to a place or a size. Meanwhile no hand can move it.</summary>
public sealed partial class CameraController
{
    private CancellationTokenSource? _scrollCancellationToken;
    private CancellationTokenSource? _zoomCancellationToken;
    private Vector2 _scrollTarget;
    private float _zoomTarget;

    // Where it was led last, even if the map ends too near to that for this window. None once a hand has moved it.
    private Vector2? _wish;

    public static CameraAnimation CreateAnimation() => new();

    public Flow PlayAnimationAsync(CameraAnimation animation, CancellationToken token = default)
    {
        var duration = animation.UseCustomDuration ? animation.CustomDuration : 1;
        var ease = animation.UseCustomEase ? animation.CustomEase : Ease.InOutQuad;
        var zoom = animation.UseZoom ? animation.Zoom : Size;
        return Flow.WhenAll(
            animation.UseZoom ? ZoomAsync(zoom, duration, ease, token) : Flow.Completed,
            animation.UsePosition
                ? ScrollToAsync(animation.WorldPosition, duration, animation.MinimumFocusDistance, ease, zoom, token)
                : Flow.Completed);
    }

    public Flow ScrollToAsync(
        Vector3 worldPosition, float duration, float minimumDistance = 0, Ease ease = Ease.InOutQuad, CancellationToken token = default) =>
        ScrollToAsync(worldPosition, duration, minimumDistance, ease, Size, token);

    /// <summary>
    /// Goes to a place, or as near to it as the map allows, and again when the window takes another shape. Over when it is
    /// there, or when the token fires: then it stays where it is.
    /// </summary>
    /// <param name="worldPosition">Where to.</param>
    /// <param name="duration">Seconds on the way.</param>
    /// <param name="minimumDistance">From as near as this it doesn't move at all.</param>
    /// <param name="ease">How it speeds up and slows down.</param>
    /// <param name="targetZoom">The size that somebody else gives the camera meanwhile; <see cref="PlayAnimationAsync"/> does both.</param>
    /// <param name="token">Ends it on the way.</param>
    public async Flow ScrollToAsync(
        Vector3 worldPosition, float duration, float minimumDistance, Ease ease, float targetZoom, CancellationToken token = default)
    {
        CancelScrollAnimations();
        var start = Position;
        _wish = new Vector2(worldPosition.X, worldPosition.Y);
        var target = ClampPosition(_wish.Value, targetZoom);
        if (Vector2.Distance(start, target) <= minimumDistance)
        {
            return;
        }

        _scrollTarget = target;
        var source = _scrollCancellationToken = CancellationTokenSource.CreateLinkedTokenSource(token);
        await Play(duration, ease, source, way => Position = Vector2.Lerp(start, target, way));

        // Another one may run by now.
        End(ref _scrollCancellationToken, source);
        Dispatcher.Dispatch(new ScrollEvent(ScrollEvent.COMPLETED, new Vector3(target, 0), Vector3.Zero));
        SaveToProfile();
    }

    /// <summary>Changes the size of what the camera sees, and not its place.</summary>
    public async Flow ZoomAsync(float zoom, float duration, Ease ease = Ease.InOutQuad, CancellationToken token = default)
    {
        CancelZoomAnimations();
        var start = Size;
        var target = Sizes.Clamp(zoom);
        if (MathF.Abs(start - target) < Tolerance)
        {
            return;
        }

        _zoomTarget = target;
        var source = _zoomCancellationToken = CancellationTokenSource.CreateLinkedTokenSource(token);
        await Play(duration, ease, source, way => Size = float.Lerp(start, target, way));
        End(ref _zoomCancellationToken, source);
        SaveToProfile();
    }

    public void CancelScrollAnimations()
    {
        _x.Stop();
        _y.Stop();
        _wish = null;
        CancelAndDispose(ref _scrollCancellationToken);
    }

    public void CancelZoomAnimations()
    {
        _size.Stop();
        CancelAndDispose(ref _zoomCancellationToken);
    }

    private async Flow Play(float duration, Ease ease, CancellationTokenSource source, Action<float> step)
    {
        using var shown = Attention.Hold();

        // Or a hand that rests on the map would take it back with its next move.
        Reset();
        try
        {
            await Tween.Value(0f, 1f, duration, way => step(Math.Clamp(way, 0, 1))).With(ease).ToFlow(source.Token);
        }
        catch (OperationCanceledException)
        {
            // The camera stays where it is.
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private static void End(ref CancellationTokenSource? running, CancellationTokenSource ended)
    {
        if (ReferenceEquals(running, ended))
        {
            running = null;
            ended.Dispose();
        }
    }
}
