using System.Numerics;
using Engine.Drawing;

namespace Game.Location.CameraControl;

/// <summary>The camera runs on by itself: after a flick, back within its limits, and with each step of the wheel.</summary>
public sealed partial class CameraController
{
    private readonly Glide _x = new();
    private readonly Glide _y = new();
    private readonly Glide _size = new();

    /// <summary>One step of the wheel. The point of the map under the pointer stays where it is.</summary>
    public void SetZoom(float delta, Vector2 screenPosition)
    {
        if (_size.IsRunning || _zoomLocked || IsAnimating || !float.IsFinite(Size + delta))
        {
            return;
        }

        StopMoving();
        var target = Sizes.SoftClamp(Size + delta);
        var rest = Sizes.Clamp(target);
        ReadOnlySpan<(float Value, float Seconds)> sizes =
            [(Size, 0), ((Size + target) / 2, 0.17f), (target, 0.5f), (rest, 0.75f)];
        sizes = rest == target ? sizes[..^1] : sizes;
        Span<(float, float)> x = stackalloc (float, float)[sizes.Length];
        Span<(float, float)> y = stackalloc (float, float)[sizes.Length];
        var view = Camera!.View;
        for (var i = 0; i < sizes.Length; i++)
        {
            var (size, seconds) = sizes[i];
            var place = view.Center + ToWorld(screenPosition, view) - ToWorld(screenPosition, view with { Size = size });
            place = i == sizes.Length - 1 ? ClampPosition(place, size) : SoftClampPosition(place, size);
            (x[i], y[i]) = ((place.X, seconds), (place.Y, seconds));
        }

        _size.Start(sizes);
        _x.Start(x);
        _y.Start(y);
        SaveToProfile();
    }

    private void StopMoving()
    {
        Reset();
        StopGliding();
    }

    private void StopGliding()
    {
        _x.Stop();
        _y.Stop();
        _size.Stop();
    }

    /// <summary>Lets the camera run on by itself until it comes to rest within its limits.</summary>
    /// <param name="step">How far it went in each of the last frames.</param>
    private void Release(Vector2 step)
    {
        var frame = _momentum.FrameSeconds;
        if (step.Length() * Screen.Size.Y / (2 * Size) < PixelDragThreshold || frame <= 0)
        {
            step = Vector2.Zero;
        }

        _size.Release(Size, 0, frame, ZoomDecelerationRate, Sizes);

        // Where the size springs back, the limits move with it.
        var (x, y) = GetPlaces(_size.EndOr(Size));
        _x.Release(Position.X, step.X, frame, ScrollDecelerationRate, x);
        _y.Release(Position.Y, step.Y, frame, ScrollDecelerationRate, y);
    }

    private void GlideOn()
    {
        if (_x.IsRunning || _y.IsRunning)
        {
            var next = new Vector2(_x.Lead(Position.X), _y.Lead(Position.Y));
            if (Vector2.DistanceSquared(next, Position) >= 1e-10f)
            {
                MoveTo(next);
            }
        }

        Size = _size.Lead(Size);
    }
}
