using System.Numerics;
using Engine.Drawing;

namespace Game.Location.CameraControl;

/// <summary>The camera in the player's hand: one finger draws the map along, two change its size as well.</summary>
public sealed partial class CameraController
{
    private readonly Glide _x = new();
    private readonly Glide _y = new();
    private readonly Glide _size = new();
    private View _initial;
    private Vector2 _initialA;
    private Vector2 _initialB;
    private Vector2 _initialC;
    private bool _dragLocked;
    private bool _zoomLocked;

    public bool DragEnabled { get; private set; }

    public bool ZoomEnabled { get; private set; }

    public void BeginDrag(Vector2 screenPosition)
    {
        StopMoving();
        if (!_dragLocked && !IsAnimating)
        {
            DragEnabled = true;
            _initial = Camera!.View;
            _initialA = ToWorld(screenPosition, _initial);
        }
    }

    /// <summary>The point of the map that was touched stays under the finger, as far as the limits allow.</summary>
    public void UpdateDrag(Vector2 screenPosition)
    {
        DragEnabled &= !_dragLocked && !IsAnimating;
        if (DragEnabled)
        {
            MoveTo(SoftClampPosition(_initial.Center + _initialA - ToWorld(screenPosition, _initial), Size));
        }
    }

    public void EndDrag()
    {
        if (DragEnabled)
        {
            DragEnabled = false;
            Release(_momentum.StepTo(Position));
            SaveToProfile();
        }
    }

    public void BeginZoom(Vector2 screenA, Vector2 screenB)
    {
        StopMoving();
        if (!_zoomLocked && !IsAnimating && screenA != screenB)
        {
            ZoomEnabled = true;
            _initial = Camera!.View;
            (_initialA, _initialB) = (ToWorld(screenA, _initial), ToWorld(screenB, _initial));
            _initialC = (screenA + screenB) / 2;
        }
    }

    /// <summary>Zooms about the middle between the fingers, and follows when that moves.</summary>
    public void UpdateZoom(Vector2 screenA, Vector2 screenB)
    {
        ZoomEnabled &= !_zoomLocked && !IsAnimating;
        if (!ZoomEnabled || screenA == screenB)
        {
            return;
        }

        var (a, b) = (ToWorld(screenA, _initial), ToWorld(screenB, _initial));
        Size = Sizes.SoftClamp(_initial.Size * Vector2.Distance(_initialA, _initialB) / Vector2.Distance(a, b));

        var middle = (_initialA + _initialB) / 2;
        var zoomed = middle - ToWorld(_initialC, _initial with { Size = Size });
        var followed = middle - ((a + b) / 2);
        MoveTo(SoftClampPosition(_initial.Center + zoomed + followed, Size));
    }

    public void EndZoom()
    {
        if (ZoomEnabled)
        {
            ZoomEnabled = false;
            Release(_momentum.StepTo(Position));
            SaveToProfile();
        }
    }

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

    /// <summary>Lets go of the camera where it is.</summary>
    public void Reset() => (DragEnabled, ZoomEnabled) = (false, false);

    /// <summary>From now on no hand can scroll the map.</summary>
    public void LockScroll()
    {
        if (!_dragLocked)
        {
            DragEnabled = false;
            StopGliding();
            _dragLocked = true;
        }
    }

    public void UnlockScroll() => _dragLocked = false;

    /// <summary>From now on no hand can zoom.</summary>
    public void LockZoom()
    {
        if (!_zoomLocked)
        {
            ZoomEnabled = false;
            StopGliding();
            _zoomLocked = true;
        }
    }

    public void UnlockZoom() => _zoomLocked = false;

    private static Vector2 ToWorld(Vector2 screenPosition, View view) => Vector2.Transform(screenPosition, view.FromPixels);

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
