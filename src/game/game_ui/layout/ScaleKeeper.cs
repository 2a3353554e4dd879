using System.Numerics;
using Engine.Ui;

namespace Game.UI;

/// <summary>Lets an element of the canvas grow and shrink with the map under it, as the camera comes nearer or goes away.</summary>
public sealed class ScaleKeeper : Component, IBeforeDraw
{
    /// <summary>How much of the map one unit of the element covers.</summary>
    public required float TargetScale { get; init; }

    public void BeforeDraw()
    {
        var scale = TargetScale / CanvasSpace.Instance.Scale;
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
