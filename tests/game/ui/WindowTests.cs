/*
 * Shows and hides note windows through the window manager and checks what follows: events, sounds,
 * blocked input, veils and views left in the pool. Many checks come directly after a call, before
 * any frame runs, to pin what happens at once; others wait with Seconds until an animation has
 * ended. The long random test mixes all these actions and then looks for leftovers. A nested
 * listener collects window events, and a nested config supplies the default sounds.
 */
using Core.Audio;
using Core.Events;
using Core.UI.Components.Window;
using Engine.Flows;
using Game.UI;

public sealed class WindowTests : ViewFixture
{
    private readonly NoteModel _note = new("Hello");

    [Fact]
    public void Every_phase_of_a_window_is_told()
    {
        var listener = new Listener();
        Container.Inject(listener);

        Windows.Show(_note);
        // No frame has passed since Show, so the initiation is told within the call, while the
        // completion needs the time that follows.
        Assert.Equal([(WindowEvent.SHOW_INITIATION, _note)], listener.Take());
        Seconds(0.3);
        Assert.Equal([(WindowEvent.SHOW_COMPLETION, _note)], listener.Take());
        Windows.Hide<NoteWindow>();
        Assert.Equal([(WindowEvent.HIDE_INITIATION, _note)], listener.Take());
        Seconds(0.3);
        // Completion comes before removal, and the removal carries no model, so a handler of
        // REMOVED can't tell from it which model is gone.
        Assert.Equal([(WindowEvent.HIDE_COMPLETION, _note), (WindowEvent.REMOVED, null)], listener.Take());
    }

    [Fact]
    public void A_window_sounds_like_all_others_unless_it_has_its_own_sound()
    {
        var story = new List<string>();
        // Both instances join the container after it has started, and before the first window that
        // needs them is shown.
        Container.AddInstance(new RecordingAudio(story));
        Container.AddInstance(new UsualSounds());

        Windows.Show(_note);
        Seconds(0.3);
        // Only the hiding sound is replaced, so showing still takes "show" from the config while
        // hiding plays "own" in place of "hide".
        Windows.Get<NoteWindow>(_note)!.SoundHide = new AudioReference("own");
        Windows.Hide(_note);

        Assert.Equal(["PlaySound show", "PlaySound own"], story);
    }

    [Fact]
    public void The_player_s_input_waits_while_a_window_comes_or_goes()
    {
        // The missing template used at the end logs an error, which has to be announced
        // beforehand.
        ExpectError("Assets/Test/Nothing");
        Windows.Show(_note);
        // Showing holds two blocks at first and hiding only one; both must be back at zero once
        // the animation is over.
        Assert.Equal(2, Blocks);
        Seconds(0.3);
        Assert.Equal(0, Blocks);

        Windows.Hide(_note);
        Assert.Equal(1, Blocks);
        Seconds(0.3);
        Assert.Equal(0, Blocks);

        Windows.Show(new WindowModel("Assets/Test/Nothing"));
        // A window that can't be made must give back its blocks within the call, or the player
        // would be locked out for good.
        Assert.Equal(0, Blocks);
    }

    [Theory]
    [InlineData("beside the window")]
    [InlineData("the close button")]
    [InlineData("the back button")]
    public void A_tap_beside_it_its_close_button_and_the_back_button_hide_the_upper_window_only(string what)
    {
        Windows.Show(_note);
        var upper = new NoteModel("Above");
        Windows.Show(upper);
        Seconds(0.5);

        Hit();
        Seconds(0.5);
        // The lower window has to survive the first hit; the second hit then reaches it, as it has
        // become the upper one.
        Assert.Equal((true, false), (Windows.IsActive(_note), Windows.IsActive(upper)));

        Hit();
        Seconds(0.5);
        Assert.False(Windows.HasActive);

        void Hit()
        {
            switch (what)
            {
                case "beside the window":
                    Tap(20, 20);
                    break;
                case "the close button":
                    // The last view in the list is taken as the upper window, so the same line
                    // finds the lower one on the second hit.
                    var view = Windows.GetUIComponentsBehaviors<NoteWindow>()[^1];
                    Tap(view.Transform.Find("Body/Close")!.SceneObject.Rect);
                    break;
                default:
                    PressBack();
                    break;
            }
        }
    }

    [Fact]
    public void The_tap_that_opened_a_window_can_t_close_it_through_the_new_veil()
    {
        Windows.Show(_note);
        Seconds(0.25);

        Tap(20, 20);
        // Input is no longer blocked here, yet the tap is ignored: the veil accepts taps somewhat
        // later than the blocks are lifted. Pending shows that hiding has not even begun.
        Assert.Equal((0, FlowStatus.Pending), (Blocks, _note.HideInitiation.Status));

        Seconds(0.2);
        Tap(20, 20);
        Assert.Equal(FlowStatus.Succeeded, _note.HideInitiation.Status);
    }

