using System.Numerics;
using Engine.Motion;
using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>Shines under an item on which the dragged one can be dropped.</summary>
public sealed class MergeBoardCellGlow : Component
{
    public Curve GlowCurve { get; init; } = new(new CurveKey(0, 0.5f), new CurveKey(1, 1));

    public CanvasGroup CanvasGroup { get; init; } = null!;

    /// <param name="magnitude">From 0 at the edge of the cell to 1 when the finger is in its middle.</param>
    public void SetGlow(float magnitude)
    {
        var strength = GlowCurve.Evaluate(magnitude);
        CanvasGroup.Alpha = strength;
        Transform.LocalScale = new Vector3(strength, strength, 1);
        SceneObject.SetActive(true);
    }

    public void ClearGlow() => SceneObject.SetActive(false);
}
