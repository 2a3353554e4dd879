using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;

namespace Game.Location.CameraControl;

/// <summary>Moves the map with the player's finger and zooms with the wheel. Beyond the map there is nothing to see.</summary>
public sealed class CameraController : ITick
{
    private const float MinimumSize = 5;
    private const float MaximumSize = 13;
    private const float ZoomOfStep = 1.12f;

    private Camera? _camera;
    private Bounds _map;
    private int? _finger;
    private Vector2 _grabbed;

    /// <summary>Takes over a camera.</summary>
    /// <param name="camera">Looks at the map.</param>
    /// <param name="map">What it may see.</param>
    /// <param name="position">Where it stands at first.</param>
    /// <param name="size">Half the height of what it sees at first.</param>
    public void Initialize(Camera camera, Bounds map, Vector2 position, float size)
    {
        (_camera, _map, _finger) = (camera, map, null);
        Look(position, size);
    }

    public void Tick()
    {
        if (!_camera.IsAlive())
        {
            return;
        }

        if (PointerEvents.Current.IsEnabled)
        {
            Drag();
            Zoom(InputState.Current.Wheel, InputState.Current.MousePosition);
        }
        else
        {
            _finger = null;
        }

        // The window may have another shape now.
        Look(_camera.View.Center, _camera.Size);
    }

    private void Drag()
    {
        var touches = InputState.Current.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began && _finger is null && !PointerEvents.Current.BeganOverUi(touch.Id))
            {
                _finger = touch.Id;
                _grabbed = _camera!.ScreenToWorld(touch.Position);
            }
            else if (touch.Id == _finger)
            {
                Look(_camera!.View.Center + _grabbed - _camera.ScreenToWorld(touch.Position), _camera.Size);
                _finger = touch.Phase == TouchPhase.Ended ? null : _finger;
            }
        }
    }

    /// <summary>Keeps the point of the map under the mouse where it is.</summary>
    private void Zoom(float steps, Vector2 mouse)
    {
        if (steps != 0 && Canvases.Current.FindAt(mouse) is null)
        {
            var fixedPoint = _camera!.ScreenToWorld(mouse);
            Look(_camera.View.Center, _camera.Size * MathF.Pow(ZoomOfStep, -steps));
            Look(_camera.View.Center + fixedPoint - _camera.ScreenToWorld(mouse), _camera.Size);
        }
    }

    /// <summary>Looks at a place, or as near to it as the map allows.</summary>
    private void Look(Vector2 position, float size)
    {
        var wholeMap = Math.Min(_map.Size.Y, _map.Size.X * Screen.Size.Y / Screen.Size.X) / 2;
        _camera!.Size = Math.Min(Math.Clamp(size, MinimumSize, MaximumSize), wholeMap);
        var room = (_map.Size - _camera.View.Area.Size) / 2;
        _camera.Transform.Position = new Vector3(Vector2.Clamp(position, _map.Center - room, _map.Center + room), 0);
    }
}
