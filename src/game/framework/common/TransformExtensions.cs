using System.Numerics;
using Engine.Ui;

namespace Core.Common.Extensions;

public static partial class TransformExtensions
{
    /// <summary>The place as a rectangle of the canvas; none for an object of the map.</summary>
    public static RectTransform? GetRectTransform(this SceneObject sceneObject) => sceneObject.Transform as RectTransform;

    public static RectTransform? GetRectTransform(this Component component) => component.Transform as RectTransform;

    /// <summary>Whether a transform is another one, or lies somewhere below it.</summary>
    public static bool HasParent(this Transform transform, Transform parent)
    {
        ArgumentNullException.ThrowIfNull(transform);
        for (var place = transform; place is not null; place = place.Parent)
        {
            if (place == parent)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>How many children are switched on; recursive, with theirs.</summary>
    public static int GetActiveChildCount(this Transform transform, bool recursive = false) => transform.Children
        .Where(child => child.SceneObject.IsActiveSelf)
        .Sum(child => 1 + (recursive ? child.GetActiveChildCount(recursive) : 0));

    /// <summary>Puts the object at its parent's origin, upright and in its own size.</summary>
    public static Transform Reset(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalScale = Vector3.One;
        transform.LocalEuler = Vector3.Zero;
        return transform;
    }

    /// <summary>Puts the object at the origin of another parent.</summary>
    public static void SetParentAndReset(this Transform transform, Transform? parent)
    {
        transform.SetParent(parent, keepWorldPlace: false);
        transform.Reset();
    }

    /// <summary>Destroys all children but the excluded ones. Layouts follow at once, unless told to wait for the frame's end.</summary>
    public static void DestroyChildren(
        this Transform holder, IReadOnlyCollection<Transform>? exclude = null, bool updateCanvases = true)
    {
        holder.Children.Except(exclude ?? []).ToList().ForEach(child => child.SceneObject.Destroy());
        if (updateCanvases)
        {
            Layouts.Current.Rebuild();
        }
    }

    /// <summary>Makes a bar that is stretched across its parent cover this share of it.</summary>
    public static void SetHorizontalProgress(this RectTransform bar, float value)
    {
        var parent = bar.Parent as RectTransform
            ?? throw new InvalidOperationException($"Parent of {bar.SceneObject.Name} is null.");
        bar.SizeDelta = bar.SizeDelta with { X = (Math.Clamp(value, 0, 1) - 1) * parent.Size.X };
    }
}