    [Fact]
    public void Windows_opened_closed_and_interrupted_at_random_leave_nothing_behind()
    {
        // The fixed seed repeats the same sequence on each run, so a failure can be reproduced.
        var random = new Random(7);
        var models = new List<NoteModel>();
        for (var step = 0; step < 5000; step++)
        {
            // The model may be one that was closed long ago, so hiding and cancelling are also
            // tried on finished windows.
            var model = models.Count > 0 ? models[random.Next(models.Count)] : null;
            switch (random.Next(10))
            {
                // When a guard fails, the step falls to the default and only lets frames pass.
                // With six windows active, for example, a draw of 0 opens nothing.
                case 0 or 1 when models.Count(Windows.IsActive) < 6:
                    models.Add(new NoteModel($"Step {step}"));
                    Windows.Show(models[^1]);
                    break;
                case 2 when model is not null:
                    Windows.Hide(model);
                    break;
                case 3:
                    Windows.Hide<NoteWindow>();
                    break;
                // The second draw happens only when a model exists, and lets about one in three of
                // these steps cancel.
                case 4 when model is not null && random.Next(3) == 0:
                    model.Cancel();
                    break;
                case 5:
                    PressBack();
                    break;
                case 6:
                    Tap(random.Next(2048), random.Next(1536));
                    break;
                default:
                    Frames(random.Next(20));
                    break;
            }
        }

        while (Windows.HasActive)
        {
            Windows.Hide<NoteWindow>();
            Seconds(0.5);
        }

        // Gives the hiding that was begun last the time to end before anything is counted.
        Seconds(0.5);
        Assert.Equal(0, Blocks);
        Assert.All(models, model => Assert.True(model.HideCompletion.IsCompleted));
        Assert.All(Views, view => Assert.False(view.SceneObject.IsActiveSelf));
        // Far more windows were opened than twelve, so this bound holds only if views are used
        // again.
        Assert.InRange(Views.Count(), 1, 12);
        Assert.Empty(Log);

        // No veil is left over: the next window begins in the light.
        Windows.Show(_note);
        Assert.Equal(0, VeilOf(_note).Color.A);
        Seconds(0.5);
        Assert.Equal(1, Views.Count(view => view.SceneObject.IsActive));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.5, true)]
    public void A_window_that_is_gone_before_it_is_open_does_nothing_more(double seconds, bool isRead)
    {
        // Seconds(0) still runs one frame, so the first case destroys the window during its
        // opening and the second after it. Only the second model may count as read.
        var model = new ReaderModel();
        Windows.Show(model);
        Seconds(seconds);
        Windows.Get<ReaderWindow>(model)!.SceneObject.Destroy();
        Seconds(0.5);
        Assert.Equal(isRead, model.IsRead);
    }

    [Fact]
    public void However_many_windows_lie_over_each_other_the_screen_is_dimmed_once()
    {
        Windows.Show(_note);
        Seconds(0.3);
        var full = VeilOf(_note).Color;
        var upper = new NoteModel("Above");

        Windows.Show(upper);
        // The dimming jumps to the upper window within the call, with no frame in which both veils
        // or neither would darken the screen.
        Assert.Equal((0, full), (VeilOf(_note).Color.A, VeilOf(upper).Color));

        Seconds(0.3);
        // The veil is fetched before hiding, so the check after it needs no lookup of a window
        // that is on its way out.
        var veil = VeilOf(upper);
        Windows.Hide(upper);
        Assert.Equal((full, 0), (VeilOf(_note).Color, veil.Color.A));
    }

    private Engine.Ui.Image VeilOf(NoteModel model) =>
        Windows.Get<NoteWindow>(model)!.Transform.Find("Veil")!.SceneObject.Get<Engine.Ui.Image>()!;

    private sealed class UsualSounds : IWindowSoundConfig
    {
        public AudioReference WindowShow { get; } = new("show");

        public AudioReference WindowHide { get; } = new("hide");
    }

    private sealed class Listener
    {
        private readonly List<(string, WindowModel?)> _told = [];

        /// <summary>
        /// Copies the list before clearing it, so each call returns only what was told since the
        /// last one.
        /// </summary>
        public (string, WindowModel?)[] Take()
        {
            (string, WindowModel?)[] told = [.. _told];
            _told.Clear();
            return told;
        }

        [EventHandler(WindowEvent.SHOW_INITIATION)]
        [EventHandler(WindowEvent.SHOW_COMPLETION)]
        [EventHandler(WindowEvent.HIDE_INITIATION)]
        [EventHandler(WindowEvent.HIDE_COMPLETION)]
        [EventHandler(WindowEvent.REMOVED)]
        public void OnPhase(WindowEvent @event)
        {
            // The window type is checked for each event here, which keeps it out of the expected
            // lists.
            Assert.Equal(typeof(NoteWindow), @event.Window);
            _told.Add((@event.Type, @event.Model));
        }
    }
}
