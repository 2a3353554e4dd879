/*
 * Checks how rows, columns and grids size and place their children, and when they do so. A test
 * builds a layout under the fixture's canvas, runs a frame so that it is arranged, and compares
 * the places as text made by Widths or UpperLeft. Changes to the tree or to a size take effect in
 * the following frame, unless ForceRebuild is called. Two tests guard the cost of frames in which
 * nothing changes.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ui;

public class LayoutTests : CanvasFixture
{
    /// <summary>
    /// The items take 100 + 10 + 200 = 310 of 400 units. The 90 left over go behind them, half to
    /// each side (45), or in front.
    /// </summary>
    [Theory]
    [InlineData(Align.UpperLeft, "0-100 110-310")]
    [InlineData(Align.Center, "45-145 155-355")]
    [InlineData(Align.LowerRight, "90-190 200-400")]
    public void A_row_places_its_items_side_by_side_where_its_alignment_says(Align align, string expected)
    {
        var row = Canvas.Child("row").Size(400, 100).Horizontal(spacing: 10, align: align);
        row.Child("a").Size(100, 50);
        row.Child("b").Size(200, 50);

        Frames(1);

        Assert.Equal(expected, Widths(row));
    }

    /// <summary>
    /// At 500, padding, gaps and fixed items take 20 + 20 + 190, which leaves 270 for the flexible
    /// one; at 300 it is 70.
    /// </summary>
    [Theory]
    [InlineData(500, "10-110 120-390 400-490", "room left goes to the flexible one")]
    [InlineData(300, "10-110 120-190 200-290", "and is taken from it again")]
    public void Flexible_items_take_the_room_that_is_left(float width, string expected, string because)
    {
        var row = Canvas.Child("row").Size(600, 100).Horizontal(spacing: 10, padding: new Insets(10, 0, 10, 0));
        row.Child("icon").Size(100, 50);
        row.Child("name").Flexible(width: 1);
        row.Child("button").Size(90, 50);
        // Arranged once at 600 first, so that both rows test a layout that has to give room back.
        Frames(1);

        row.Size(width, 100);
        Frames(1);

        Assert.True(expected == Widths(row), $"{because}: {Widths(row)}");
    }

    [Fact]
    public void Items_shrink_from_their_preferred_towards_their_least_size_when_room_is_short()
    {
        var row = Canvas.Child("row").Size(300, 100).Horizontal(align: Align.UpperLeft);
        Asking(row, "a", new LayoutSize(Min: 100, Preferred: 200));
        Asking(row, "b", new LayoutSize(Min: 0, Preferred: 300));

        Frames(1);

        // The least sizes add up to 100 and the preferred ones to 500. A room of 300 lies halfway,
        // so each item gets the middle of its range: 150 and 150.
        Assert.Equal("0-150 150-300", Widths(row));
    }

    [Fact]
    public void A_mirrored_row_begins_at_the_right_with_its_padding()
    {
        var row = Canvas.Child("row").Size(600, 100).Horizontal(spacing: 10, new Insets(30, 0, 0, 0), Align.UpperLeft);
        row.Child("a").Size(100, 50);
        row.Child("b").Size(200, 50);
        row.Get<LineLayout>().IsMirrored = true;
        Frames(1);
        // The padding of 30 moves to the right side: the first item ends at 600 - 30 = 570, and
        // the second 10 units before it.
        Assert.Equal("470-570 260-460", Widths(row));
    }

    [Fact]
    public void Of_several_wishes_on_one_object_the_highest_priority_wins_and_then_the_largest()
    {
        var row = Canvas.Child("row").Size(900, 100).Horizontal(align: Align.UpperLeft);
        var item = Asking(row, "item", new LayoutSize(Preferred: 100));
        var second = item.Add<LayoutElement>();
        second.Width = new LayoutSize(Preferred: 250);
        Frames(1);
        // Both wishes have the same priority here, so the larger wins. Lowering the second one's
        // priority then lets the smaller wish through.
        Assert.Equal("0-250", Widths(row));

        second.LayoutPriority = 0;
        Frames(1);
        Assert.Equal("0-100", Widths(row));
    }

    [Fact]
    public void A_column_that_fits_its_content_grows_with_its_rows_and_pushes_what_follows()
    {
        var column = Canvas.Child("column").Size(300, 0).Vertical(spacing: 10, stretch: true).Fit(width: false);
        var group = column.Child("group").Vertical(padding: new Insets(0, 5, 0, 5));
        group.Child("row").Size(100, 40);
        var last = column.Child("last").Size(100, 60);
        Frames(1);
        // The group is 5 + 40 + 5 = 50 high; with the gap of 10 and the last item's 60 that makes
        // 120.
        Assert.Equal((300, 120), (column.Element.Rect.Size.X, column.Element.Rect.Size.Y));

        group.Child("another row").Size(100, 40);
        Frames(1);

        Assert.Equal(160, column.Element.Rect.Size.Y);
        // The group is now 90 high, so the last item starts at 100 and its middle lies 30 further
        // down. One frame is enough for both levels.
        Assert.Equal(-130, last.Element.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Items_close_up_when_one_goes_or_is_switched_off_and_follow_the_order_of_the_tree()
    {
        var row = Canvas.Child("row").Size(600, 100).Horizontal(align: Align.UpperLeft);
        var a = row.Child("a").Size(100, 50);
        var b = row.Child("b").Size(200, 50);
        var c = row.Child("c").Size(50, 50);
        Frames(1);

        a.Element.SetActive(false);
        Frames(1);
        Assert.Equal("0-200 200-250", Widths(row));

        c.Element.Transform.SetFirst();
        Frames(1);
        Assert.Equal("0-50 50-250", Widths(row));

        b.Element.Destroy();
        a.Element.SetActive(true);
        Frames(1);
        // The order in the tree is now c, a, so the returning item comes second and not at its
        // first place.
        Assert.Equal("0-50 50-150", Widths(row));
    }

    [Fact]
    public void A_floating_child_stays_where_it_was_put()
    {
        var row = Canvas.Child("row").Size(600, 100).Horizontal(align: Align.UpperLeft);
        var badge = row.Child("badge").Floating().At(7, 9);
        row.Child("a").Size(100, 50);

        Frames(1);

        Assert.Equal(new Vector2(7, 9), badge.Element.Rect.AnchoredPosition);
        // The badge is the first child and is skipped here; the item behind it starts at 0 as if
        // the badge took no room.
        Assert.Equal("0-100", Widths(row, skip: 1));
    }

    /// <summary>
    /// Without a column count, three cells fit: 3 * 100 + 2 * 10 = 320 of 350. Centring the block
    /// of 320 by 210 in 350 by 400 gives 15 and 95. The start corner changes the order of filling,
    /// not the place of the block.
    /// </summary>
    [Theory]
    [InlineData(0, Align.UpperLeft, GridCorner.UpperLeft, "0,0 110,0 220,0 0,110 110,110")]
    [InlineData(2, Align.UpperLeft, GridCorner.UpperLeft, "0,0 110,0 0,110 110,110 0,220")]
    [InlineData(0, Align.Center, GridCorner.UpperLeft, "15,95 125,95 235,95 15,205 125,205")]
    [InlineData(0, Align.UpperLeft, GridCorner.LowerRight, "220,110 110,110 0,110 220,0 110,0")]
    public void A_grid_fills_line_after_line(int columns, Align align, GridCorner corner, string expected)
    {
        var grid = Canvas.Child("grid").Size(350, 400).Grid(100, 100, spacing: 10, columns, align: align);
        grid.Get<GridLayout>().StartCorner = corner;
        for (var i = 0; i < 5; i++)
        {
            grid.Child("cell");
        }

        Frames(1);

        Assert.Equal(expected, string.Join(' ', grid.Element.Transform.Children.Select(UpperLeft)));
    }

    [Fact]
    public void A_grid_that_fits_its_content_is_as_high_as_its_rows()
    {
        var list = Canvas.Child("list").Size(350, 0).Grid(100, 100, spacing: 10, padding: new Insets(0, 0, 0, 5)).Fit(width: false);
        for (var i = 0; i < 7; i++)
        {
            list.Child("cell");
        }

        Frames(1);

        // Seven cells at three to a line make three lines: 3 * 100 + 2 * 10 + 5 of padding = 325.
        Assert.Equal(325, list.Element.Rect.Size.Y);
    }

    [Fact]
    public void A_layout_can_be_worked_out_at_once()
    {
        var row = Canvas.Child("row").Size(600, 100).Horizontal(align: Align.UpperLeft);
        row.Child("a").Size(100, 50);

        // No frame runs in this test, so the places can come from this call alone.
        Layouts.ForceRebuild(row);

        Assert.Equal("0-100", Widths(row));
    }

    [Fact]
    public void Nothing_is_arranged_while_nothing_changes()
    {
        var counting = Canvas.Child("row").Size(600, 100).Add<CountingLayout>();
        // Turns the canvas a little in every frame, which must not count as a change to the
        // layout.
        counting.SceneObject.Transform.Parent!.SceneObject.Add(new Wanderer());
        Frames(3);
        // One arrangement is two passes, one for each axis, however many frames run. The new size
        // below adds two more.
        Assert.Equal(2, counting.Passes);

        counting.SceneObject.Rect.SetSize(new Vector2(500, 100));
        Frames(3);
        Assert.Equal(4, counting.Passes);
    }

    [Fact]
    public void A_quiet_frame_allocates_nothing()
    {
        var list = Canvas.Child("list").Size(400, 400).Scroll().Vertical(spacing: 10);
        for (var i = 0; i < 50; i++)
        {
            list.Child("row").Size(300, 50).Image(Color.White).Button();
        }

        // Lets the list settle and do its one-time allocations before the count starts.
        Frames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(10);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Adds a child whose width is a wish made through a LayoutElement, in place of a fixed size.
    /// </summary>
    private static Ui Asking(Ui parent, string name, LayoutSize width)
    {
        var item = parent.Child(name);
        item.Add<LayoutElement>().Width = width;
        return item;
    }

    /// <summary>
    /// Lists the active children in tree order as left-right pairs. The left edge is the position
    /// minus the share of the width before the pivot: at x = 50 with a width of 100 and a pivot of
    /// 0.5 it gives "0-100".
    /// </summary>
    private static string Widths(Ui row, int skip = 0) => string.Join(
        ' ',
        row.Element.Transform.Children.Skip(skip).Where(child => child.SceneObject.IsActive).Select(child =>
        {
            var rect = (RectTransform)child;
            var left = rect.AnchoredPosition.X - (rect.Size.X * rect.Pivot.X);
            return $"{left}-{left + rect.Size.X}";
        }));

    private static string UpperLeft(Transform child)
    {
        var rect = (RectTransform)child;
        // Turned round so that y counts downwards. Subtracting from 0 avoids the "-0" that
        // negating a zero float would print.
        return $"{rect.OffsetMin.X},{0 - rect.OffsetMax.Y}";
    }

    private sealed class CountingLayout : LayoutGroup
    {
        public int Passes { get; private set; }

        /// <summary>
        /// Counts the calls and moves nothing, so the counter itself causes no further layout.
        /// </summary>
        public override void Arrange(Axis axis) => Passes++;
    }

    private sealed class Wanderer : Component, IUpdate
    {
        public void Update() => SceneObject.Rect.LocalEuler += new Vector3(0, 0, 1);
    }
}
