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
        camera.Size = size;
        MoveTo(position);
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
        MoveTo(_camera.View.Center);
    }

    private void Drag()
    {
        foreach (var touch in InputState.Current.Touches)
        {
            if (touch.Phase == TouchPhase.Began && _finger is null && !PointerEvents.Current.BeganOverUi(touch.Id))
            {
                _finger = touch.Id;
                _grabbed = _camera!.ScreenToWorld(touch.Position);
            }
            else if (touch.Id == _finger)
            {
                MoveTo(_camera!.View.Center + _grabbed - _camera.ScreenToWorld(touch.Position));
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
            _camera.Size = Math.Clamp(_camera.Size * MathF.Pow(ZoomOfStep, -steps), MinimumSize, MaximumSize);
            MoveTo(_camera.View.Center + fixedPoint - _camera.ScreenToWorld(mouse));
        }
    }

    private void MoveTo(Vector2 position)
    {
        // On a map smaller than the window, the middle is the only place.
        var room = Vector2.Max(Vector2.Zero, (_map.Size - _camera!.View.Area.Size) / 2);
        var place = Vector2.Clamp(position, _map.Center - room, _map.Center + room);
        _camera.Transform.Position = new Vector3(place, 0);
    }
}
