/*
 * Checks where tooltips stand, what opens and closes them, and what they tell their content. The
 * constructor sets up an asset store, the tooltip controller and a screen to put targets on. Most
 * tests place a target, show a tooltip for it, let time pass with Seconds or Frames, and then look
 * at Open. Closing begins before the view has gone, so tests that care about the rest wait longer
 * or look at the views themselves.
 */
using System.Numerics;
using Core.Events;
using Core.UI.Components.HUD;
using Core.UI.ModuleInjection;
using Core.UI.Tooltips;
using Core.UI.Tooltips.Components;
using Engine.Assets;
using Engine.Flows;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;

/// <summary>Tooltips on a screen of 2048 by 1536, of which a pixel is a unit of the canvas.</summary>
public sealed class TooltipTests : ViewFixture
{
    private static readonly UIModuleInjection s_playing = new(PlayingContent.Address, Tooltip.Slot, "content", 0);

    private readonly TooltipController _tooltips;
    private readonly Ui _screen;

    public TooltipTests()
    {
        // The store gets the assembly of the tooltips and this one, since PlayingContent is a
        // template of the tests.
        AssetStore.Current = new AssetStore("", typeof(Tooltip).Assembly, GetType().Assembly);
        Container.Install<TooltipInstaller>();
        _tooltips = Container.Get<TooltipController>();
        _screen = new Ui(Pool.SceneObject).Child("Screen").Fill();
    }

    /// <summary>
    /// Views also holds tooltips that have been closed, so those whose hiding has begun are left
    /// out. That makes it null as soon as closing starts, and two open ones at once throw.
    /// </summary>
    private Tooltip? Open => Views.OfType<Tooltip>().SingleOrDefault(view => view.Model is { HideInitiation.IsCompleted: false });

    /// <summary>
    /// Target places are fractions of the screen, counted from the lower left. The arrow is named
    /// after the side of the tooltip it sits on: a target at 0.7 of the height has more room below,
    /// so the tooltip goes there and its arrow is at the top. AutoVertical and AutoHorizontal keep
    /// to their axis, even with the target near an edge of the other one.
    /// </summary>
    [Theory]
    [InlineData(TooltipPosition.Auto, 0.5f, 0.7f, "ArrowTop")]
    [InlineData(TooltipPosition.Auto, 0.5f, 0.3f, "ArrowBottom")]
    [InlineData(TooltipPosition.Auto, 0.9f, 0.5f, "ArrowRight")]
    [InlineData(TooltipPosition.Auto, 0.1f, 0.5f, "ArrowLeft")]
    [InlineData(TooltipPosition.AutoVertical, 0.9f, 0.5f, "ArrowBottom")]
    [InlineData(TooltipPosition.AutoHorizontal, 0.5f, 0.9f, "ArrowLeft")]
    [InlineData(TooltipPosition.Left, 0.3f, 0.5f, "ArrowRight")]
    public void A_tooltip_stands_where_there_is_room_and_its_arrow_points_at_the_target(
        TooltipPosition position, float x, float y, string arrow)
    {
        var target = Target(x, y);
        Show(target, position);

        var shown = Assert.Single(Arrows(Open!));
        Assert.Equal(arrow, shown.SceneObject.Name);
        // The target is 100 wide and high, so 50 from its middle is just its edge.
        Assert.Equal(50, Distance(shown, target), 1f);
    }

    [Fact]
    public void At_the_edge_the_tooltip_stays_on_the_screen_while_its_arrow_still_points_near_the_target()
    {
        // 0.97 of 2048 leaves about 61 units to the right edge, too few for half a tooltip.
        var target = Target(0.97f, 0.9f);
        Show(target, TooltipPosition.Below);

        var right = Open!.Root.Rect.Transform(Open.Root.ToSpace).Max.X;
        // Coordinates start in the middle of the screen, so its right edge is at 2048 / 2 = 1024.
        Assert.Equal(1024, right, 1f);
        // The tooltip was pushed to the left, so its arrow has to move to the right to stay near
        // the target.
        Assert.InRange(Assert.Single(Arrows(Open)).AnchoredPosition.X, 50, 1000);

        // The same view serves again, in the middle of the screen.
        _tooltips.Hide<Tooltip>();
        Seconds(0.5);
        Show(Target(0.5f, 0.9f), TooltipPosition.Below);
        // The shift of the arrow from the first use must be gone.
        Assert.Equal(0, Assert.Single(Arrows(Open)).AnchoredPosition.X);
    }

