/*
 * Builds a large map to measure with: a tile grid whose ground comes from computed letters, then
 * sprites and walking figures on random cells. Put hangs each of them below the grid and derives
 * its sorting order from its cell.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scenes;
using Game.Expedition.Maps;

/// <summary>An island of 60 by 60 cells on which 600 things stand and 20 people walk.</summary>
internal static class BigIsland
{
    private const int Side = 60;
    private const int Things = 600;
    private const int Walkers = 20;

    public static SceneObject Build()
    {
        var island = new SceneObject("Big island");
        var grid = island.Add<TileGrid>();
        new IslandGround([.. Enumerable.Range(0, Side).Select(Row)]).Lay(island);

        // Sorted, so that with the same content thing i gets the same picture. After the last
        // picture the remainder begins again at the first, so there must be at least one.
        var pictures = PictureStore.Names.Where(name => name.StartsWith("map/objects/")).Order().Select(PictureStore.Get).ToArray();
        for (var i = 0; i < Things; i++)
        {
            var sprite = new SceneObject("Thing").Add(new SpriteRenderer { Picture = pictures[i % pictures.Length] });
            Put(sprite, grid, RandomPlace());
        }

        var people = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
        for (var i = 0; i < Walkers; i++)
        {
            var figure = Figure.Create("Walker", "map/characters/" + (i % 2 == 0 ? "keeper" : "carpenter"), people);
            figure.SetAnimation("walk_down", loop: true);
            Put(figure.SceneObject.Get<SortingGroup>()!, grid, RandomPlace());
            // The target is reckoned from the position that Put has just set; before Put, the walk
            // would lead away from another place.
            figure.Transform.MoveLocalTo(figure.Transform.LocalPosition - new Vector3(4, 2, 0), 4).Repeat(-1, LoopType.Yoyo);
        }

        return island;
    }

    /// <summary>
    /// Coordinates from 8 to 51 lie at least 8 cells from each edge, past the bands that Letter
    /// lays along the coast.
    /// </summary>
    private static Cell RandomPlace() => new(Rng.Range(8, Side - 8), Rng.Range(8, Side - 8));

    private static void Put(StageComponent thing, TileGrid grid, Cell cell)
    {
        thing.Transform.SetParent(grid.Transform);
        thing.Transform.Position = new Vector3(grid.CenterToWorld(cell), 0);
        // Cell (8, 8) gets -16 and cell (10, 20) gets -30: the greater the sum, the lower the
        // order.
        thing.SortingOrder = -(cell.X + cell.Y);
    }

    private static string Row(int y) => string.Concat(Enumerable.Range(0, Side).Select(x => Letter(x, y)));

    private static char Letter(int x, int y)
    {
        // The distance to the nearest edge picks the band, and the first arm that matches wins.
        // Cell (13, 5) is 5 from the edge and becomes 'w', though 13 % 13 is 0; cell (13, 20) is
        // 13 away and becomes 'p'.
        var toCoast = Math.Min(Math.Min(x, y), Math.Min(Side - 1 - x, Side - 1 - y));
        return toCoast switch
        {
            < 2 => 'c',
            < 4 => (x + y) % 7 == 0 ? '~' : '.',
            < 6 => 'w',
            < 8 => (x + y) % 5 == 0 ? 'S' : 's',
            _ when x % 13 == 0 || y % 17 == 0 => 'p',
            _ => ((x * 7) + (y * 3)) % 11 == 0 ? 'G' : 'g',
        };
    }
}
