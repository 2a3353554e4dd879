/*
 * Exercises the layout components on real elements: the grid, the scaler, the component that sizes
 * signs by the camera, and the list that scrolls to an item. Elements are built under the pool,
 * frames are run where a component needs them, and the resulting positions or scales are compared.
 * The two list tests share CreateList.
 */
using Engine.Drawing;
using Engine.Flows;
using Engine.Scenes;
using Engine.Ui;
using Game.UI;

public sealed class LayoutHelperTests : ViewFixture
{
    [Theory]
    [InlineData(6, "0 110 220 330 77 253")]
    [InlineData(8, "0 110 220 330 0 110 220 330")]
    public void The_last_row_of_a_grid_spreads_over_its_whole_width(int count, string expected)
    {
        var grid = new Ui(Pool.SceneObject).Child("Grid").Size(430, 210);
        grid.Element.Add(new CustomGridLayoutGroup
        {
            CellSize = new(100),
            Spacing = new(10),
            Constraint = GridConstraint.Columns,
            ConstraintCount = 4,
        });
        for (var i = 0; i < count; i++)
        {
            // With the pivot at the left edge, the anchored position is the start of the item and
            // not its middle.
            grid.Child("Item").Pivot(0, 1);
        }

        Frames(1);
        var places = grid.Element.Transform.Children.Cast<RectTransform>().Select(item => MathF.Round(item.AnchoredPosition.X));
        Assert.Equal(expected, string.Join(" ", places));
    }

    [Fact]
    public void An_element_is_scaled_to_fit_into_its_parent_or_to_cover_it()
    {
        var parent = new Ui(Pool.SceneObject).Child("Parent").Size(400, 400);
        var fits = parent.Child("Fits").Size(200, 100).Element.Add(new RectScaler());
        var covers = parent.Child("Covers").Size(200, 100).Element.Add(new RectScaler { Mode = RectScaler.ScaleMode.FitByHeight });
        // The parent is 400 both ways: 400 / 200 gives 2 for the width, and 400 / 100 gives 4 for
        // the height, which makes the second child 800 wide.
        Assert.Equal((2, 4), (fits.Transform.LocalScale.X, covers.Transform.LocalScale.X));

        parent.Size(200, 200);
        // No frame runs after the resize, so the scalers have to follow their parent at once.
        Assert.Equal((1, 2), (fits.Transform.LocalScale.X, covers.Transform.LocalScale.X));
    }

    [Theory]
    [InlineData(5, 1)]
    [InlineData(12, 0.8f)]
    [InlineData(40, 0.7f)]
    public void What_stands_over_the_map_shrinks_with_it_as_far_as_it_can_be_read(float mapSize, float scale)
    {
        LoadedScenes.Current.Active.Create("Camera").Add<Camera>().Size = mapSize;
        var sign = new Ui(Pool.SceneObject).Child("Sign").Element;
        sign.Add<ScaleKeeper>();
        Frames(1);
        Assert.Equal(scale, sign.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void A_long_list_brings_an_item_into_its_middle_and_the_last_wish_counts()
    {
        var (list, items) = CreateList(20);
        var first = list.CenterOnItem(items[5]);
        // Five frames are too few for the scrolling to end, so the second call meets a running
        // flow and cancels it.
        Frames(5);
        var second = list.CenterOnItem(items[10]);
        Seconds(0.6);

        Assert.Equal((FlowStatus.Canceled, FlowStatus.Succeeded), (first.Status, second.Status));
        Assert.InRange(list.SceneObject.Rect.ToLocal(items[10].Position).Y, -0.1f, 0.1f);
    }

    [Fact]
    public void A_short_list_stays_as_it_is()
    {
        var (list, items) = CreateList(5);
        // The flow is already completed when it is returned, so nothing will move later and the
        // position can be read without running a frame.
        Assert.True(list.CenterOnItem(items[4]).IsCompleted);
        Assert.Equal(1, list.SceneObject.Get<ScrollView>()!.NormalizedPosition.Y);
    }

    private (ScrollRectHelper List, RectTransform[] Items) CreateList(int count)
    {
        var view = new Ui(Pool.SceneObject).Child("List").Size(300, 300);
        var content = view.Scroll().Vertical();
        var items = Enumerable.Range(0, count).Select(_ => (RectTransform)content.Child("Item").Size(300, 100)).ToArray();
        var helper = view.Add<ScrollRectHelper>();
        // The layout needs frames to place the items before a caller measures or scrolls to them.
        Frames(2);
        return (helper, items);
    }
}
