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
        var active = _activeTooltip?.UIComponent?.SceneObject.Get<WorldAttachTarget>();
        active?.SceneObject.Get<BubblePlace>()?.KeepInSight();
        var targets = WorldAttachSystem.Targets;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            if (target.GivesWay && target.IsAlive() && target != active)
            {
                SetAside(target, active is { SceneObject.IsActive: true } && target.Bounds.Overlaps(active.Bounds));
            }
        }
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
