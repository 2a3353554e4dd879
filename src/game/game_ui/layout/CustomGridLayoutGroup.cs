using Engine.Ui;

namespace Game.UI;

/// <summary>
/// A grid that doesn't let its last line look unfinished: if items are missing there, the others spread over the whole
/// line. It needs a given number of columns or rows.
/// </summary>
public sealed class CustomGridLayoutGroup : GridLayout
{
    public override void Arrange(Axis axis)
    {
        base.Arrange(axis);
        var rest = Items.Count % ConstraintCount;
        if (axis == Axis.Vertical && Constraint != GridConstraint.None && rest > 0)
        {
            SpreadLast(rest, Constraint == GridConstraint.Columns ? Axis.Horizontal : Axis.Vertical);
        }
    }

    private void SpreadLast(int count, Axis axis)
    {
        var cells = GridCells.Of(this, Items.Count);
        var size = CellSize[(int)axis];
        var spacing = Spacing[(int)axis];
        var line = ((axis == Axis.Horizontal ? cells.Columns : cells.Rows) * (size + spacing)) - spacing;
        var gap = (line - (count * size)) / (count + 1);
        var isMirrored = axis == Axis.Horizontal
            ? StartCorner is GridCorner.UpperRight or GridCorner.LowerRight
            : StartCorner is GridCorner.LowerLeft or GridCorner.LowerRight;
        for (var i = 0; i < count; i++)
        {
            var item = Items[isMirrored ? Items.Count - 1 - i : Items.Count - count + i];
            Place(item, axis, StartOf(line, axis) + gap + (i * (gap + size)), size);
        }
    }
}
