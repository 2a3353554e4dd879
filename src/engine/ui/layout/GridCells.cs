namespace Engine.Ui;

/// <summary>Which cell of a grid each item gets.</summary>
public readonly record struct GridCells(int Columns, int Rows, int PerLine, Axis StartAxis, GridCorner StartCorner)
{
    /// <summary>Works out the cells that a grid needs for a number of items.</summary>
    public static GridCells Of(GridLayout grid, int count)
    {
        var given = grid.ConstraintCount;
        var lines = count > given ? (count + given - 1) / given : 1;
        var (columns, rows) = grid.Constraint switch
        {
            GridConstraint.Columns => (given, lines),
            GridConstraint.Rows => (lines, given),
            _ => (grid.CountThatFit(Axis.Horizontal), grid.CountThatFit(Axis.Vertical)),
        };

        var isRowByRow = grid.StartAxis == Axis.Horizontal;
        var perLine = isRowByRow ? columns : rows;
        var usedLines = (int)Math.Ceiling(count / (double)perLine);
        return new GridCells(
            Within(columns, isRowByRow ? count : usedLines),
            Within(rows, isRowByRow ? usedLines : count),
            perLine,
            grid.StartAxis,
            grid.StartCorner);
    }

    /// <summary>Column, counted from the left, and row, counted from the top, of the item with this index.</summary>
    public (int Column, int Row) PlaceOf(int index)
    {
        var (column, row) = StartAxis == Axis.Horizontal
            ? (index % PerLine, index / PerLine)
            : (index / PerLine, index % PerLine);
        return (
            StartCorner is GridCorner.UpperRight or GridCorner.LowerRight ? Columns - 1 - column : column,
            StartCorner is GridCorner.LowerLeft or GridCorner.LowerRight ? Rows - 1 - row : row);
    }

    private static int Within(int cells, int most) => Math.Min(Math.Max(1, cells), Math.Max(1, most));
}
