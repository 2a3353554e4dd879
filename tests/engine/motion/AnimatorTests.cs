/*
 * Each test declares states on an animator, puts its object into the scene with Start, and then
 * lets time pass in frames of a sixtieth of a second. What plays is read from three places: the
 * width or angle that a storyboard gives the box, the state that Current reports, and the events
 * collected by Ears. States are declared before Start, because the first picture shows as soon as
 * the box is in the scene.
 */
using Engine.Motion;

public class AnimatorTests : LoopFixture
{
    private readonly SceneObject _box = new("box");
    private readonly Animator _animator;
    private readonly Ears _ears;

    public AnimatorTests()
    {
        _animator = _box.Add<Animator>();
        _ears = _box.Add<Ears>();
    }

    /// <summary>
    /// Rounded to three digits, so that the summed frame times do not disturb exact comparisons.
    /// </summary>
    private float Width => MathF.Round(_box.Transform.LocalScale.X, 3);

    [Fact]
    public void A_state_shows_its_storyboard_from_the_first_picture_to_the_last()
    {
        _animator.State("Show", 1, s => s
            .Scale(_box.Transform, 2, 4, Ease.Linear, duration: 0.5f)
            .Scale(_box.Transform, 4, 3, Ease.Linear, at: 0.5f)
            .Switch(_box, true));
        Start();
        // No frame has run yet: entering the scene is enough to apply the start of the storyboard.
        Assert.Equal(2, Width);

        // 15 frames are 0.25 s, half of the way from 2 to 4, hence 3. The later 3 is the end of
        // the second part, where the state without a successor stays with its time held at 1.
        Frames(15);
        Assert.Equal(3, Width);
        Frames(60);
        Assert.Equal(3, Width);
        Assert.Equal(new AnimatorStateInfo("Show", "", Length: 1, NormalizedTime: 1), _animator.Current());
    }

    [Fact]
    public void Playing_a_state_again_starts_it_anew_and_a_share_of_it_can_be_skipped()
    {
        _animator.State("Grow", 1, s => s.Scale(_box.Transform, 0, 10, Ease.Linear)).Event("half", at: 0.5f);
        Start();
        Frames(45);

        _animator.Play("Grow");
        Assert.Equal(0, Width);
        // Starts at three quarters, which gives 7.5 of 10. The event at 0.5 lies in the skipped
        // share and is not raised again, so "half" is heard only from the first 45 frames.
        _animator.Play("Grow", normalizedTime: 0.75f);
        Assert.Equal(7.5f, Width);
        Assert.Equal(["half"], _ears.Heard);
    }

    [Fact]
    public void A_loop_goes_round_and_raises_its_events_each_time()
    {
        // The event time is a share of the state's length: 1 means the end of each round, here
        // every 0.5 s.
        _animator.State("Idle", 0.5f, s => s.Rotate(_box.Transform, 0, 90, Ease.Linear), loop: true).Event("step", at: 1);
        Start();
        // 75 frames are 1.25 s or 2.5 rounds: two events, half of the 90 degrees, and a normalized
        // time that goes on counting rounds instead of falling back to 0.
        Frames(75);
        Assert.Equal(["step", "step"], _ears.Heard);
        Assert.Equal(45, _box.Transform.LocalEuler.Z, 2);
        Assert.Equal(2.5f, _animator.Current().NormalizedTime, 3);
    }

    [Fact]
    public void Parameters_lead_from_state_to_state()
    {
        _animator.State("Idle", 1, loop: true);
        _animator.State("Bounce", 0.5f).On("click").Then("Idle");
        // A glow that was never set does not count as false, otherwise Idle would be left for Stop
        // at once.
        _animator.State("Stop").On("glow", false);
        // Both conditions must hold. With glow on and speed at 3 the conditions of Glow hold as
        // well, and GlowFast, declared before it, is expected to play.
        _animator.State("GlowFast", 1, loop: true).On("glow", true).On("speed", speed => speed > 2);
        _animator.State("Glow", 1, loop: true).On("glow", true).Tagged("Lit");
        _animator.State("Second").On("next").From("Stop");
        Start();

        Expect("Bounce", () => _animator.SetTrigger("click"));
        Expect("Idle", () => Frames(30));
        // Second can be reached from Stop only, so the trigger changes nothing while Idle plays.
        Expect("Idle", () => _animator.SetTrigger("next"));
        Expect("Glow", () => _animator.SetBool("glow", true));
        Assert.Equal("Lit", _animator.Current().Tag);
        Expect("GlowFast", () => _animator.SetFloat("speed", 3));
        Expect("Stop", () => _animator.SetBool("glow", false));
        Expect("Second", () => _animator.SetTrigger("next"));

        // Gives the command and runs one frame before looking, since parameters are followed when
        // the animator advances.
        void Expect(string state, Action command)
        {
            command();
            Frames(1);
            Assert.Equal(state, _animator.Current().Name);
        }
    }

