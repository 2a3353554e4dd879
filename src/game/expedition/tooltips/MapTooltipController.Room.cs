using System.Numerics;
using Core.Common.Extensions;
using Core.Common.Scopes;
using Core.UI.Components.HUD;
using Core.UI.Tooltips;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.UI;
using Game.Expedition.WorldAttachSystem;
using Game.Location.CameraControl;
using Game.UI;

namespace Game.Expedition.MapTooltips;

/// <summary>
/// Gives the bubble that the player has asked for its room, and keeps all that stands over the map in order: it shrinks a
/// little with the map, stays below the counters and leaves with them.
/// </summary>
public sealed partial class MapTooltipController : ILateTick
{
    private const float FadeDuration = 0.15f;
    private const float ScrollDuration = 0.3f;

    private int _hudRequests;

    /// <summary>Whether all that stands over the map has left with the HUD.</summary>
    public bool IsMapBare => _hudRequests > 0;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    public void LateTick()
    {
        var active = _activeTooltip?.Place;
        active?.SceneObject.Get<BubblePlace>()?.KeepInSight();
        foreach (var entry in _permanentTooltips.Values)
        {
            entry.MapTooltip?.Zoom = ScaleKeeper.Scale;
            entry.Place?.IsClosed = IsClosedForLesson(entry.Entity);
        }

        var targets = WorldAttachSystem.Targets;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            if (target.GivesWay && target.IsAlive())
            {
                if (target != active)
                {
                    BubblePlace.KeepBelowCounters(target.Transform, target.Bounds);
                }

                SetAside(target, IsMapBare
                    || target.IsClosed
                    || (target != active && active is { SceneObject.IsActive: true } && target.Bounds.Overlaps(active.Bounds)));
            }
        }
    }

    /// <summary>Moves the map a little when the HUD, the screen's edge or a card that stays open still hides a part of the bubble.</summary>
    private void MoveIntoSight(TooltipEntry entry)
    {
        if (entry.UIComponent?.SceneObject.Get<BubblePlace>() is not { } bubble
            || Math.Abs(bubble.Transform.LocalPosition.X) >= CanvasSpace.Size.X / 2
            || CameraController is not { Camera: { } camera, IsMoving: false })
        {
            return;
        }

        var canvas = CanvasSpace.Instance.ToWorld;
        var seen = bubble.Bounds.Transform(canvas);
        seen = entry.Entity is IEntity thing ? seen.Union(thing.GetBounds()) : seen;
        if (FindCardOver(seen) is { } card)
        {
            CameraController.ShowBesideAsync(seen, card, BubblePlace.Room.Transform(canvas)).SafeForget();
        }
        else if (bubble.Missing != 0)
        {
            var way = bubble.Missing * 2 * camera.Size / CanvasSpace.Size.Y;
            CameraController.ScrollToAsync(CameraController.TargetWorldPosition - new Vector3(way, 0, 0), ScrollDuration).SafeForget();
        }
    }

    private Bounds? FindCardOver(Bounds seen)
    {
        using var scope = ListScope<Tooltip>.Create(out var cards);
        UIManager.CanvasRect?.SceneObject.GetAllInChildren(cards);
        return cards.Where(card => card is { StaysOpen: true, IsHideInProgress: false })
            .Select(card => (Bounds?)card.Root.GetBounds())
            .FirstOrDefault(card => card!.Value.Overlaps(seen));
    }

    /// <summary>What a lesson leaves to the player may stand behind it.</summary>
    private bool IsClosedForLesson(IMapTooltipTarget target) => target is IEntity thing
        && RestrictionController.IsRestricted(thing, out var reason)
        && reason == RestrictionReason.Tutorial;

    private static void SetAside(WorldAttachTarget target, bool isAside)
    {
        if ((isAside || target.IsAside) && target.SceneObject.Get<CanvasGroup>() is { } group)
        {
            var step = Clock.Current.Delta / FadeDuration;
            group.Alpha = Math.Clamp(group.Alpha + (isAside ? -step : step), 0, 1);
            target.IsAside = isAside || group.Alpha < 1;
            group.IsInteractable = group.BlocksPointer = !target.IsAside;
        }
    }

    [EventHandler(HUDEvent.HIDE)]
    private void OnHudGoes() => _hudRequests++;

    [EventHandler(HUDEvent.SHOW)]
    private void OnHudComes() => _hudRequests = Math.Max(0, _hudRequests - 1);
}
