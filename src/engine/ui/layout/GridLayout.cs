using System.Numerics;

namespace Engine.Ui;

/// <summary>Puts the items into equal cells, line by line.</summary>
public class GridLayout : LayoutGroup
{
    private Vector2 _cellSize = new(100);
    private Vector2 _spacing;
    private GridCorner _startCorner;
    private Axis _startAxis;
    private GridConstraint _constraint;
    private int _constraintCount = 2;

    /// <summary>Width and height of a cell.</summary>
    public Vector2 CellSize
    {
        get => _cellSize;
        set => Set(ref _cellSize, value);
    }

    /// <summary>Distance between neighbours.</summary>
    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>The corner in which the first item lies.</summary>
    public GridCorner StartCorner
    {
        get => _startCorner;
        set => Set(ref _startCorner, value);
    }

    /// <summary>Whether lines are rows or columns.</summary>
    public Axis StartAxis
    {
        get => _startAxis;
        set => Set(ref _startAxis, value);
    }

    /// <summary>Whether the number of columns or rows is given, or follows from the room there is.</summary>
    public GridConstraint Constraint
    {
        get => _constraint;
        set => Set(ref _constraint, value);
    }

    /// <summary>The number of columns or rows, when one is given; at least 1.</summary>
    public int ConstraintCount
    {
        get => _constraintCount;
        set => Set(ref _constraintCount, Math.Max(1, value));
    }

    /// <inheritdoc/>
    public override void Measure(Axis axis)
    {
        var along = (int)axis;
        var (least, most) = CountAlong(axis);
        Ask(axis, new LayoutSize(SizeOf(least), SizeOf(most)));

        float SizeOf(int cells) =>
            PaddingAlong(axis) + (cells * _cellSize[along]) + (Math.Max(0, cells - 1) * _spacing[along]);
    }

    /// <inheritdoc/>
    public override void Arrange(Axis axis)
    {
        // Columns follow from the width, so nothing can be placed before both sizes are known.
        if (axis == Axis.Horizontal)
        {
            for (var i = 0; i < Items.Count; i++)
            {
                Place(Items[i], Axis.Horizontal, 0, _cellSize.X);
                Place(Items[i], Axis.Vertical, 0, _cellSize.Y);
            }

            return;
        }

        var cells = GridCells.Of(this, Items.Count);
        var block = ((_cellSize + _spacing) * new Vector2(cells.Columns, cells.Rows)) - _spacing;
        var start = new Vector2(StartOf(block.X, Axis.Horizontal), StartOf(block.Y, Axis.Vertical));
        for (var i = 0; i < Items.Count; i++)
        {
            var (column, row) = cells.PlaceOf(i);
            var position = start + ((_cellSize + _spacing) * new Vector2(column, row));
            Place(Items[i], Axis.Horizontal, position.X, _cellSize.X);
            Place(Items[i], Axis.Vertical, position.Y, _cellSize.Y);
        }
    }

    /// <summary>How many cells fit into the room there is in one direction; at least 1.</summary>
    internal int CountThatFit(Axis axis)
    {
        var along = (int)axis;
        var cell = _cellSize[along] + _spacing[along];
        var room = Rect.Size[along] - PaddingAlong(axis) + _spacing[along];
        return cell <= 0 ? int.MaxValue : Math.Max(1, (int)MathF.Floor((room + 0.001f) / cell));
    }

    private (int Least, int Most) CountAlong(Axis axis)
    {
        var fixedAxis = _constraint == GridConstraint.Columns ? Axis.Horizontal : Axis.Vertical;
        if (_constraint != GridConstraint.None)
        {
            var lines = (Items.Count + _constraintCount - 1) / _constraintCount;
            return axis == fixedAxis ? (_constraintCount, _constraintCount) : (lines, lines);
        }

        if (axis == Axis.Horizontal)
        {
            return (1, (int)MathF.Ceiling(MathF.Sqrt(Items.Count)));
        }

        var columns = CountThatFit(Axis.Horizontal);
        var rows = (int)Math.Ceiling(Items.Count / (double)columns);
        return (rows, rows);
    }
}

/// <summary>The corner in which a grid begins.</summary>
public enum GridCorner
{
    /// <summary>Upper left.</summary>
    UpperLeft,

    /// <summary>Upper right.</summary>
    UpperRight,

    /// <summary>Lower left.</summary>
    LowerLeft,

    /// <summary>Lower right.</summary>
    LowerRight,
}

/// <summary>What about a grid is given.</summary>
public enum GridConstraint
{
    /// <summary>Nothing: as many columns as fit.</summary>
    None,

    /// <summary>The number of columns.</summary>
    Columns,

    /// <summary>The number of rows.</summary>
    Rows,
}
