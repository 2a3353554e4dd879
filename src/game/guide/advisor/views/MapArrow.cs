using System.Numerics;
using Engine.Assets;
using Game.Expedition.MapTooltips;
using Game.Look;
using Game.Tutorial;

namespace Game.Expedition.Advisor;

[Template(MapArrowModel.PATH)]
public sealed class MapArrow : AdvisorPointerBase<MapArrowModel>, ILateUpdate
{
    // Over bubbles and timers, but under windows: it may stay for long.
    private const int Order = 20;

    // How high over the object's top its bubbles and timers may begin.
    private const float Gap = 24 * Sizes.Unit;

    // It reaches into the bubble, or one would think that it means what is seen behind its tip.
    private const float Touch = 14 * Sizes.Unit;

    [Inject]
    private TutorialLockManager LockManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private MapTooltipController TooltipController { get; set; } = null!;

    private bool IsInTheWay => Model is { GivesWay: true }
        && (LockManager.Locks != TutorialLockFlags.None || AdvisorController.IsMoreThanAdviceShown || TooltipController.IsMapBare);

    /// <summary>Stands on what is written over the object, instead of before it.</summary>
    public void LateUpdate()
    {
        CanvasGroup.Alpha = IsInTheWay ? 0 : 1;
        var place = Transform.LocalPosition;
        var top = place.Y;
        var signs = WorldAttachSystem.Targets;
        for (var i = 0; i < signs.Count; i++)
        {
            if (signs[i] is { GivesWay: true, IsAside: false } sign && sign.IsAlive() && sign.SceneObject.IsActive
                && sign.Bounds is var room && room.Min.X < place.X && place.X < room.Max.X && room.Min.Y < place.Y + Gap)
            {
                top = Math.Max(top, room.Max.Y - Touch);
            }
        }

        Transform.LocalPosition = place with { Y = top };
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Canvas.SortingOrder = Order;
    }

    protected override Flow ShowInitiation()
    {
        Transform.LocalEuler = new Vector3(0, 0, Model.Rotation);
        return base.ShowInitiation();
    }

    private static SceneObject Build() =>
        Arrows.Create("MapArrow", static (target, animator) => new MapArrow { Target = target, Animator = animator });
}
