using System.Numerics;

namespace Core.Common.Extensions;

/// <summary>Where things lie in the world, on the screen and in each other.</summary>
public static partial class TransformExtensions
{
    /// <summary>The upright rectangle around an element in the world.</summary>
    public static Bounds GetBounds(this RectTransform rect) => rect.Rect.Transform(rect.ToWorld);

    /// <summary>Whether an element lies under a pixel of the screen.</summary>
    public static bool ContainsScreenPoint(this RectTransform rect, Vector2 screenPoint) =>
        rect.GetBounds().Contains(rect.SceneObject.GetCamera().ScreenToWorld(screenPoint));

    /// <summary>The upright rectangle around an element in the coordinates of another object.</summary>
    public static Bounds TransformBoundsTo(this RectTransform? source, Transform target) =>
        source is not null && Matrix3x2.Invert(target.ToWorld, out var toTarget)
            ? source.Rect.Transform(source.ToWorld * toTarget)
            : default;

    /// <summary>Where on the screen an object is: from (0, 0), lower left, to (1, 1), upper right.</summary>
    public static Vector2 GetViewportPosition(this Transform transform) =>
        transform.SceneObject.GetCamera().WorldToViewport(new Vector2(transform.Position.X, transform.Position.Y));
}