    [Fact]
    public void A_tooltip_follows_a_target_that_moves_if_it_is_told_to()
    {
        var target = Target(0.5f, 0.3f);
        _tooltips.Show(TooltipModel.CreateTextTooltip(new TooltipParameters(target) { UpdatePosition = true }, "Here"));
        Seconds(0.5);
        // Moves the target after the tooltip has opened. One frame has to be enough to catch up.
        target.AnchoredPosition = new Vector2(300, 0);
        Frames(1);

        Assert.Equal(50, Distance(Assert.Single(Arrows(Open!)), target), 1f);
    }

    [Fact]
    public void Opening_a_tooltip_again_closes_it_and_another_one_takes_its_place()
    {
        var (first, second) = (Target(0.3f, 0.5f), Target(0.7f, 0.5f));
        Show(first);
        // Show makes a new model each time, so the second call is known as a repetition by its
        // target and not by the model object.
        Show(first);
        Assert.Null(Open);

        Show(first);
        Show(second);
        Assert.Same(second, Open!.Model.Parameters.Target);
        Assert.Single(_tooltips.GetUIComponentsBehaviors<Tooltip>());
    }

    [Fact]
    public void A_button_explains_itself_at_the_first_tap_and_is_silent_after_the_second()
    {
        var button = _screen.Child("Button").Button();
        button.Add<TooltipTextButton>().Text = "Hello";
        Container.InjectTree(button);

        Tap(button);
        Seconds(0.5);
        Assert.NotNull(Open);
        Tap(button);
        Seconds(0.5);
        Assert.Null(Open);
    }

    /// <summary>
    /// Without a timeout the tooltip stays for 3 seconds.
    /// </summary>
    [Theory]
    [InlineData(null, 3)]
    [InlineData(5f, 5)]
    public void A_tooltip_goes_after_its_time(float? timeout, double seconds)
    {
        // The view has served before, for another time.
        _tooltips.Show(TooltipModel.CreateTextTooltip(new TooltipParameters(Target(0.5f, 0.5f), timeout: 1), "Short"));
        Seconds(2);
        _tooltips.Show(TooltipModel.CreateTextTooltip(new TooltipParameters(Target(0.5f, 0.5f), timeout: timeout), "Long"));
        // Lets the opening pass first. Counted from here, a timeout of 5 must still be open at 4.9
        // seconds and closed at 5.1.
        Seconds(0.35);

        Seconds(seconds - 0.1);
        Assert.NotNull(Open);
        Seconds(0.2);
        Assert.Null(Open);
    }

    [Fact]
    public void A_tap_on_the_tooltip_does_its_work_and_closes_it_a_moment_later()
    {
        var story = new List<string>();
        var model = Text(Target(0.5f, 0.3f));
        model.ClickCallback = () => story.Add("click");
        model.CloseCallback = () => story.Add("close");
        _tooltips.Show(model);
        Seconds(0.5);

        Tap(Open!.Root);
        // The tap runs the click at once but leaves the tooltip open for a moment. Its close
        // callback comes within the 0.7 seconds that follow.
        Assert.NotNull(Open);
        Seconds(0.7);
        Assert.Equal(["click", "close"], story);
    }

