using System.Numerics;
using Engine.Assets;
using Game.Expedition.MapTooltips;
using Game.Expedition.WorldAttachSystem;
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

    // From the end of a bubble to where the tip may stand.
    private const float Corner = 26 * Sizes.Unit;

    [Inject]
    private TutorialLockManager LockManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private MapTooltipController TooltipController { get; set; } = null!;

    private bool IsInTheWay => Model is { GivesWay: true }
        && (LockManager.Locks != TutorialLockFlags.None || AdvisorController.IsMoreThanAdviceShown || TooltipController.IsMapBare);

    /// <summary>Stands on what is written over the object, instead of before it, and beside what is written over others.</summary>
    public void LateUpdate()
    {
        CanvasGroup.Alpha = IsInTheWay ? 0 : 1;
        var place = Transform.LocalPosition;
        var (top, reach) = (place.Y, 0f);
        var signs = WorldAttachSystem.Targets;
        for (var i = 0; i < signs.Count; i++)
        {
            if (IsSeen(signs[i]) && signs[i].Bounds is var room && IsOver(room, place))
            {
                top = Math.Max(top, room.Max.Y - Touch);
                reach = Math.Max(reach, (room.Size.X / 2) - Corner);
            }
        }

        var side = 0f;
        for (var i = 0; i < signs.Count && reach > 0; i++)
        {
            if (IsSeen(signs[i]) && signs[i].Bounds is var room && !IsOver(room, place)
                && room.Min.Y < top + Arrows.Height && room.Max.Y > top)
            {
                var missing = Arrows.Width / 2 + room.Size.X / 2 - Math.Abs(room.Center.X - place.X);
                side -= Math.Max(0, missing) * Math.Sign(room.Center.X - place.X);
            }
        }

        Transform.LocalPosition = new Vector3(place.X + Math.Clamp(side, -reach, reach), top, place.Z);
    }

    private static bool IsSeen(WorldAttachTarget sign) =>
        sign is { GivesWay: true, IsAside: false } && sign.IsAlive() && sign.SceneObject.IsActive;

    private static bool IsOver(Bounds room, Vector3 place) =>
        room.Min.X < place.X && place.X < room.Max.X && room.Min.Y < place.Y + Gap;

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
