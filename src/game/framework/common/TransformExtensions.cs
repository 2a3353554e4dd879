using System.Numerics;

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

    /// <summary>Makes a bar that is stretched across its parent cover this share of it.</summary>
    public static void SetHorizontalProgress(this RectTransform bar, float value)
    {
        var parent = bar.Parent as RectTransform
            ?? throw new InvalidOperationException($"Parent of {bar.SceneObject.Name} is null.");
        bar.SizeDelta = bar.SizeDelta with { X = (Math.Clamp(value, 0, 1) - 1) * parent.Size.X };
    }
}
