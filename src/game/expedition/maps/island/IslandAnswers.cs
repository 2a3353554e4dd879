using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Effects;
using Game.Location;

namespace Game.Expedition.Maps;

/// <summary>Lets each kind of an island's ground answer taps in its own way.</summary>
internal static class IslandAnswers
{
    /// <param name="island">With its grid.</param>
    /// <param name="bounds">All of it, in its own units.</param>
    /// <param name="rows">The ground as it is drawn in letters.</param>
    public static void Lay(SceneObject island, Bounds bounds, IReadOnlyList<string> rows)
    {
        var water = Make(LandType.Water, WaterSplash.Address);
        var sand = Make(LandType.Dust, SandPuff.Address);
        var grass = Make(LandType.Ground, GrassRustle.Address);
        var tiles = new SceneObject("Answers");
        Place.Put(tiles, island, Vector2.Zero);

        // Things are hit first: nothing that is drawn lies on this object itself.
        var ground = new SceneObject("Touchable ground") { Layer = Layer.Technical };
        Place.Put(ground, island, Vector2.Zero);
        ground.Add(new BoxShape { Offset = bounds.Center, Size = bounds.Size });
        var emitter = ground.Add(new EffectEmitter
        {
            Tilemap = tiles.Add(new TileMap { IsEnabled = false }),
            Grid = island.Get<TileGrid>()!,
            FallbackTemplate = AssetStore.Current.LoadNow<ITemplate>(CloudWisp.Address),
        });
        for (var y = 0; y < rows.Count; y++)
        {
            var row = rows[rows.Count - 1 - y];
            for (var x = 0; x < row.Length; x++)
            {
                emitter.SetTile(new AxialPosition(x, y), row[x] switch
                {
                    'w' or '~' or '.' => water,
                    's' or 'S' or 'p' => sand,
                    'g' or 'G' => grass,
                    _ => null,
                });
            }
        }
    }

    private static EffectTile Make(LandType landType, string template) => new()
    {
        Pictures = [],
        LandType = landType,
        EffectTemplate = AssetStore.Current.LoadNow<ITemplate>(template)!,
    };
}
