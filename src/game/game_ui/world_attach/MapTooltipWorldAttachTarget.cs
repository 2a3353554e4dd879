/*
 * Lets a map tooltip be placed like other attached elements: position and pivot go straight to the
 * IMapTooltip on the same object, which is looked up on first use and then kept.
 */
using System.Numerics;
using Game.Expedition.UI;
using Game.Location;

namespace Game.Expedition.WorldAttachSystem;

/// <summary>Moves the map tooltip that it sits on.</summary>
public sealed class MapTooltipWorldAttachTarget : WorldAttachTarget
{
    public IMapTooltip Tooltip => field ??= SceneObject.Get<IMapTooltip>()!;

    public override Vector3 WorldPosition
    {
        get => Tooltip.WorldPosition;
        set => Tooltip.WorldPosition = value;
    }

    public override IPivot? Pivot => Tooltip.Pivot;

    public override bool GivesWay { get; set; } = true;
}
