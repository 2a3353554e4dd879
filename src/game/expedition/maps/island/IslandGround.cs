using System.Numerics;
using Engine.Drawing;
using Game.Location;

namespace Game.Expedition.Maps;

/// <summary>
/// The ground of an island, drawn in letters: w shallow water, s sand, g grass, p path, c clouds over the sea, and a
/// point for the deep. S is sand with shells, G grass with flowers, and ~ the deep with waves. The first line is the
/// island's upper left side. All around lie clouds.
/// </summary>
public sealed class IslandGround(IReadOnlyList<string> rows)
{
    /// <summary>All that mean something.</summary>
    public const string Letters = "wsgpWSGPc~.";

    /// <summary>The objects of the island below which its land and its fog lie.</summary>
    internal const string Land = "ground";

    /// <inheritdoc cref="Land"/>
    internal const string Fog = "fog";

    private const char Clouds = 'c';
    private const float CloudsBeyond = 6;

    // Each kind lies under all that come after it, so that coasts come out round.
    private static readonly (char Letter, string Picture, string[] Full)[] s_kinds =
    [
        ('w', "water", ["water_shallow"]),
        ('s', "sand", ["sand"]),
        ('g', "grass", ["grass_1", "grass_1", "grass_1", "grass_1", "grass_1", "grass_1", "grass_1", "grass_2", "grass_2", "grass_3"]),
        ('p', "path", ["path"]),
    ];

    private static readonly Vector2[] s_offCentre = [new(0, 0), new(38, 14), new(-30, 24), new(16, -26), new(-40, -12)];

    private int Width => rows[0].Length;

    private int Height => rows.Count;

    /// <summary>The rectangle around all that is drawn, in the island's units.</summary>
    public Bounds Bounds => new(
        new Vector2(Place.Of(new Vector2(0, Height)).X, 0),
        new Vector2(Place.Of(new Vector2(Width, 0)).X, Place.Of(new Vector2(Width, Height)).Y));

    /// <summary>The cells that belong to the map: people walk on land, and not on water.</summary>
    public IReadOnlyDictionary<AxialPosition, TileFlags> GetFlags()
    {
        var flags = new Dictionary<AxialPosition, TileFlags>();
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var kind = KindOf(LetterAt(new Cell(x, y)));
                if (kind >= 0)
                {
                    flags.Add(new AxialPosition(x, y), kind == 0 ? TileFlags.MovementRestricted : TileFlags.Ground);
                }
            }
        }

        return flags;
    }

    public void Lay(SceneObject island)
    {
        var ground = AddGroup(island, Land, SortingLayer.Ground);
        for (var kind = 0; kind < s_kinds.Length; kind++)
        {
            var (_, picture, full) = s_kinds[kind];
            var tile = new GroundTile("map/ground/" + picture)
            {
                Pictures = Pictures("ground", full),
                IsMirroredAtRandom = full.Length > 1,
            };
            Lay(ground, picture, new TileMap(), tile, cell => KindOf(LetterAt(cell)) >= kind);
        }

        LayThings(ground, new TileMap(), 'S', "decal_shells", "decal_pebbles");
        LayThings(ground, new TileMap(), 'G', "decal_flowers");
        var waves = new TileMap { IsLoose = true, SortingLayer = SortingLayer.Ground, SortingOrder = 1 };
        LayThings(island, waves, '~', "decal_wave_1", "decal_wave_2").Add(new Sway { By = new Vector2(0.35f, 0.04f), Seconds = 2.6f });

        var fog = AddGroup(island, Fog, SortingLayer.Middleground);
        var puffs = new Tile { Pictures = [.. Pictures("fog", "puff_1", "puff_2", "puff_3").SelectMany(Scatter)], IsMirroredAtRandom = true };
        Lay(fog, "clouds", new TileMap(), puffs, cell => LetterAt(cell) == Clouds);

        // Where they are thick, they melt into one.
        Lay(fog, "haze", new TileMap(), new Tile { Pictures = Pictures("fog", "haze") }, IsAmongClouds);
    }

    private static int KindOf(char letter) => Array.FindIndex(s_kinds, kind => kind.Letter == char.ToLowerInvariant(letter));

    private static List<Picture> Pictures(string folder, params string[] names) =>
        [.. names.Select(name => PictureStore.Get($"map/{folder}/{name}"))];

    /// <summary>The same picture, once for each of some places a little off the middle: rows of clouds would look woven.</summary>
    private static IEnumerable<Picture> Scatter(Picture picture) => s_offCentre.Select(offset => new Picture
    {
        Name = picture.Name,
        Size = picture.Size,
        Pivot = picture.Pivot + (offset / picture.Size),
        Draw = picture.Draw,
    });

    private static SceneObject AddGroup(SceneObject island, string name, SortingLayer layer)
    {
        var group = new SceneObject(name);
        Place.Put(group, island, Vector2.Zero);
        group.Add(new TileGroup { SortingLayer = layer });
        return group;
    }

    private SceneObject LayThings(SceneObject parent, TileMap map, char letter, params string[] pictures)
    {
        var tile = new Tile { Pictures = Pictures("ground", pictures), IsMirroredAtRandom = true };
        return Lay(parent, pictures[0], map, tile, cell => LetterAt(cell) == letter);
    }

    private SceneObject Lay(SceneObject parent, string name, TileMap map, Tile tile, Func<Cell, bool> covers)
    {
        var place = new SceneObject(name);
        Place.Put(place, parent, Vector2.Zero);
        place.Add(map);
        foreach (var cell in Cells())
        {
            if (covers(cell))
            {
                map[cell] = tile;
            }
        }

        return place;
    }

    /// <summary>All cells within sight, the clouds beyond the drawn ones too.</summary>
    private IEnumerable<Cell> Cells()
    {
        var (min, max) = (Bounds.Min - new Vector2(CloudsBeyond), Bounds.Max + new Vector2(CloudsBeyond));
        var seen = new Bounds(min, max);
        for (var y = -Height; y < 2 * Height; y++)
        {
            for (var x = -Width; x < 2 * Width; x++)
            {
                if (seen.Contains(Place.Of(new Vector2(x + 0.5f, y + 0.5f))))
                {
                    yield return new Cell(x, y);
                }
            }
        }
    }

    private bool IsAmongClouds(Cell cell)
    {
        for (var i = 0; i < 9; i++)
        {
            if (LetterAt(new Cell(cell.X - 1 + (i / 3), cell.Y - 1 + (i % 3))) != Clouds)
            {
                return false;
            }
        }

        return true;
    }

    private char LetterAt(Cell cell) => cell.Y >= 0 && cell.Y < Height && rows[Height - 1 - cell.Y] is var row && cell.X >= 0 && cell.X < row.Length
        ? row[cell.X]
        : Clouds;
}
