using System.Numerics;
using Engine.Ui;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.WorldAttachSystem;

namespace Game.Expedition.MapTooltips;

/// <summary>Gives the bubble that the player has asked for its room.</summary>
public sealed partial class MapTooltipController : ILateTick
{
    private const float FadeDuration = 0.15f;

    public void LateTick()
    {
        var active = _activeTooltip?.UIComponent?.SceneObject;
        active?.Get<BubblePlace>()?.KeepInSight();
        var targets = WorldAttachSystem.Targets;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            if (target.GivesWay && target.IsAlive() && target.SceneObject != active)
            {
                SetAside(target, active is { IsActive: true } && GetPlace(target.SceneObject).Overlaps(GetPlace(active)));
            }
        }
    }

    private static Bounds GetPlace(SceneObject sign)
    {
        var (place, rect) = (sign.Transform.LocalPosition, sign.Rect.Rect);
        return Bounds.FromCorner(rect.Min + new Vector2(place.X, place.Y), rect.Size);
    }

    private static void SetAside(WorldAttachTarget target, bool isAside)
    {
        if ((isAside || target.IsAside) && target.SceneObject.Get<CanvasGroup>() is { } group)
        {
            var step = Clock.Current.Delta / FadeDuration;
            group.Alpha = Math.Clamp(group.Alpha + (isAside ? -step : step), 0, 1);
            target.IsAside = isAside || group.Alpha < 1;
            group.IsInteractable = !target.IsAside;
        }
    }
}
