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

    private Vector2 _grabbed;

    public void Update()
    {
        var camera = SceneObject.Get<Camera>()!;
        var input = InputState.Current;
        if (input.Wheel != 0 && Canvases.Current.FindAt(input.MousePosition) is null)
        {
            var under = camera.ScreenToWorld(input.MousePosition);
            camera.Size = Math.Clamp(camera.Size * MathF.Pow(ZoomStep, input.Wheel), 4, 12);
            Bring(under, input.MousePosition);
        }

        // A finger that came down on the canvas is none of the map's business.
        foreach (var touch in input.Touches.Where(touch => !PointerEvents.Current.BeganOverUi(touch.Id)).Take(1))
        {
            if (touch.Phase == TouchPhase.Began)
            {
                _grabbed = camera.ScreenToWorld(touch.Position);
            }

            Bring(_grabbed, touch.Position);
        }

        // Moves the camera until a point of the world lies under a point of the screen.
        void Bring(Vector2 world, Vector2 screen)
        {
            var place = camera.View.Center + world - camera.ScreenToWorld(screen);
            camera.Transform.Position = new Vector3(Vector2.Clamp(place, s_reach.Min, s_reach.Max), 0);
        }
    }
}
