using Engine.Assets;
using Engine.Drawing;

namespace Game.Expedition.Effects;

/// <summary>What the ground is, for whoever taps it.</summary>
public enum LandType
{
    None = 0,
    Ground = 1,
    Water = 2,
    Dust = 3,
}

/// <summary>Says of a cell what happens when its ground is tapped. It is never seen itself.</summary>
public sealed class EffectTile : Tile
{
    public required ITemplate EffectTemplate { get; init; }

    public LandType LandType { get; init; }
}
