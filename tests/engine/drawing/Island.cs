/*
 * Fills the active scene with a fixed island map and a camera that looks at it. The constructor
 * seeds the random numbers, then lays the ground tiles, strews flat decorations, puts up buildings
 * and figures, and covers the surroundings with fog. Tiles are set cell by cell through Lay, while
 * all other pictures go through Put, which turns cells into a world position with Place; fog
 * reaches Put by way of Drift. Waves and fog draw from one shared sequence of random numbers, so
 * one draw more or less in an early step changes what the later ones get.
 */
using System.Numerics;
using Engine.Drawing;

/// <summary>
/// A small island with everything that a map is made of. Places are counted in cells from its top, x down to the right
/// and y down to the left; whole numbers are the middles of cells.
/// </summary>
internal sealed class Island
{
    private const int Length = 12;

    private readonly SceneObject _map = LoadedScenes.Current.Active.Create("Island");
    private readonly TileGrid _grid;

    public Island()
    {
        // Has to come before the first random draw, or waves and fog would differ from run to run.
        Rng.Seed(3);
        _grid = _map.Add<TileGrid>();
        Camera = LoadedScenes.Current.Active.Create("Camera").Add<Camera>();
        Camera.Size = 10;
        Camera.Background = Color.Parse("2E9DB4");
        Camera.Transform.Position = new Vector3(Place(5.3f, 5.5f), 0);
        LayGround();
        Strew();
        Build();
        Cover();
    }

    public Camera Camera { get; }

    public SpriteRenderer Put(string picture, float x, float y, SortingLayer layer = SortingLayer.Default)
    {
        // The order grows down the screen: a thing at (5, 3) gets 800 and one at (5, 5) gets 1000.
        // Callers that need a fixed order overwrite it on the returned sprite.
        var sprite = new SceneObject(picture).Add(new SpriteRenderer
        {
            Picture = PictureStore.Get("map/" + picture),
            SortingLayer = layer,
            SortingOrder = (int)((x + y) * 100),
        });
        sprite.Transform.Position = new Vector3(Place(x, y), 0);
        sprite.SceneObject.Transform.SetParent(_map.Transform);
        return sprite;
    }

    /// <summary>
    /// A step in x goes 1.28 right and 0.64 down, a step in y 1.28 left and 0.64 down. So (0, 0)
    /// lies at (0, 0.64) and (6, 12) at (-7.68, -10.88).
    /// </summary>
    private static Vector2 Place(float x, float y) => new((x - y) * 1.28f, 0.64f - ((x + y) * 0.64f));

    private static Picture Ground(string name) => PictureStore.Get("map/ground/" + name);

    private void LayGround()
    {
        // The four layers share one sorting layer and get no order of their own, so only the
        // sequence of these calls tells them apart. The second condition adds a bay of 4 by 4
        // cells below the square, which the pier reaches into.
        Lay("water", ["water_shallow"], (x, y) => Within(x, y, -2) || (x is > 3 and < 8 && y is > 11 and < 16));
        Lay("sand", ["sand"], (x, y) => Within(x, y, 0) && (x, y) is not ((0, 0) or (0, 9) or (11, 11) or (11, 0)));
        // Repeated names act as weights: of ten entries seven are grass_1, two grass_2 and one
        // grass_3.
        Lay("grass", [.. Enumerable.Repeat("grass_1", 7), "grass_2", "grass_2", "grass_3"], IsGrass);
        Lay("path", ["path"], (x, y) => (y == 6 && x is > 1 and < 10) || (x == 6 && y is > 5 and < 11));
    }

    /// <summary>
    /// A positive rim shrinks the square of 12 by 12 cells on all sides and a negative one widens
    /// it: 1 leaves 1 to 10, -2 gives -2 to 13.
    /// </summary>
    private static bool Within(int x, int y, int rim) =>
        x >= rim && y >= rim && x < Length - rim && y < Length - rim;

    private static bool IsGrass(int x, int y) =>
        Within(x, y, 1) && (x, y) is not ((1, 9) or (1, 10) or (2, 10) or (3, 10) or (1, 1) or (10, 10) or (10, 9));

    private void Lay(string name, string[] pictures, Func<int, int, bool> covers)
    {
        var layer = new SceneObject(name).Add(new TileMap { SortingLayer = SortingLayer.Ground });
        layer.Transform.SetParent(_map.Transform);
        var tile = new GroundTile("map/ground/" + name)
        {
            Pictures = [.. pictures.Select(Ground)],
            IsMirroredAtRandom = name == "grass",
        };
        // Goes from -4 to 17 in both directions; cells that a rule covers beyond that would be
        // left out.
        for (var x = -4; x < Length + 6; x++)
        {
            for (var y = -4; y < Length + 6; y++)
            {
                if (covers(x, y))
                {
                    // Map cells count down the screen, grid cells the other way and with the axes
                    // swapped: (6, 10) becomes Cell(-10, -6).
                    layer[new Cell(-y, -x)] = tile;
                }
            }
        }
    }

