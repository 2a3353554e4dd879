/*
 * Holds the cells in one array and finds them by position, giving null outside the board. Build
 * fills the array, and OnCreate tells each cell its place.
 */
using Game.Kovra;
using Game.Location;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>The cells of the board, row by row.</summary>
public sealed partial class MergeBoardGrid : Component
{
    private MergeBoardCell[] _cells = [];

    public static AxialSize BoardSize => MergeRecord.BoardSize;

    public IReadOnlyList<MergeBoardCell> Cells => _cells;

    /// <summary>None outside the board.</summary>
    public MergeBoardCell? GetCell(int x, int y) => BoardSize.Inside(x, y) ? _cells[(y * BoardSize.X) + x] : null;

    public MergeBoardCell? GetCell(AxialPosition position) => GetCell(position.X, position.Y);

    public MergeBoardCell? GetCell(MergeItemRecord itemRecord) => GetCell(itemRecord.Position);

    protected override void OnCreate()
    {
        var size = (int)(BoardSize.X * BoardSize.Y);
        // The array starts empty, so Build must have filled it before this runs.
        if (_cells.Length < size)
        {
            throw new InvalidOperationException($"Not enough cells specified: {_cells.Length}/{size}");
        }

        for (var i = 0; i < size; i++)
        {
            // Reverses the index in GetCell: on a board 7 wide, index 9 is x 2, y 1, and 1 * 7 + 2
            // is 9.
            _cells[i].Initialize(new AxialPosition(i % (int)BoardSize.X, i / (int)BoardSize.X));
        }
    }
}
