using System.Numerics;
using Engine.Drawing;

namespace Core.Common.Extensions;

public static class TransformExtensions
{
    /// <summary>Puts the object at its parent's origin, upright and in its own size.</summary>
    public static Transform Reset(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalScale = Vector3.One;
        transform.LocalEuler = Vector3.Zero;
        return transform;
    }

    /// <summary>Where the player sees it: from (0, 0), lower left, to (1, 1), upper right.</summary>
    public static Vector2 GetViewportPosition(this Transform transform)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException($"No camera shows {transform.SceneObject.Name}.");
        return camera.WorldToViewport(new Vector2(transform.Position.X, transform.Position.Y));
    }

    /// <summary>Makes a bar that is stretched across its parent cover this share of it.</summary>
    public static void SetHorizontalProgress(this RectTransform bar, float value)
    {
        var parent = bar.Parent as RectTransform
            ?? throw new InvalidOperationException($"Parent of {bar.SceneObject.Name} is null.");
        bar.SizeDelta = bar.SizeDelta with { X = (Math.Clamp(value, 0, 1) - 1) * parent.Size.X };
    }
}
