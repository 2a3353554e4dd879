/*
 * Holds the numbers that the camera's dragging, gliding, limits and automatic scrolling read
 * whenever they need them, so a change shows at their next use. Inject copies them from the
 * settings, and the developer menu writes to the same properties, so both pass through the same
 * lower bounds. The menu changes these copies and not the settings object.
 */
using System.Numerics;
using Core.Admin.Cheat;
using Engine.Motion;

namespace Game.Location.CameraControl;

/// <summary>What the camera's feel depends on. The developer menu changes it for as long as the visit lasts.</summary>
public sealed partial class CameraController
{
    /// <summary>
    /// Release measures the last step in pixels and drops the momentum below this. With a size of 5
    /// and a window 1000 pixels high, a step of 0.02 is 0.02 * 1000 / 10 = 2 pixels.
    /// </summary>
    public float PixelDragThreshold { get; set => field = Math.Max(0, value); }

    public float ZoomDecelerationRate { get; set => field = Math.Max(0, value); }

    public float ZoomMinOrthographicSize { get; set => field = Math.Max(1, value); }

    public float ZoomMaxOrthographicSize { get; set => field = Math.Max(1, value); }

    public float ZoomMinPadding { get; set => field = Math.Max(0, value); }

    public float ZoomMaxPadding { get; set => field = Math.Max(0, value); }

    public float ScrollDecelerationRate { get; set => field = Math.Max(0, value); }

    public Vector2 ScrollMinPadding { get; set => field = Vector2.Max(Vector2.Zero, value); }

    public Vector2 ScrollMaxPadding { get; set => field = Vector2.Max(Vector2.Zero, value); }

    /// <summary>
    /// Multiplied by the frame's time and by one plus what the curve gives for the depth: speed 4
    /// and a curve value of 0.5 make 6. Without a curve nothing is added.
    /// </summary>
    public float AutoscrollSpeed { get; set => field = Math.Max(0, value); }

    public Curve? AutoscrollProgressiveCurve { get; set; }

    /// <summary>
    /// Built anew at each read, so the steppers start from the present values. The two scroll
    /// paddings show X but set both axes: (1, 2) appears as 1, and a step of 0.5 makes it (1.5,
    /// 1.5).
    /// </summary>
    public IEnumerable<CheatList> Cheats =>
    [
        new CheatList(
            "Camera",
            Stepper("Drag Threshold", () => PixelDragThreshold, value => PixelDragThreshold = value),
            Stepper("Zoom Deceleration", () => ZoomDecelerationRate, value => ZoomDecelerationRate = value),
            Stepper("Zoom Min Size", () => ZoomMinOrthographicSize, value => ZoomMinOrthographicSize = value),
            Stepper("Zoom Max Size", () => ZoomMaxOrthographicSize, value => ZoomMaxOrthographicSize = value),
            Stepper("Zoom Min Padding", () => ZoomMinPadding, value => ZoomMinPadding = value),
            Stepper("Zoom Max Padding", () => ZoomMaxPadding, value => ZoomMaxPadding = value),
            Stepper("Scroll Deceleration", () => ScrollDecelerationRate, value => ScrollDecelerationRate = value),
            Stepper("Scroll Min Padding", () => ScrollMinPadding.X, value => ScrollMinPadding = new Vector2(value), 0.5f, 1),
            Stepper("Scroll Max Padding", () => ScrollMaxPadding.X, value => ScrollMaxPadding = new Vector2(value), 0.5f, 1),
            Stepper("Autoscroll speed", () => AutoscrollSpeed, value => AutoscrollSpeed = value)),
    ];

    [Inject]
    private void Inject(CameraSettings settings)
    {
        // Assigned through the properties and not to their fields, so that a negative number from
        // the settings is raised to its bound too.
        PixelDragThreshold = settings.PixelDragThreshold;
        ZoomDecelerationRate = settings.ZoomDecelerationRate;
        ZoomMinOrthographicSize = settings.ZoomMinOrthographicSize;
        ZoomMaxOrthographicSize = settings.ZoomMaxOrthographicSize;
        ZoomMinPadding = settings.ZoomMinPadding;
        ZoomMaxPadding = settings.ZoomMaxPadding;
        ScrollDecelerationRate = settings.ScrollDecelerationRate;
        ScrollMinPadding = settings.ScrollMinPadding;
        ScrollMaxPadding = settings.ScrollMaxPadding;
        AutoscrollSpeed = settings.AutoscrollSpeed;
        AutoscrollProgressiveCurve = settings.AutoscrollProgressiveCurve;
    }

    private static CheatItem Stepper(string title, Func<float> get, Action<float> set, params float[] steps)
    {
        return new CheatItem.IncrementFloat(get(), Change, steps.Length > 0 ? steps : [0.01f, 0.1f]) { Title = title };

        // Reads the value back because the setter may have bounded it: going from 0.05 down by 0.1
        // asks for -0.05, and a property with a bound of 0 returns 0.
        float Change(float value)
        {
            set(value);
            return get();
        }
    }
}
