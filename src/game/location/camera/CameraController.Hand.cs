using System.Numerics;
using Engine.Drawing;

namespace Game.Location.CameraControl;

/// <summary>The camera in the player's hand: one finger draws the map along, two change its size as well.</summary>
public sealed partial class CameraController
{
    private View _initial;

    // Where the camera would be without limits: it must not jump when it is caught while it springs back.
    private View _pulled;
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
            Catch();
            _initialA = ToWorld(screenPosition, _initial);
        }
    }

    /// <summary>The point of the map that was touched stays under the finger, as far as the limits allow.</summary>
    public void UpdateDrag(Vector2 screenPosition)
    {
        DragEnabled &= !_dragLocked && !IsAnimating;
        if (DragEnabled)
        {
            MoveTo(SoftClampPosition(_pulled.Center + _initialA - ToWorld(screenPosition, _initial), Size));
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
            Catch();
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
        Size = Sizes.SoftClamp(_pulled.Size * Vector2.Distance(_initialA, _initialB) / Vector2.Distance(a, b));

        var middle = (_initialA + _initialB) / 2;
        var zoomed = middle - ToWorld(_initialC, _initial with { Size = Size });
        var followed = middle - ((a + b) / 2);
        MoveTo(SoftClampPosition(_pulled.Center + zoomed + followed, Size));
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

    private void Catch()
    {
        var (x, y) = GetPlaces(Size);
        _initial = Camera!.View;
        _pulled = new View(new Vector2(x.Unclamp(Position.X), y.Unclamp(Position.Y)), Sizes.Unclamp(Size));
    }

    private static Vector2 ToWorld(Vector2 screenPosition, View view) => Vector2.Transform(screenPosition, view.FromPixels);
}
