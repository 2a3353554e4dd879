/*
 * Checks which elements hear about a finger, in what order, and when a press is held back.
 * Listener builds elements whose small components write what they hear into the shared list
 * _heard, and a test compares that list, joined by Heard, with the expected sequence. Press, Move
 * and Release from the fixture run a frame after every report, whereas Report here runs none, so
 * several touches can pile up before a frame. Many tests depend on tree order, since a later
 * sibling lies in front.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;

public class PointerTests : CanvasFixture
{
    private readonly List<string> _heard = [];

    [Fact]
    public void Only_the_frontmost_element_hears_a_click()
    {
        Listener("behind");
        Listener("front");

        Tap(0, 0);

        Assert.Equal("front enter, front down, front up, front click, front exit", Heard);
    }

    [Fact]
    public void An_event_goes_up_to_the_nearest_element_that_handles_it()
    {
        var card = Listener("card");
        // The icon can be hit but handles nothing, so the card around it gets the events.
        card.Child("icon").HitArea();

        Tap(0, 0);

        Assert.Equal("card enter, card down, card up, card click, card exit", Heard);
    }

    [Fact]
    public void A_drag_belongs_to_where_it_began_while_the_elements_crossed_are_entered_and_left()
    {
        Listener("a", drags: true).At(-200, 0);
        Listener("b", drags: true).At(200, 0);

        Press(-200, 0);
        Move(200, 0);
        Release(200, 0);

        // The drag and the up stay with the element where the press began, while enter and exit
        // follow the finger. A drag ends without a click.
        Assert.Equal(
            "a enter, a down, a exit, b enter, a begin drag, a drag, a up, a end drag, b exit",
            Heard);
    }

    [Fact]
    public void A_small_tremble_is_no_drag()
    {
        Listener("a", drags: true);

        Press(0, 0);
        // Too short a way to count as a drag, so the press survives and ends in a click.
        Move(5, 5);
        Release(5, 5);

        Assert.Equal("a enter, a down, a up, a click, a exit", Heard);
    }

    [Fact]
    public void Dragging_what_lies_around_a_button_takes_the_press_away_from_the_button()
    {
        var list = Listener("list", drags: true, presses: false).Size(800, 800);
        Listener("button", list);

        Press(0, 0);
        // 90 units is still inside the button, which reaches 100. What costs it the press is the
        // list's drag, not the finger leaving.
        Move(0, 90);
        Release(0, 90);

        // The button gets its up before the drag begins, and neither a second up nor a click at
        // the end.
        Assert.Equal(
            "button enter, list enter, button down, button up, list begin drag, list drag, list end drag, button exit, list exit",
            Heard);
    }

    [Fact]
    public void Lifting_the_finger_elsewhere_is_no_click()
    {
        Listener("a").At(-200, 0);
        Listener("b").At(200, 0);

        Press(-200, 0);
        Release(200, 0);

        Assert.Equal("a enter, a down, a exit, b enter, a up, b exit", Heard);
    }

    [Fact]
    public void Switched_off_events_end_a_drag_with_nothing_under_it_and_leave_the_finger_dead()
    {
        Listener("a", drags: true);
        Press(0, 0);
        Move(50, 0);
        _heard.Clear();

        PointerEvents.Current.IsEnabled = false;
        // Switching events on again does not revive the finger: its later move and release are
        // heard by nobody.
        PointerEvents.Current.IsEnabled = true;
        Move(60, 0);
        Release(60, 0);

        Assert.Equal("a exit, a up, a end drag", Heard);
    }

    [Fact]
    public void A_click_that_switches_events_off_still_ends_in_order()
    {
        // The handler runs in the middle of the release, so the exit still has to follow. The
        // second tap then adds nothing.
        Listener("a").Element.Add<Button>().Clicked = () => PointerEvents.Current.IsEnabled = false;

        Tap(0, 0);
        Tap(0, 0);

        Assert.Equal("a enter, a down, a up, a click, a exit", Heard);
    }

    [Fact]
    public void A_press_counts_where_it_was_made_however_fast_the_hand_moves_on()
    {
        Listener("a", drags: true).At(-200, 0);
        Listener("b", drags: true).At(200, 0);

        // All three reports come before a frame runs. The press must still be matched to its own
        // place, not to where the finger is by then.
        Report(TouchPhase.Began, -200, 0);
        Report(TouchPhase.Held, 200, 0);
        Report(TouchPhase.Ended, 200, 0);
        Frames(3);

        Assert.Equal("a enter, a down, a exit, b enter, a begin drag, a drag, a up, a end drag, b exit", Heard);
    }

    [Fact]
    public void A_finger_taken_away_with_the_focus_ends_its_press_without_a_click()
    {
        Listener("a");
        Press(0, 0);
        InputState.Current.ReleaseAll();
        Frames(1);
        Assert.Equal("a enter, a down, a exit, a up", Heard);
        // The touch that ended is still listed after this frame, in its final phase.
        Assert.Equal(TouchPhase.Ended, Assert.Single(InputState.Current.Touches).Phase);

        // It came down, but no frame has seen it yet.
        Report(TouchPhase.Began, 0, 0);
        InputState.Current.ReleaseAll();
        Frames(3);
        // Frames have passed since, so a touch that ended before it was seen must not linger in
        // the list.
        Assert.Empty(InputState.Current.Touches);
        Assert.DoesNotContain("click", Heard);
    }

    [Fact]
    public void What_appears_under_a_resting_hand_is_deaf_for_a_moment()
    {
        var first = Listener("first");
        first.Element.Add<Button>().Clicked = () => first.Element.SetActive(false);
        // Puts the second one behind the first, so that it comes under the finger when the first
        // switches itself off.
        Listener("second").Element.Transform.SetFirst();
        Listener("beside").At(300, 0);

        Tap(0, 0);
        _heard.Clear();
        Tap(3, 3);
        Assert.True(PointerEvents.Current.Ignores(1));
        // The deafness belongs to what has just appeared, so the same finger can press elsewhere
        // at once.
        Tap(300, 0);
        Assert.Equal("beside enter, beside down, beside up, beside click, beside exit", Heard);

        _heard.Clear();
        Frames(20);
        Tap(0, 0);
        Assert.Equal("second enter, second down, second up, second click, second exit", Heard);
    }

    [Fact]
    public void What_means_something_new_is_deaf_for_a_moment()
    {
        var element = Listener("it").Element;
        // The element stays where it is; Renew alone makes it count as newly appeared.
        element.Add<Button>().Clicked = () => PointerEvents.Current.Renew(element.Transform);
        Tap(0, 0);
        _heard.Clear();
        Tap(3, 3);
        Assert.DoesNotContain("click", Heard);

        Frames(20);
        Tap(0, 0);
        Assert.Contains("click", Heard);
    }

    /// <summary>
    /// With 0.4 seconds between taps a costly button would have waited long enough by the third
    /// tap, if waiting went on through them. It stays deaf because a tap that comes too early
    /// starts the wait again.
    /// </summary>
    [Theory]
    [InlineData(true, 0.4, false)]
    [InlineData(true, 0.7, true)]
    [InlineData(false, 0.4, true)]
    public void What_costs_something_comes_unheard_of_to_who_taps_on_and_on(bool isCostly, double pause, bool isHeard)
    {
        var (count, first) = (0, Listener("first"));
        // The first click leaves the element on and the second switches it off, so the remaining
        // four taps fall on what lies behind.
        first.Element.Add<Button>().Clicked = () => first.Element.SetActive(++count < 2);
        var second = Listener("second");
        second.Element.Transform.SetFirst();
        second.Button().Get<Button>().IsCostly = isCostly;
        // Lies in front of the second one without handling presses, so the taps must find their
        // way up to the costly button.
        Listener("on it", second, presses: false);
        Listener("beside").At(300, 0).Button().Get<Button>().IsCostly = true;

        for (var i = 0; i < 6; i++)
        {
            Tap(i, 0);
            // Turns seconds into frames at 60 a second: 0.4 becomes 24.
            Frames((int)(pause * 60));
        }

        Assert.Equal(isHeard, Heard.Contains("second click"));

        // Elsewhere, and on what has been there before, no tap is too fast.
        _heard.Clear();
        Tap(300, 0);
        Tap(300, 0);
        Assert.Equal(2, _heard.Count(what => what == "beside click"));
    }

    [Theory]
    [InlineData(true, 0.5, false)]
    [InlineData(true, 0.7, true)]
    [InlineData(false, 0.5, true)]
    public void What_costs_something_is_deaf_for_longer_however_late_it_comes_under_a_resting_hand(bool isCostly, double pause, bool isHeard)
    {
        var first = Listener("first");
        Listener("second").Button().Get<Button>().IsCostly = isCostly;
        first.Element.Transform.SetLast();
        Tap(0, 0);
        // A whole second passes, so what follows depends on when the element was uncovered and not
        // on the last tap.
        Frames(60);

        first.Element.SetActive(false);
        Frames((int)(pause * 60));
        Tap(0, 0);

        Assert.Equal(isHeard, Heard.Contains("second click"));
    }

    [Fact]
    public void What_glides_past_below_a_resting_hand_can_be_pressed_at_once()
    {
        var first = Listener("first");
        var second = Listener("second").At(300, 0);
        // Held without a Began stands for a hand that rests there without pressing; it makes no
        // element hear an enter.
        Report(TouchPhase.Held, 0, 0);
        Frames(30);

        first.At(-300, 0);
        // Moved here and not switched on or uncovered, so it has no time of deafness.
        second.At(0, 0);
        Tap(0, 0);

        Assert.Equal("second enter, second down, second up, second click, second exit", Heard);
    }

    [Theory]
    [InlineData("another element came there")]
    [InlineData("nothing could be pressed then")]
    public void A_press_made_while_the_game_stood_still_does_not_reach_what_came_after_it(string what)
    {
        Listener("a");
        Report(TouchPhase.Held, 0, 0);
        Frames(60);
        // Runs inside the next frame's update, so the change happens between the resting hand and
        // the clicks reported afterwards.
        Canvas.Add<Stall>().Work = () =>
        {
            if (what == "another element came there")
            {
                Listener("b");
                return;
            }

            PointerEvents.Current.IsEnabled = false;
            Clock.Advance(1);
            PointerEvents.Current.IsEnabled = true;
        };
        Frames(1);

        for (var click = 0; click < 2; click++)
        {
            // Two clicks without a frame between them, as they gather while no frame runs. Neither
            // the old element nor the new one may hear them.
            Report(TouchPhase.Began, 0, 0);
            Report(TouchPhase.Ended, 0, 0);
        }

        Frames(5);

        Assert.Equal("", Heard);
    }

    [Fact]
    public void An_object_switched_off_under_the_finger_still_hears_the_end()
    {
        var cell = Listener("cell", drags: true);
        Press(0, 0);
        Move(50, 0);
        _heard.Clear();

        cell.Element.SetActive(false);
        Release(50, 0);

        // The object is already inactive when it hears these, so a handler can still undo what the
        // press and the drag began.
        Assert.Equal("cell exit, cell up, cell end drag", Heard);
    }

    [Fact]
    public void A_fault_in_one_handler_keeps_the_event_from_nobody()
    {
        var errors = new List<string>();
        void Note(LogLine line) => errors.Add(line.Text);
        // The event is static, so the handler is taken off again after the tap.
        Log.Written += Note;
        Listener("a").Element.Add<Button>().Clicked = () => throw new InvalidOperationException("broken");
        Listener("a2", presses: true).Size(0, 0);

        Tap(0, 0);
        Log.Written -= Note;

        // The exception from the click is logged once by its message, and the exit that comes
        // after the click is still delivered.
        Assert.Equal(["broken"], errors);
        Assert.EndsWith("a exit", Heard);
    }

    [Theory]
    [InlineData("nothing", "front")]
    [InlineData("group lets the pointer through", "behind")]
    [InlineData("mask ends beside the point", "behind")]
    [InlineData("canvas has no pointer target", "behind")]
    [InlineData("graphic doesn't catch", "behind")]
    [InlineData("scaled to nothing", "behind")]
    [InlineData("what lies behind is lifted", "behind")]
    public void The_pointer_passes_what_it_cannot_find(string change, string expected)
    {
        var behind = Listener("behind");
        var holder = Canvas.Child("holder").Size(400, 400);
        var front = Listener("front", holder);
        switch (change)
        {
            case "group lets the pointer through":
                holder.Untouchable();
                break;
            case "mask ends beside the point":
                // The mask now covers 100 to 500, while the front element, moved by -300 within
                // it, is back at 0 and so cut off.
                holder.Mask().At(300, 0);
                front.At(-300, 0);
                break;
            case "canvas has no pointer target":
                // Added bare, without the fixture's usual helper, so the elements in it cannot be
                // hit.
                holder.Add<Canvas>();
                break;
            case "graphic doesn't catch":
                front.Get<HitArea>().CatchesPointer = false;
                break;
            case "scaled to nothing":
                // At a scale of zero the element covers no area, so the pointer must go past it.
                holder.Scale(0);
                break;
            case "what lies behind is lifted":
                behind.Canvas(SortingLayer.UIOverlay);
                break;
        }

        Press(0, 0);

        Assert.Equal($"{expected} enter, {expected} down", Heard);
    }

    [Fact]
    public void All_elements_at_a_point_are_found_from_front_to_back()
    {
        Canvas.Child("a").HitArea();
        Canvas.Child("b").HitArea().Child("b in front").HitArea();
        Canvas.Child("beside").At(300, 0).HitArea();

        var found = new List<Graphic>();
        Canvases.Current.FindAllAt(CanvasSpace.ToPixels(default), found);

        // Children come before their parents and later siblings before earlier ones; what lies
        // beside the point is left out.
        Assert.Equal(["b in front", "b", "a"], found.Select(graphic => graphic.SceneObject.Name));
    }

    private string Heard => string.Join(", ", _heard);

    /// <summary>
    /// Uses finger 1, like Press and Tap by default, so these reports and those of the fixture
    /// concern the same finger.
    /// </summary>
    private static void Report(TouchPhase phase, float x, float y) =>
        InputState.Current.Report(new Touch(1, CanvasSpace.ToPixels(new(x, y)), phase));

    private Ui Listener(string name, bool drags = false, bool presses = true) => Listener(name, Canvas, drags, presses);

    /// <summary>
    /// Builds an element that reaches 100 units from its middle. It always hears enter and exit;
    /// presses and drags are added on request, since an element without those components lets such
    /// events pass to its parents.
    /// </summary>
    private Ui Listener(string name, Ui parent, bool drags = false, bool presses = true)
    {
        var element = parent.Child(name).Size(200, 200).HitArea();
        element.Element.Add(new Crossing(name, _heard));
        if (presses)
        {
            element.Element.Add(new Pressing(name, _heard));
        }

        if (drags)
        {
            element.Element.Add(new Dragging(name, _heard));
        }

        return element;
    }

    private sealed class Stall : Component, IUpdate
    {
        public Action? Work { get; set; }

        public void Update()
        {
            Work?.Invoke();
            // Cleared after the call, so the work is done in a single frame.
            Work = null;
        }
    }

    private sealed class Crossing(string name, List<string> heard) : Component, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent pointer) => heard.Add($"{name} enter");

        public void OnPointerExit(PointerEvent pointer) => heard.Add($"{name} exit");
    }

    private sealed class Pressing(string name, List<string> heard) : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent pointer) => heard.Add($"{name} down");

        public void OnPointerUp(PointerEvent pointer) => heard.Add($"{name} up");

        public void OnPointerClick(PointerEvent pointer) => heard.Add($"{name} click");
    }

    private sealed class Dragging(string name, List<string> heard) : Component, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent pointer) => heard.Add($"{name} begin drag");

        public void OnDrag(PointerEvent pointer) => heard.Add($"{name} drag");

        public void OnEndDrag(PointerEvent pointer) => heard.Add($"{name} end drag");
    }
}
