namespace Game.Location.Extensions;

/// <summary>Cells around and in an area. Whoever looks for a place takes the first that will do, so the order counts.</summary>
public static class AxialPositionExtensions
{
    /// <summary>All cells around an area that begins at this cell: above and below, left and right, then the corners.</summary>
    public static IEnumerable<AxialPosition> GetAxialPositionsAround(this AxialPosition cell, AxialSize size)
    {
        foreach (var neighbour in cell.GetAxialPositionsAroundCross(size))
        {
            yield return neighbour;
        }

        var (left, right, bottom, top) = Around(cell, size);
        yield return new AxialPosition(left, bottom);
        yield return new AxialPosition(left, top);
        yield return new AxialPosition(right, bottom);
        yield return new AxialPosition(right, top);
    }

    /// <summary>The cells that share an edge with an area.</summary>
    public static IEnumerable<AxialPosition> GetAxialPositionsAroundCross(this AxialPosition cell, AxialSize size)
    {
        var (left, right, bottom, top) = Around(cell, size);
        for (var x = left + 1; x < right; x++)
        {
            yield return new AxialPosition(x, bottom);
            yield return new AxialPosition(x, top);
        }

        for (var y = bottom + 1; y < top; y++)
        {
            yield return new AxialPosition(left, y);
            yield return new AxialPosition(right, y);
        }
    }

    /// <summary>The four neighbours of a cell.</summary>
    public static IEnumerable<AxialPosition> GetAxialPositionsAroundCross(this AxialPosition cell)
    {
        yield return cell + AxialPosition.Left;
        yield return cell + AxialPosition.Backward;
        yield return cell + AxialPosition.Right;
        yield return cell + AxialPosition.Forward;
    }

    /// <summary>The cells of a square around this one, column by column.</summary>
    public static IEnumerable<AxialPosition> GetAxialPositionsInSquare(this AxialPosition cell, int halfSide)
    {
        for (var x = -halfSide; x <= halfSide; x++)
        {
            for (var y = -halfSide; y <= halfSide; y++)
            {
                yield return cell + new AxialPosition(x, y);
            }
        }
    }

    /// <summary>The cells of an area that begins at this one, column by column.</summary>
    public static IEnumerable<AxialPosition> GetAxialPositionsOfRect(this AxialPosition cell, AxialSize size)
    {
        for (var x = 0; x < size.X; x++)
        {
            for (var y = 0; y < size.Y; y++)
            {
                yield return cell + new AxialPosition(x, y);
            }
        }
    }

    private static (int Left, int Right, int Bottom, int Top) Around(AxialPosition cell, AxialSize size) =>
        (cell.X - 1, cell.X + (int)size.X, cell.Y - 1, cell.Y + (int)size.Y);
}
