using System.Numerics;
using Engine.Drawing;
using Engine.Motion;

namespace Core.UI.Components;

/// <summary>Sizes its object by how wide the window is for its height.</summary>
public sealed class AnimationCurveScaler : Component
{
    /// <summary>From the window's width divided by its height to a scale.</summary>
    public required Curve Curve { get; init; }

    protected override void OnEnable() => Transform.LocalScale = new Vector3(Curve.Evaluate(Screen.Size.X / Screen.Size.Y));
}
