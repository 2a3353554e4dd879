using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed partial class MergeBoardGrid
{
    /// <summary>Width and height of a cell.</summary>
    public const float CellSize = 90 * Sizes.Unit;

    /// <summary>Builds the board into an element whose upper left corner is that of the first cell.</summary>
    public static MergeBoardGrid Build(Ui place)
    {
        // All the ground lies below all the items, since fog and flying items reach over their neighbours.
        var grounds = place.Child("Ground").Fill();
        var cells = place.Child("Cells").Fill();
        var grid = place.Add<MergeBoardGrid>();
        grid._cells = new MergeBoardCell[BoardSize.X * BoardSize.Y];
        for (var i = 0; i < grid._cells.Length; i++)
        {
            var (y, x) = Math.DivRem(i, (int)BoardSize.X);
            grid._cells[i] = MergeBoardCell.Build(Place(grounds, x, y), Place(cells, x, y), isLight: (x + y) % 2 == 0);
        }

        return grid;
    }

    private static Ui Place(Ui layer, int x, int y) => layer.Child($"{x},{y}")
        .Anchor(0, 1).At((x + 0.5f) * CellSize, -(y + 0.5f) * CellSize).Size(CellSize, CellSize);
}
