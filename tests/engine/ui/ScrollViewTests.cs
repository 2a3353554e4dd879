/*
 * Checks how a scrolled list answers drags, flicks, the wheel and calls from code. Ten rows of 100
 * in a view 500 high leave 500 to travel. The constructor builds the list anew for each test, Drag
 * and Flick turn the fixture's pointer events into gestures, and Scrolled reads how far the
 * content has moved up. NormalizedPosition runs the other way: 1 is the top and 0 the end.
 */
using System.Numerics;
using Engine.Input;
using Engine.Ui;

public class ScrollViewTests : CanvasFixture
{
    private readonly Ui _list;
    private readonly Ui _rows;
    private readonly ScrollView _view;
    private int _clicks;

    public ScrollViewTests()
    {
        _list = Canvas.Child("list").Size(400, 500);
        _rows = _list.Scroll().Vertical();
        _view = _list.Get<ScrollView>();
        for (var i = 0; i < 10; i++)
        {
            // The rows are buttons, so a drag released over one would raise _clicks if it passed
            // for a click.
            _rows.Child($"row {i}").Size(400, 100).Button(() => _clicks++);
        }

        Frames(2);
    }

    private float Scrolled => _rows.Element.Rect.AnchoredPosition.Y;

    [Fact]
    public void A_list_begins_at_its_top_and_follows_the_finger_without_clicking_what_lies_under_it()
    {
        Assert.Equal((0, 1), (Scrolled, _view.NormalizedPosition.Y));

        Drag(125);

        // 125 is a quarter of the 500 to travel, so the position falls from 1 to 0.75.
        Assert.Equal((125, 0.75f), (Scrolled, _view.NormalizedPosition.Y));

        Release(0, 125);
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void A_flicked_list_coasts_until_it_rests_or_a_finger_stops_it()
    {
        Flick();
        var released = Scrolled;
        Frames(10);
        Assert.True(Scrolled > released + 20);

        Press(0, 0);
        var stopped = Scrolled;
        Release(0, 0);
        Frames(60);
        Assert.Equal(stopped, Scrolled);
    }

    [Fact]
    public void Pulled_beyond_its_end_an_elastic_list_yields_less_and_less_and_springs_back()
    {
        Drag(-200);
        Assert.InRange(Scrolled, -199, -50);

        Release(0, -200);
        Frames(60);
        Assert.Equal(0, Scrolled, 2);
    }

    [Fact]
    public void A_clamped_list_stops_at_its_end_whoever_moves_it()
    {
        _view.Limit = ScrollLimit.Clamped;
        Drag(-200);
        Assert.Equal(0, Scrolled);
        Release(0, -200);

        // Moved by code this time, not by a finger: 9999 is cut to 1000 - 500 = 500.
        _rows.At(0, 9999);
        Frames(1);
        Assert.Equal(500, Scrolled);
    }

    [Fact]
    public void The_wheel_turned_towards_the_player_scrolls_down()
    {
        InputState.Current.ReportMouse(CanvasSpace.ToPixels(default));
        InputState.Current.ReportWheel(-1);
        Frames(1);

        Assert.True(Scrolled > 0);
    }

    /// <summary>
    /// Row 4 has its middle at 450; less half the view that is 200 of 500, hence 1 - 0.4 = 0.6.
    /// Rows 0 and 9 would need -200 and 700, which are cut to 0 and 500.
    /// </summary>
    [Theory]
    [InlineData("row 0", 1)]
    [InlineData("row 4", 0.6f)]
    [InlineData("row 9", 0)]
    public void An_element_can_be_brought_to_the_middle_as_far_as_the_ends_allow(string row, float expected)
    {
        var element = (RectTransform)_rows.Element.Transform.Find(row)!;

        var position = _view.PositionThatCenters(element);

        Assert.Equal(expected, position.Y, 3);
    }

    [Fact]
    public void Content_that_fits_stays_at_the_top()
    {
        // No frame runs in this loop, so it relies on Destroy taking the child out of Children at
        // once.
        while (_rows.Element.Transform.Children.Count > 3)
        {
            _rows.Element.Transform.Children[^1].SceneObject.Destroy();
        }

        Frames(60);

        Assert.Equal((0, 1), (Scrolled, _view.NormalizedPosition.Y));
    }

    [Fact]
    public void Listeners_hear_of_changes_only()
    {
        var heard = new List<Vector2>();
        _view.Changed += heard.Add;
        Frames(3);
        Assert.Empty(heard);

        _view.NormalizedPosition = new Vector2(0, 0.5f);
        Frames(3);
        Assert.Equal([new Vector2(0, 0.5f)], heard);
    }

    [Fact]
    public void Switching_a_list_off_under_the_finger_lets_go_of_it()
    {
        Drag(100);
        _view.IsEnabled = false;
        Move(0, 200);
        _view.IsEnabled = true;
        // Enabling the view again doesn't take up the old drag, though the finger moves on.
        Move(0, 250);

        Assert.Equal(100, Scrolled);
    }

    // The content follows from where the drag was noticed, so that it doesn't jump.
    private void Drag(float way)
    {
        Press(0, -20);
        Move(0, 0);
        Move(0, way);
    }

    private void Flick()
    {
        Press(0, 0);
        for (var y = 20; y <= 100; y += 20)
        {
            Move(0, y);
        }

        Release(0, 100);
    }
}
