/*
 * Pins down the order in which cells around an area are listed, the rounding of Snap, and the
 * conversion between grid cells and world positions. Cell lists are joined into one string, so a
 * changed order fails just like a missing cell.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Game.Location;
using Game.Location.Extensions;

public sealed class AxialPositionExtensionsTests
{
    // Whoever looks for a place takes the first that will do.
    [Fact]
    public void Cells_around_an_area_come_in_a_fixed_order()
    {
        Assert.Equal(
            "(0, -1) (0, 1) (-1, 0) (1, 0) (-1, -1) (-1, 1) (1, -1) (1, 1)",
            Join(AxialPosition.Zero.GetAxialPositionsAround(new AxialSize(1, 1))));
        // The area covers (5, 5) and (6, 5). The cells below and above each column come first,
        // then the two at the ends, without corners.
        Assert.Equal(
            "(5, 4) (5, 6) (6, 4) (6, 6) (4, 5) (7, 5)",
            Join(new AxialPosition(5, 5).GetAxialPositionsAroundCross(new AxialSize(2, 1))));
        // Without a size the order is a different one, going round from the left.
        Assert.Equal("(-1, 0) (0, -1) (1, 0) (0, 1)", Join(AxialPosition.Zero.GetAxialPositionsAroundCross()));
        Assert.Equal("(2, 3) (2, 4)", Join(new AxialPosition(2, 3).GetAxialPositionsOfRect(new AxialSize(1, 2))));
        Assert.StartsWith("(-1, -1) (-1, 0) (-1, 1) (0, -1)", Join(AxialPosition.Zero.GetAxialPositionsInSquare(1)));
    }

    [Fact]
    public void Halfway_points_snap_to_the_even_neighbour()
    {
        // An exact half goes to the even number: 2.5 becomes 2, while 3.5 becomes 4.
        Assert.Equal(new Vector2(2, 4), new Vector2(2.5f, 3.5f).Snap(Vector2.One));
        Assert.Equal(new Vector2(-2, 1), new Vector2(-2.5f, 0.7f).Snap(Vector2.One));
    }

    [Fact]
    public void Places_and_cells_lead_to_each_other()
    {
        var grid = LoadedScenes.Current.Active.Create("Grid").Add(new TileGrid { CellSize = new Vector2(2, 1) });
        grid.Transform.LocalPosition = new Vector3(10, 0, 0);
        var cell = new AxialPosition(3, -1);

        // The axes run diagonally: x is 10 + (3 + 1) * 1 = 14 and y is (3 - 1) * 0.5 = 1, with
        // half the cell size as the step.
        Assert.Equal(new Vector3(14, 1, 0), grid.GetWorldPosition(cell));
        // The centre is used for the way back because the cell's own position lies on its corner,
        // where neighbours meet.
        Assert.Equal(cell, grid.GetAxialPosition(grid.GetWorldCenterPosition(cell)));
        Assert.Equal(new Vector3(14, 1, 0), grid.GetAlignedToGridPosition(new Vector3(14.2f, 1.4f, 5)));
    }

    private static string Join(IEnumerable<AxialPosition> cells) => string.Join(" ", cells);
}
