using System.Numerics;
using Engine.Drawing;

namespace Game.Location.CameraControl;

/// <summary>The map scrolls by itself while something is dragged near the rim of the screen.</summary>
public sealed partial class CameraController
{
    private bool _autoScroll;
    private Vector2 _autoScrollDirection;
    private Vector2 _autoScrollNormalized;

    public bool IsAutoScroll => _autoScroll;

    private Vector2 NextAutoScrollPosition
    {
        get
        {
            var extra = new Vector2(GetExtraSpeed(_autoScrollNormalized.X), GetExtraSpeed(_autoScrollNormalized.Y));
            var step = _autoScrollDirection * AutoscrollSpeed * Clock.Current.Delta * (Vector2.One + extra);
            var bounds = Context.LocationBase!.Bounds;
            return Vector2.Clamp(Position + step, bounds.Min, bounds.Max);
        }
    }

    /// <summary>Where the map should scroll to while the pointer is at a point of the screen.</summary>
    /// <param name="zone">How wide the zones at the rims are, as shares of the screen.</param>
    /// <param name="screenPosition">Where the pointer is.</param>
    /// <returns>
    /// The direction, -1, 0 or 1 along each axis of the map, and how deep in the zones the pointer is, from 0 to 1.
    /// </returns>
    public static (Vector2 Direction, Vector2 Depth) GetAutoscrollDirection(Vector2 zone, Vector2 screenPosition)
    {
        // Pixels are counted downward.
        var (x, xDepth) = GetAutoscroll(zone.X, screenPosition.X / Screen.Size.X);
        var (y, yDepth) = GetAutoscroll(zone.Y, 1 - (screenPosition.Y / Screen.Size.Y));
        return (new Vector2(x, y), new Vector2(xDepth, yDepth));
    }

    public void BeginAutoScroll(Vector2 direction, Vector2 normalized)
    {
        (_autoScrollDirection, _autoScrollNormalized, _autoScroll) = (direction, normalized, true);
        CancelScrollAnimations();
        CancelZoomAnimations();
    }

    public void EndAutoScroll() => _autoScroll = false;

    private static (float Direction, float Depth) GetAutoscroll(float zone, float place)
    {
        var fromFarRim = 1 - place;
        return zone <= 0 ? (0, 1)
            : place <= zone ? (-1, Math.Clamp(1 - (place / zone), 0, 1))
            : fromFarRim <= zone ? (1, Math.Clamp(1 - (fromFarRim / zone), 0, 1))
            : (0, 1);
    }

    private float GetExtraSpeed(float depth) => AutoscrollProgressiveCurve?.Evaluate(depth) ?? 0;

    private void AutoScroll()
    {
        if (!_dragLocked)
        {
            Position = NextAutoScrollPosition;
        }
    }
}