    [Fact]
    public void Layers_play_side_by_side()
    {
        _animator.State("Show", 0.1f).On("open");
        _animator.State("Swing", 1, loop: true, layer: 1);
        _animator.State("Rest", layer: 1).On("open");
        Start();
        Frames(30);
        Assert.Equal(0.5f, _animator.Current(1).NormalizedTime, 3);

        _animator.SetTrigger("open");
        // Evaluate follows the trigger without a frame. One trigger moves both layers, and a layer
        // without states reports an empty name.
        _animator.Evaluate();
        Assert.Equal(["Show", "Rest", ""], Enumerable.Range(0, 3).Select(layer => _animator.Current(layer).Name));
    }

    [Fact]
    public void Whoever_hears_an_event_may_play_another_state_at_once()
    {
        // The event falls on the very end of First, where Then would lead to Never. The state
        // chosen by the listener must win over that successor.
        _animator.State("First", 0.1f, s => s.Scale(_box.Transform, 1, 5)).Event("end", at: 1).Then("Never");
        _animator.State("Second", 1, s => s.Scale(_box.Transform, 8, 8));
        _animator.State("Never", 1, s => s.Scale(_box.Transform, 9, 9));
        _ears.OnHeard = () => _animator.Play("Second");
        Start();
        Frames(10);
        Assert.Equal(("Second", 8f), (_animator.Current().Name, Width));
    }

    [Fact]
    public void A_trigger_set_while_another_is_followed_counts_too()
    {
        _animator.State("Idle");
        // Sets "second" from inside the change to First, so the trigger must outlive the step that
        // is being carried out.
        _animator.State("First").On("first").Notify(new Reaction(() => _animator.SetTrigger("second")));
        _animator.State("Second").On("second");
        Start();
        _animator.SetTrigger("first");
        _animator.SetTrigger("second");
        Frames(2);
        Assert.Equal("Second", _animator.Current().Name);
    }

    [Fact]
    public void Behaviours_hear_when_a_state_begins_and_when_it_is_left()
    {
        var notes = new List<string>();
        _animator.State("A", 0.1f).Notify(new Notes(notes)).Then("B");
        _animator.State("B").Notify(new Notes(notes));
        Start();
        Frames(10);
        // A is left before B begins, and B has no exit entry because it is still playing.
        Assert.Equal(["enter A", "exit A", "enter B"], notes);
    }

    [Fact]
    public void Switched_off_and_on_again_it_starts_from_the_beginning()
    {
        _animator.State("Idle", 1, s => s.Scale(_box.Transform, 1, 1), loop: true);
        _animator.State("Open", 1, s => s.Scale(_box.Transform, 2, 2)).On("open", true);
        Start();
        _animator.SetBool("open", true);
        Frames(1);
        Assert.Equal(2, Width);

        _box.SetActive(false);
        // The width must be back at 1 without a frame in between, so switching on applies the
        // first picture by itself.
        _box.SetActive(true);
        Assert.Equal(("Idle", 1f), (_animator.Current().Name, Width));
    }

    [Fact]
    public void A_playing_animator_allocates_nothing()
    {
        _animator.State("Idle", 0.3f, s => s.Scale(_box.Transform, 1, 2).Rotate(_box.Transform, 0, 9), loop: true);
        Start();
        // Many rounds run first, so that one-time allocations are over before the count is taken.
        // The counter covers only the current thread and never falls, so equal values mean that
        // nothing was allocated.
        Frames(300);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private void Start() => Loop.Scenes.Active.Add(_box);

    private sealed class Ears : Component, IAnimationEventReceiver
    {
        public List<string> Heard { get; } = [];

        public Action? OnHeard { get; set; }

        public void OnEvent(string name)
        {
            // Noted before the reaction runs, so an event raised by the reaction would be listed
            // after this one.
            Heard.Add(name);
            OnHeard?.Invoke();
        }
    }

    private sealed class Reaction(Action react) : StateBehaviour
    {
        public override void OnEnter(Animator animator, AnimatorStateInfo state) => react();
    }

    private sealed class Notes(List<string> notes) : StateBehaviour
    {
        public override void OnEnter(Animator animator, AnimatorStateInfo state) => notes.Add("enter " + state.Name);

        public override void OnExit(Animator animator, AnimatorStateInfo state) => notes.Add("exit " + state.Name);
    }
}
