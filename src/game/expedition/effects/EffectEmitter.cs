using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Effects;

/// <summary>Lets the ground answer a tap: water splashes, sand flies.</summary>
public sealed class EffectEmitter : Component
{
    /// <summary>Holds an <see cref="EffectTile"/> for each cell that answers in its own way.</summary>
    public required TileMap Tilemap { get; init; }

    public required TileGrid Grid { get; init; }

    /// <summary>What all other cells show, if anything.</summary>
    public ITemplate? FallbackTemplate { get; init; }

    /// <summary>Seconds after which an effect is taken away.</summary>
    public float Duration { get; init; } = 1;

    public void Emit(Vector3 worldPosition, Transform container) => EmitAsync(worldPosition, container).SafeForget();

    public async Flow EmitAsync(Vector3 worldPosition, Transform container)
    {
        if (!TryGetEffectTemplate(worldPosition, out var template) && (template = FallbackTemplate) is null)
        {
            return;
        }

        var effect = template.Build();
        effect.Transform.Position = worldPosition with { Z = effect.Transform.Position.Z };
        effect.Transform.SetParent(container);
        await Flow.Delay(Duration);
        effect.Destroy();
    }

    public bool TryGetEffectTemplate(Vector3 worldPosition, [NotNullWhen(true)] out ITemplate? template)
    {
        template = TryGetEffectTile(worldPosition, out var tile) ? tile.EffectTemplate : null;
        return template is not null;
    }

    public bool TryGetEffectTile(Vector3 worldPosition, [NotNullWhen(true)] out EffectTile? tile)
    {
        tile = Tilemap[Grid.GetAxialPosition(worldPosition)] as EffectTile;
        return tile is not null;
    }

    public LandType GetLandType(Vector3 worldPosition) =>
        TryGetEffectTile(worldPosition, out var tile) ? tile.LandType : LandType.None;

    public void SetTile(AxialPosition cell, EffectTile? tile) => Tilemap[cell] = tile;
}
