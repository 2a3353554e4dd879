/*
 * Builds small UI trees, lets them lay themselves out and compares positions, sizes, scales and
 * sorting orders with numbers worked out by hand. Each test configures its components first and
 * then calls Show, which puts the tree into the active scene and runs two frames. Tests that
 * depend on the window's shape resize the screen beforehand, and Dispose sets it back.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Look;

public sealed class LayoutComponentTests : GameFixture
{
    public override void Dispose()
    {
        LoadedScenes.Current.Active.Clear();
        // The screen outlives a single test, so a size left behind would change the layout in the
        // next one.
        Screen.Resize(1600, 900);
        base.Dispose();
    }

    [Fact]
    public void A_curved_row_bends_around_its_middle_and_passes_over_what_is_switched_off()
    {
        var row = Ui.New("Row");
        var layout = row.Add<CurvedLayoutGroup>();
        // The axis has length 2, yet the items end up 100 apart, so only its direction counts.
        layout.ItemAxis = new Vector3(2, 0, 0);
        layout.ItemSize = 100;
        layout.CurveOffset = new Vector3(0, 30, 0);
        layout.Align = Align.Center;
        row.Child("A");
        row.Child("Off").Hidden();
        row.Child("B");
        row.Child("C");

        Show(row);

        // Three items remain without the hidden one, at -100, 0 and 100. Both outer ones share a
        // height and the middle one lies 5 off it, which shows the bend.
        Assert.Equal(
            [new(-100, -15), new(0, -20), new(100, -15)],
            row.Element.Transform.Children.Where(child => child.SceneObject.IsActive)
                .Select(child => new Vector2(MathF.Round(child.LocalPosition.X), MathF.Round(child.LocalPosition.Y, 3))));
    }

    /// <summary>
    /// The smaller of wish and cap wins, except that a cap of 0 means no cap.
    /// </summary>
    [Theory]
    [InlineData(500, 300, 300)]
    [InlineData(200, 300, 200)]
    [InlineData(500, 0, 500)]
    public void An_element_asks_for_no_more_than_its_cap(float wish, float cap, float expected)
    {
        var row = Ui.New("Row").Horizontal();
        var item = row.Child("Item");
        item.Add<LayoutElement>().Width = new LayoutSize(Preferred: wish);
        item.Add<LayoutElementConstraint>().MaxWidth = cap;

        // The row is far wider than any wish, so lack of room can't be what limits the item.
        row.Size(2000, 100);
        Show(row);

        Assert.Equal(expected, item.Element.Rect.Size.X);
    }

    /// <summary>
    /// The results fit a straight line from 4:3 to 21:9. For 16:9 that is (1.778 - 1.333) / (2.333
    /// - 1.333) = 0.444 of the way to 100; 1000 by 900 is narrower than 4:3 and stays at 0.
    /// </summary>
    [Theory]
    [InlineData(1600, 900, 44.444f)]
    [InlineData(1000, 900, 0)]
    [InlineData(2520, 1080, 100)]
    public void Place_and_scale_follow_the_shape_of_the_screen(int width, int height, float expected)
    {
        Screen.Resize(width, height);
        var item = Ui.New("Item");
        var changes = 0;
        item.Add<AspectRatioDependent>().Position = new(Vector3.Zero, new Vector3(100, 0, 0), () => changes++);

        Show(item);

        // The callback must have run just once, although two frames went by.
        Assert.Equal((expected, 1), (MathF.Round(item.Element.Transform.LocalPosition.X, 3), changes));
    }

    /// <summary>
    /// One window is very wide and the other higher than wide, so each tests a different edge.
    /// </summary>
    [Theory]
    [InlineData(3440, 1200)]
    [InlineData(800, 900)]
    public void The_sea_reaches_every_edge_of_any_window(int width, int height)
    {
        Screen.Resize(width, height);
        var window = Ui.New("Window").Fill();
        var sea = window.Child("Sea").Backdrop();
        Show(window);

        var covered = sea.Element.Rect.Size * sea.Element.Transform.LocalScale.X;
        var missing = window.Element.Rect.Size - covered;
        // Negative numbers mean that the sea reaches beyond the window, which is allowed; only a
        // gap counts.
        Assert.True(missing.X < 0.1f && missing.Y < 0.1f, $"{missing}");
    }

    [Fact]
    public void A_column_that_is_too_high_shrinks_into_its_frame()
    {
        var column = Ui.New("Column").Size(100, 300);
        column.Add<Autoscale>().Parent = column;
        // Together the items want 600 in a frame of 300, which gives the factor 0.5 expected
        // below.
        var items = new[] { column.Child("A").Size(100, 200), column.Child("B").Size(100, 400) };

        Show(column);

        Assert.Equal([100, 200], items.Select(item => item.Element.Rect.Size.Y));
        Assert.All(items, item => Assert.Equal(0.5f, item.Element.Transform.LocalScale.Y));
    }

    [Fact]
    public void Something_within_a_mirrored_thing_stays_readable()
    {
        var mirrored = Ui.New("Mirrored");
        mirrored.Element.Transform.LocalScale = new Vector3(-2, 1, 1);
        var text = mirrored.Child("Frame").Child("Text");
        text.Add<NonMirrored>().Scale = new Vector2(0.5f, 1);

        Show(mirrored);

        // Only the sign is turned, to cancel the mirroring two levels up; the parent's factor 2
        // isn't evened out.
        Assert.Equal(new Vector3(-0.5f, 1, 1), text.Element.Transform.LocalScale);
    }

    [Fact]
    public void Raising_a_canvas_raises_those_within_it()
    {
        var window = Ui.New("Window");
        var root = window.Add<CanvasSortOrderController>();
        root.IsRoot = true;
        var inner = window.Child("Frame").Child("Inner");
        inner.Add<CanvasSortOrderController>().SetOrder(5);
        var innermost = inner.Child("Innermost");
        innermost.Add<CanvasSortOrderController>().SetOrder(2);
        Show(window);

        root.SetOrder(100);
        Frames(1);

        // Orders add up along the nesting: 100 + 5 = 105, and 105 + 2 = 107.
        Assert.Equal((105, 107), (inner.Get<Canvas>().SortingOrder, innermost.Get<Canvas>().SortingOrder));
    }

    private void Show(Ui ui)
    {
        LoadedScenes.Current.Active.Add(ui);
        Frames(2);
    }
}
