/*
 * Checks how a tile grid turns cells into world positions and back, and which colours its maps
 * leave on the screen. The constructor puts one grid into the scene, and the tests add maps to its
 * object or, through AddMap, to children of it. The local functions called Seen turn cells into
 * world positions and read the colours there, so every call shows the present state. Some tests
 * repeat the check over many frames, because the drawing may change its method in between while
 * the colours must not.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class TileTests : DrawingFixture
{
    private readonly TileGrid _grid;

    public TileTests() => _grid = Scene.Create("Grid").Add<TileGrid>();

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(2, 0, 2, 1)]
    [InlineData(0, 2, -2, 1)]
    [InlineData(-3, 1, -4, -1)]
    public void Cells_run_up_to_the_right_and_up_to_the_left(int x, int y, float worldX, float worldY)
    {
        // With cells of 2 by 1, a step in x moves by (1, 0.5) and a step in y by (-1, 0.5). Cell
        // (-3, 1) therefore lies at (-3 - 1, -1.5 + 0.5) = (-4, -1) from the grid's position.
        _grid.CellSize = new Vector2(2, 1);
        _grid.Transform.Position = new Vector3(10, 20, 0);
        var corner = new Vector2(10 + worldX, 20 + worldY);

        Assert.Equal(corner, _grid.CellToWorld(new Cell(x, y)));
        // A cell's position is its lowest corner, and the centre lies half a cell height above it.
        Assert.Equal(corner + new Vector2(0, 0.5f), _grid.CenterToWorld(new Cell(x, y)));
        Assert.Equal(new Cell(x, y), _grid.WorldToCell(corner + new Vector2(0, 0.01f)));
        // At the height of the centre the cell reaches 1 to either side, so 0.9 is still within
        // it.
        Assert.Equal(new Cell(x, y), _grid.WorldToCell(corner + new Vector2(0.9f, 0.5f)));
        Assert.Equal(new Cell(x, y), _grid.WorldToCell(corner + new Vector2(-0.9f, 0.5f)));
    }

    [Fact]
    public void A_cell_contains_its_own_lowest_corner()
    {
        for (var i = 0; i < 10000; i++)
        {
            var cell = new Cell(i % 100, i / 100);
            // The lowest corner of a cell is also the top of the cell at (x - 1, y - 1). The
            // slightest rounding downwards on the way there and back would give that neighbour.
            Assert.Equal(cell, _grid.WorldToCell(_grid.CellToWorld(cell)));
        }
    }

    [Fact]
    public void A_map_shows_its_tiles_as_they_are_now()
    {
        var map = _grid.SceneObject.Add<TileMap>();
        var (near, far) = (new Cell(0, 0), new Cell(-9, 4));
        var tile = new Tile { Pictures = [Plain(SKColors.White, 100)] };
        map[near] = map[far] = tile;
        Assert.Equal([SKColors.White, SKColors.White], Seen());

        // The colour tints the white picture, so white turns red; the other cell, which shares the
        // same tile, is not touched.
        map.SetColor(near, new Color(1, 0, 0));
        map[far] = null;
        Assert.Equal([SKColors.Red, SKColors.Black], Seen());

        // The tile is put back so that Clear has two cells to empty.
        map[far] = tile;
        map.Clear();
        Assert.Equal([SKColors.Black, SKColors.Black], Seen());

        SKColor[] Seen() => ColorsAt(_grid.CenterToWorld(near), _grid.CenterToWorld(far));
    }

    [Fact]
    public void Coloured_tiles_side_by_side_all_stay_when_they_have_become_one_picture()
    {
        var map = _grid.SceneObject.Add<TileMap>();
        Cell[] row = [new(0, 0), new(4, 0), new(8, 0)];
        using var white = new SKPaint { Color = SKColors.White };
        var small = new Picture { Size = new Vector2(300), Draw = canvas => canvas.DrawRect(0, 0, 300, 300, white) };
        foreach (var cell in row)
        {
            map[cell] = new Tile { Pictures = [small] };
            map.SetColor(cell, new Color(1, 0, 0));
        }

        // The colours have to hold in every frame, before the tiles are joined as well as after.
        for (var frame = 0; frame < 15; frame++)
        {
            Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Red], ColorsAt([.. row.Select(_grid.CenterToWorld)]));
        }
    }

    [Fact]
    public void Maps_of_a_group_are_one_picture_with_the_later_on_top()
    {
        _grid.SceneObject.Add<TileGroup>();
        // "Sand" is made first, so "Grass" lies above it wherever both have a tile.
        var (sand, grass) = (AddMap("Sand"), AddMap("Grass"));
        var (first, second) = (new Cell(0, 0), new Cell(-9, 4));
        sand[first] = sand[second] = new Tile { Pictures = [Plain(SKColors.Yellow, 100)] };
        grass[first] = new Tile { Pictures = [Plain(SKColors.Green, 100)] };
        Assert.Equal([SKColors.Green, SKColors.Yellow], Seen());

        // A change is seen at once, and still there when the picture has been made anew.
        grass[second] = grass[first];
        // This must come after the copy above, which reads the same cell. Sand shows again in the
        // first cell while the second turns green, so the two colours swap.
        grass[first] = null;
        for (var frame = 0; frame < 15; frame++)
        {
            Assert.Equal([SKColors.Yellow, SKColors.Green], Seen());
        }

        // An inactive map drops out of the common picture, and the sand below it is seen again.
        grass.SceneObject.SetActive(false);
        Assert.Equal([SKColors.Yellow, SKColors.Yellow], Seen());

        SKColor[] Seen() => ColorsAt(_grid.CenterToWorld(first), _grid.CenterToWorld(second));
    }

    [Fact]
    public void Cells_are_listed_row_by_row()
    {
        var map = _grid.SceneObject.Add<TileMap>();
        var tile = new Tile { Pictures = [Framed] };
        Cell[] rows = [new(3, -1), new(0, 0), new(2, 0), new(-5, 1)];
        // The cells are set in reverse, so the expected order, by y and then by x, cannot come
        // from the order of setting.
        foreach (var cell in rows.Reverse())
        {
            map[cell] = tile;
        }

        Assert.Equal(rows, map.Cells);
    }

    [Theory]
    [InlineData(3.1f)]
    [InlineData(7.77f)]
    [InlineData(11)]
    public void Half_clear_ground_has_no_seams(float size)
    {
        // Uneven sizes and an uneven camera position keep the edges of the bitmaps from falling
        // neatly on screen pixels.
        Camera.Size = size;
        Camera.Transform.Position = new Vector3(0.123f, 0.456f, 0);
        var map = _grid.SceneObject.Add<TileMap>();
        map[new Cell(0, 0)] = new Tile { Pictures = [Plain(SKColors.White.WithAlpha(128), 600)] };

        // The picture is 6 units wide, so it covers several of the bitmaps that the map is made of.
        using var image = Snapshot.Take();
        using var pixels = image.PeekPixels();
        // Screen y runs downwards, so the upper left corner in the world gives the smallest x and
        // y. The distance of 2.8 stays inside the picture's 3 and keeps its outer edge out of the
        // check.
        var from = Camera.WorldToScreen(_grid.CenterToWorld(default) + new Vector2(-2.8f, 2.8f));
        var to = Camera.WorldToScreen(_grid.CenterToWorld(default) + new Vector2(2.8f, -2.8f));
        for (var x = Math.Max(0, (int)from.X); x < Math.Min(100, to.X); x++)
        {
            for (var y = Math.Max(0, (int)from.Y); y < Math.Min(100, to.Y); y++)
            {
                // White at alpha 128 over black gives 128. A gap between bitmaps would give less,
                // and a pixel covered twice about 192.
                Assert.Equal(128, pixels.GetPixelColor(x, y).Red);
            }
        }
    }

    private TileMap AddMap(string name)
    {
        var place = Scene.Create(name);
        // Hanging the map under the grid's object is what brings it under the TileGroup there.
        place.Transform.SetParent(_grid.Transform);
        return place.Add<TileMap>();
    }
}
