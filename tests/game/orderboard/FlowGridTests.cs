using Engine.Ui;
using Game.OrderBoard.UI;

public sealed class FlowGridTests : ViewFixture
{
    [Theory]
    [InlineData(GridCorner.UpperLeft, 7, "0,0 20,0 40,0 0,20 20,20 40,20 20,40")]
    [InlineData(GridCorner.UpperRight, 5, "40,0 20,0 0,0 30,20 10,20")]
    [InlineData(GridCorner.UpperLeft, 3, "0,0 20,0 40,0")]
    public void The_last_line_is_aligned_by_itself(GridCorner corner, int count, string places)
    {
        var grid = new Ui(Pool.SceneObject).Child("Grid").Size(50, 100);
        grid.Element.Add(new FlowGridLayoutGroup
        {
            CellSize = new(10),
            Spacing = new(10),
            Constraint = GridConstraint.Columns,
            ConstraintCount = 3,
            StartCorner = corner,
            Align = Align.UpperCenter,
        });
        var items = Enumerable.Range(0, count).Select(i => grid.Child("Item").Element.Rect).ToList();
        Frames(1);
        Assert.Equal(places, string.Join(' ', items.Select(item => $"{item.AnchoredPosition.X - 5},{-item.AnchoredPosition.Y - 5}")));
    }
}
