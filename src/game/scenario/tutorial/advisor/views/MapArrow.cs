/*
 * Shows an arrow that Build assembles through Arrows, with its place in the drawing order set on
 * creation and its angle taken from the model at each showing.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;

namespace Game.Expedition.Advisor;

[Template(MapArrowModel.PATH)]
public sealed class MapArrow : AdvisorPointerBase<MapArrowModel>
{
    // Over bubbles and timers, but under windows: it may stay for long.
    private const int Order = 20;

    protected override void OnCreate()
    {
        base.OnCreate();
        Canvas.SortingKey = new SortingKey(SortingLayer.HUDUnderground, Order);
    }

    protected override Flow ShowInitiation()
    {
        // Turned before the base begins the showing, and only about Z.
        Transform.LocalEuler = new Vector3(0, 0, Model.Rotation);
        return base.ShowInitiation();
    }

    private static SceneObject Build() =>
        Arrows.Create("MapArrow", static (target, animator) => new MapArrow { Target = target, Animator = animator });
}
