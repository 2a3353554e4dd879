using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;

namespace Game.Demo;

/// <summary>Moves the camera on its object: a finger pulls the map along, the wheel zooms around the pointer.</summary>
public sealed class MapHand : Component, IUpdate
{
    private const float ZoomStep = 0.88f;

    private static readonly Bounds s_reach = new(new Vector2(-10, -17), new Vector2(12, -2));

    private Camera _camera = null!;
    private Vector2 _grabbed;

    public void Update()
    {
        var input = InputState.Current;
        if (input.Wheel != 0 && Canvases.Current.FindAt(input.MousePosition) is null)
        {
            var under = _camera.ScreenToWorld(input.MousePosition);
            _camera.Size = Math.Clamp(_camera.Size * MathF.Pow(ZoomStep, input.Wheel), 4, 12);
            Bring(under, input.MousePosition);
        }

        // A finger that came down on the canvas is none of the map's business.
        if (input.Touches is [var finger, ..] && !PointerEvents.Current.BeganOverUi(finger.Id))
        {
            Pull(finger);
        }
    }

    protected override void OnCreate() => _camera = SceneObject.Get<Camera>()!;

    private void Pull(Touch finger)
    {
        if (finger.Phase == TouchPhase.Began)
        {
            _grabbed = _camera.ScreenToWorld(finger.Position);
        }

        Bring(_grabbed, finger.Position);
    }

    /// <summary>Moves the camera until a point of the world lies under a point of the screen.</summary>
    private void Bring(Vector2 world, Vector2 screen)
    {
        var place = _camera.View.Center + world - _camera.ScreenToWorld(screen);
        _camera.Transform.Position = new Vector3(Vector2.Clamp(place, s_reach.Min, s_reach.Max), 0);
    }
}
