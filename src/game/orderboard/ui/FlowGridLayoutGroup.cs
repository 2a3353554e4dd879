/*
 * Lets the base grid place everything, then shifts the items of an unfilled last line along the
 * start axis, so that the line is aligned by its own length.
 */
using Engine.Ui;

namespace Game.OrderBoard.UI;

/// <summary>A grid whose last line, if it isn't full, is aligned by itself.</summary>
public sealed class FlowGridLayoutGroup : GridLayout
{
    public override void Arrange(Axis axis)
    {
        base.Arrange(axis);
        if (axis == Axis.Horizontal || Items.Count == 0)
        {
            return;
        }

        var along = (int)StartAxis;
        var size = CellSize[along];
        var step = size + Spacing[along];
        // With 3 per line, 7 items leave 1 to realign; 6 leave 0 and the loop does nothing.
        var count = Items.Count % GridCells.Of(this, Items.Count).PerLine;
        // The last cell has no gap after it: 2 cells of 100 with a spacing of 10 take 2 * 110 - 10
        // = 210.
        var start = StartOf((count * step) - Spacing[along], StartAxis);
        var isMirrored = StartAxis == Axis.Horizontal
            ? StartCorner is GridCorner.UpperRight or GridCorner.LowerRight
            : StartCorner is GridCorner.LowerLeft or GridCorner.LowerRight;
        for (var i = 0; i < count; i++)
        {
            // From the far corner the line fills backwards: of 2 items the first gets place 1, the
            // second place 0.
            var place = isMirrored ? count - 1 - i : i;
            Place(Items[Items.Count - count + i], StartAxis, start + (place * step), size);
        }
    }
}