    private void Strew()
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(3, 3.3f), (8.4f, 8.7f), (4.6f, 8.1f), (9.3f, 4.2f), (6.9f, 1.8f), (2.2f, 7.2f)])
        {
            Put("ground/decal_flowers", x, y, SortingLayer.Ground).SortingOrder = 1;
        }

        Put("ground/decal_patch_light", 4, 8.2f, SortingLayer.Ground).SortingOrder = 1;
        Put("ground/decal_patch_dark", 8, 3.1f, SortingLayer.Ground).SortingOrder = 1;
        Put("ground/decal_shells", 0.2f, 7.6f, SortingLayer.Ground).SortingOrder = 1;
        Put("ground/decal_shells", 9.2f, 11.2f, SortingLayer.Ground).SortingOrder = 1;
        Put("ground/decal_pebbles", 11.2f, 3.6f, SortingLayer.Ground).SortingOrder = 1;
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(2, 16.5f), (6, 17), (11, 15), (-2, 12), (14.6f, 12), (16, 8), (-3.5f, 9), (13, 17)])
        {
            Put("ground/decal_wave_" + Rng.Range(1, 3), x, y, SortingLayer.Ground).SortingOrder = 1;
        }

        // Orders 2 and 3 set the pier apart from the decals, which have 1, and its end from its
        // beginning.
        Put("ground/pier_y", 6, 12, SortingLayer.Ground).SortingOrder = 2;
        Put("ground/pier_end_y", 6, 13, SortingLayer.Ground).SortingOrder = 3;
    }

    private void Build()
    {
        foreach (var (name, x, y) in (ReadOnlySpan<(string, float, float)>)[
            ("lighthouse_2", 1, 9.5f), ("cottage_3", 5, 3), ("workshop", 9, 3), ("smokehouse", 1.5f, 4.5f),
            ("market_stall", 8.5f, 8), ("wreck", 11, 9.6f), ("well", 9, 5.2f), ("order_board", 3.6f, 4.6f),
            ("signpost", 5, 5), ("tree_pine", 0.4f, 7), ("tree_pine", 2.4f, 0.4f), ("tree_round", 6.6f, 0.2f),
            ("tree_round", 0.2f, 2), ("beehive", 7.6f, 9.6f), ("chest_closed", 8, 10.8f), ("rock_small", 5, 11),
            ("driftwood", 2.4f, 11), ("bush", 3.8f, 7.2f), ("berry_bush_3", 3, 8), ("berry_bush_2", 3, 9),
            ("berry_bush_1", 4, 9), ("grass_tuft", 1.8f, 6.4f), ("gate_locked_y", 10.5f, 5), ("fence_y", 10.5f, 4),
            ("fence_y", 10.5f, 3), ("fence_y", 10.5f, 2), ("fence_y", 10.5f, 6), ("fence_y", 10.5f, 7)])
        {
            Put("objects/" + name, x, y);
        }

        Put("characters/keeper_down", 6, 8.6f);
        Put("characters/carpenter_down", 7.3f, 4.3f);
        // Only the position moves down a little; the sorting order remains the one that Put worked
        // out from (9, 13.6).
        Put("objects/rowing_boat", 9, 13.6f).Transform.Position -= new Vector3(0, 0.14f, 0);
    }

    private void Cover()
    {
        for (var x = -9; x < 21; x++)
        {
            for (var y = -13; y < 17; y++)
            {
                if (!IsHidden(x, y))
                {
                    continue;
                }

                Drift("fog/puff_" + Rng.Range(1, 4), x, y, Rng.Range(0.95f, 1.15f));
                // Haze needs a block of 2 by 2 hidden cells, so it keeps away from the rim of the
                // fog. At the rim, about every second cell gets a wisp instead, shifted down the
                // screen.
                if (IsHidden(x + 1, y) && IsHidden(x, y + 1) && IsHidden(x + 1, y + 1))
                {
                    Drift("fog/haze", x - 0.35f, y - 0.35f, 1).SortingOrder = int.MaxValue;
                }
                else if (Rng.Value < 0.5f)
                {
                    Drift("fog/wisp_" + Rng.Range(1, 3), x + 0.7f, y + 0.7f, 1);
                }
            }
        }
    }

    // Everything outside a wavy line around the island, except below it, where the sea is open.
    private static bool IsHidden(int x, int y)
    {
        // Both are distances from the middle of the island, where x - y is 0 and x + y is 11,
        // scaled so that the line lies near 1.
        var (across, down) = ((x - y) / 12f, (x + y - 11) / 12.5f);
        var wave = 0.12f * MathF.Sin((across * 7) + (down * 5));
        // For (-3, -3) across is 0 and down -1.36, which gives about 1.79 and hides the cell. (14,
        // 14) gives about 1.91, but its down of 1.36 is not below 0.25, so it stays open.
        return (across * across) + (down * down) + wave > 1 && down < 0.25f + (0.6f * across);
    }

    private SpriteRenderer Drift(string picture, float x, float y, float scale)
    {
        var cloud = Put(picture, x + Rng.Range(-0.1f, 0.1f), y + Rng.Range(-0.1f, 0.1f), SortingLayer.Middleground);
        cloud.FlipX = Rng.Value < 0.5f;
        cloud.Transform.LocalScale = new Vector3(scale);
        return cloud;
    }
}