    [Fact]
    public void A_tap_beside_the_tooltip_closes_it_at_once()
    {
        Show(Target(0.5f, 0.3f));
        // A corner of the screen, far from the tooltip. No time passes before the check, so the
        // hiding has to begin within the tap.
        Tap(10, 10);
        Assert.Null(Open);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_window_sends_tooltips_away_that_do_not_belong_to_it(bool removeOnWindow, bool staysOpen)
    {
        _tooltips.Show(TooltipModel.CreateTextTooltip(
            new TooltipParameters(Target(0.5f, 0.3f)) { RemoveOnWindow = removeOnWindow }, "Here"));
        Seconds(0.5);
        Windows.Show(new NoteModel("Hello"));

        Assert.Equal(staysOpen, Open is not null);
    }

    [Fact]
    public void Events_close_the_tooltip_or_keep_it_open()
    {
        Show(Target(0.5f, 0.3f));
        Tell(new TooltipEvent(TooltipEvent.HIDE_ACTIVE));
        Assert.Null(Open);

        Show(Target(0.6f, 0.3f));
        // Set by hand, so that the next event has something to turn off. Without that event, the
        // call for a window would close the tooltip.
        Open!.HidesOnWindow = true;
        Tell(new TooltipEvent(TooltipEvent.TURN_OFF_AUTO_HIDE));
        Open.OnWindowShowInitiation();
        Assert.NotNull(Open);

        // Hiding the HUD closes the tooltip even with its automatic hiding turned off.
        Tell(new HUDEvent(HUDEvent.HIDE));
        Assert.Null(Open);
    }

    [Fact]
    public void A_tooltip_closed_while_it_opens_leaves_nothing_behind()
    {
        var model = Text(Target(0.5f, 0.3f));
        _tooltips.Show(model);
        // Short enough to catch the tooltip while it is still opening, for which other tests allow
        // half a second.
        Frames(5);
        _tooltips.Hide(model);
        // Longer than the usual 3 seconds of a tooltip, so a timer left running would have gone
        // off too.
        Seconds(5);

        Assert.False(_tooltips.HasActive);
        Assert.All(Views, static view => Assert.False(view.SceneObject.IsActive));
    }

    [Fact]
    public void Content_plays_its_part_when_the_tooltip_has_opened_and_before_it_closes()
    {
        var model = new TooltipModel(Target(0.5f, 0.3f), TooltipPosition.Above)
            .AddContent(s_playing);
        _tooltips.Show(model);
        Frames(5);
        var content = Open!.SceneObject.GetInChildren<PlayingContent>()!;
        // The content exists already but isn't told to show until the opening is over.
        Assert.Empty(content.Story);

        Seconds(0.5);
        // No time passes after this call, so the content must hear of the hiding within it.
        _tooltips.Hide(model);
        Assert.Equal(["show", "hide"], content.Story);
    }

    [Fact]
    public void Too_large_a_tooltip_says_so_once()
    {
        var parameters = new TooltipParameters(Target(0.5f, 0.3f), maxWidth: 0);
        _tooltips.Show(new TooltipModel(parameters).AddContent(s_playing));
        // 3000 units can't fit into a width of 2048. The tooltip is too large for the whole
        // second, yet only one error may be logged.
        Open!.SceneObject.GetInChildren<PlayingContent>()!.SceneObject.Rect.SetSize(new Vector2(3000, 100));
        Seconds(1);

        Assert.Equal("Cant fully contain tooltip on screen, position is not updated", Assert.Single(Errors));
    }

    /// <summary>
    /// Only arrows that are switched on, so Assert.Single on the result also proves that the other
    /// sides show none.
    /// </summary>
    private static IEnumerable<RectTransform> Arrows(Tooltip tooltip) => tooltip.Root.Children
        .Where(child => child.SceneObject.IsActiveSelf && child.SceneObject.Name.StartsWith("Arrow", StringComparison.Ordinal))
        .Cast<RectTransform>();

    /// <summary>From an arrow's tip to the middle of the target, in units of the canvas.</summary>
    private static float Distance(RectTransform arrow, RectTransform target) =>
        Vector2.Distance(arrow.ToSpace.Translation, target.ToSpace.Translation);

    private static TooltipModel Text(RectTransform target, TooltipPosition position = TooltipPosition.AutoVertical) =>
        TooltipModel.CreateTextTooltip(target, "Some words about this", position);

    /// <summary>
    /// Each call adds another target of 100 by 100, with its middle at the given fractions of the
    /// screen.
    /// </summary>
    private RectTransform Target(float x, float y) => _screen.Child("Target").Anchor(x, y).Size(100, 100);

    /// <summary>
    /// The half second lets the opening finish. Tests that look at the opening itself call the
    /// controller directly.
    /// </summary>
    private void Show(RectTransform target, TooltipPosition position = TooltipPosition.AutoVertical)
    {
        _tooltips.Show(Text(target, position));
        Seconds(0.5);
    }

    private void Tell(Event told) => Container.Get<EventDispatcher>().Dispatch(told);

    /// <summary>
    /// Content that notes when it is shown and hidden. Its flows are finished at once, so the
    /// tooltip has nothing to wait for.
    /// </summary>
    [Template(Address)]
    public sealed class PlayingContent : UIModule, ITooltipContent
    {
        public const string Address = "Assets/Test/PlayingContent";

        public List<string> Story { get; } = [];

        public static SceneObject Build()
        {
            var content = Ui.New("Content").Size(300, 100);
            content.Add<PlayingContent>();
            return content;
        }

        public Flow Show() => Tell("show");

        public Flow Hide() => Tell("hide");

        private Flow Tell(string what)
        {
            Story.Add(what);
            return Flow.Completed;
        }
    }
}
