/*
 * Draws the island's ground and the fog around it. LayGround stacks four tile maps through Lay,
 * from water up to path, and keeps the sand map in _land, which TryPut asks whether a point is
 * land. LayFog fills a wider grid wherever it lies far enough from s_middle. Both number their
 * cells by negated row and column, and AddMap hangs each map under this object.
 */
using System.Numerics;
using Engine.Drawing;

namespace Game.Demo;

public sealed partial class Harbour
{
    // One sign for each cell. Columns lead down to the right on the screen, rows down to the left.
    private static readonly string[] s_ground =
    [
        "~~~~~~~~~~~~~~~~",
        "~~~~~~~~~~~~~~~~",
        "~~~..........~~~",
        "~~..,,,,,,,,,.~~",
        "~~.,,,,,,,,,,.~~",
        "~~.,,,,,,,,,,.~~",
        "~~.,,,,,,,,,,.~~",
        "~~.,,,,,,,,,,.~~",
        "~~.,########,.~~",
        "~~.,,,,,#,,,,.~~",
        "~~.,,,,,#,,,,.~~",
        "~~~.,,,,#,,,..~~",
        "~~....,,#,,,..~~",
        "~~...........~~~",
        "~~~~~~~~~~~~~~~~",
        "~~~~~~~~~~~~~~~~",
        "      ~~~~      ",
        "      ~~~~      ",
    ];

    private static readonly Vector2 s_middle = Place(7.5f, 7.5f);

    /// <summary>
    /// One column further moves a point by (1.28, -0.64), one row by (-1.28, -0.64), so Place(7.5,
    /// 7.5) is (0, -9.6).
    /// </summary>
    private static Vector2 Place(float column, float row) => new((column - row) * 1.28f, (column + row) * -0.64f);

    // Each ground lies on all that come before it, so that its edge can be round.
    private void LayGround()
    {
        // The signs include those of the grounds above, so a '#' cell gets a tile in all four
        // maps, a '.' cell in two and a space in none.
        Lay("~.,#", "water", "water_shallow");
        _land = Lay(".,#", "sand", "sand");
        Lay(",#", "grass", "grass_1", "grass_1", "grass_1", "grass_2", "grass_3");
        Lay("#", "path", "path");
    }

    private TileMap Lay(string signs, string edges, params string[] pictures)
    {
        var map = AddMap(edges, SortingLayer.Ground);
        var tile = new GroundTile("map/ground/" + edges)
        {
            Pictures = [.. pictures.Select(name => PictureStore.Get("map/ground/" + name))],
        };
        for (var row = 0; row < s_ground.Length; row++)
        {
            for (var column = 0; column < s_ground[row].Length; column++)
            {
                if (signs.Contains(s_ground[row][column]))
                {
                    map[new Cell(-row, -column)] = tile;
                }
            }
        }

        return map;
    }

    // The world ends where the clouds begin.
    private void LayFog()
    {
        var map = AddMap("fog", SortingLayer.Middleground);
        var puffs = new Tile
        {
            Pictures =
            [
                PictureStore.Get("map/fog/puff_1"),
                PictureStore.Get("map/fog/puff_2"),
                PictureStore.Get("map/fog/puff_3"),
            ],
            IsMirroredAtRandom = true,
        };
        for (var row = -24; row < 40; row++)
        {
            for (var column = -24; column < 40; column++)
            {
                var way = Place(column, row) - s_middle;
                // Scaling X by 0.56 makes the clear area an ellipse: its limit is 11.5 up and down
                // but about 20.5 to the sides, before the sine shifts it by up to 1 and makes the
                // edge uneven.
                if (new Vector2(way.X * 0.56f, way.Y).Length() > 11.5f + MathF.Sin(way.X))
                {
                    map[new Cell(-row, -column)] = puffs;
                }
            }
        }
    }

    private TileMap AddMap(string name, SortingLayer layer)
    {
        var map = new SceneObject(name).Add(new TileMap { SortingLayer = layer });
        map.Transform.SetParent(Transform);
        return map;
    }
}
