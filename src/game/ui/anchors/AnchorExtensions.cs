using System.Numerics;

namespace Core.UI.Components;

public static class AnchorExtensions
{
    /// <summary>The middle of the anchor's rectangle in the world, wherever its pivot is.</summary>
    public static Vector3 GetCenter(this IAnchorTransform anchor) =>
        anchor.GetTransform() is RectTransform rect ? rect.ToWorldPoint(new Vector3(rect.Rect.Center, 0)) : anchor.GetPosition();
}
