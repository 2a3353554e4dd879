/*
 * Places a pointer by two nested transforms: the outer one stands on the point and turns, the
 * inner one is shifted along Y. The offset therefore turns with the rotation, and the pointer
 * swings around its point: above it at 0 degrees, below it at 180.
 */
using System.Numerics;
using Core.UI.StateView;

namespace Game.UI;

/// <summary>An arrow or a finger that stands off from the point that it means.</summary>
public sealed class HintArrow : Component
{
    public required RectTransform ArrowTransform { get; init; }

    public required StateViewContainer StateViewContainer { get; init; }

    public Vector2 Position
    {
        set => SceneObject.Rect.AnchoredPosition = value;
    }

    public float Rotation
    {
        set => Transform.LocalEuler = new Vector3(0, 0, value);
    }

    public float Offset
    {
        set => ArrowTransform.AnchoredPosition = ArrowTransform.AnchoredPosition with { Y = value };
    }

    public HintArrowLook Look
    {
        set => StateViewContainer.State = value.ToString();
    }
}
