using System.Numerics;
using Engine.Ui;

namespace Game.Effects.View;

/// <summary>
/// Measures its part of the view in units of the canvas, wherever the target lies and however near the map is.
/// </summary>
public sealed class CanvasSizeFollower : TransformFollower
{
    protected override void SetScale(Vector2 scale) => base.SetScale(new Vector2(CanvasSpace.Instance.Scale));
}
