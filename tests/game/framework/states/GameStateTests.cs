/*
 * Follows a game state through entering, starting and leaving, and a transition through showing
 * and hiding its screen. The nested types form a tiny game: a scene, a HUD, a state and a loading
 * screen, each found by its address. The state, the HUD, the audio and Steps, which stands in for
 * the action queue and the state container, write to one shared list, _story. Tests compare that
 * list with the expected order and look at Blocks to see whether input is held back.
 */
using Core.ActionQueue;
using Core.Common;
using Core.Common.Components;
using Core.GameState;
using Core.UI;
using Core.UI.Components.HUD;
using Engine.Assets;
using Engine.Flows;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;

public sealed class GameStateTests : ViewFixture
{
    private readonly List<string> _story = [];

    public GameStateTests()
    {
        LoadedScenes.Current.Active.Clear();
        ContainerContext.Instance.Container = null;

        // Nobody is to look for what an earlier test has left.
        ContainerContext.Instance.Clear();
        Container.Install<GameStateInstaller>();
        Container.AddInstance(new Steps(_story));
        Container.AddInstance(new RecordingAudio(_story));
        // Registered under its own type, so the injected Story properties of TestState and TestHud
        // receive this very list and their entries fall in line with those of Steps.
        Container.AddInstance(_story, As.Self);
    }

    /// <summary>
    /// Input is blocked while the state is being entered: the HUD still counts 1 block as it shows,
    /// and Blocks is back to 0 once Enter is through.
    /// </summary>
    [Fact]
    public void A_state_is_entered_started_and_left_in_one_order()
    {
        var state = Container.Create<TestState>();

        state.Enter(typeof(InitState));
        Assert.Equal(
            [
                "Install", "LoadConfigs Test", "StopMusic", "LoadAssets", "PlayMusic",
                "LoadResources", "Initialize", "HUD shown, 1 block", "Prepare InitState TestState",
            ],
            _story);
        Assert.Equal(0, Blocks);
        Assert.True(Container.Get<IHudController>().IsHudVisible);

        // Opens a window so that leaving has something to close. The list is then emptied to keep
        // the steps of entering out of the second comparison.
        Windows.Show(new NoteModel("Hello"));
        _story.Clear();
        state.Start();
        state.Exit();
        Assert.Equal(["Execute", "Terminate", "HUD hidden", "Clear"], _story);
        Assert.Equal((false, false), (Windows.HasActive, ContainerContext.Instance.IsValid));
        Assert.False(Container.Get<IHudController>().IsHudVisible);
    }

    /// <summary>
    /// The fault strikes in LoadResources, in the middle of entering. The input block must be given
    /// back on this path too, or the player would be stuck.
    /// </summary>
    [Fact]
    public void A_state_that_can_t_be_entered_leaves_the_input_on()
    {
        var state = Container.Create<TestState>();
        state.Fault = new InvalidOperationException("no map");

        Assert.Equal(FlowStatus.Failed, state.Enter(null).Status);
        Assert.Equal(0, Blocks);

        // It can still be left for another one.
        Assert.Equal(FlowStatus.Succeeded, state.Exit().Status);
    }

    /// <summary>
    /// The first visit leaves nothing behind, so the second logs nothing above Info. The second
    /// visit's container is kept in held, and the third Enter reports it in two log lines but
    /// succeeds all the same.
    /// </summary>
    [Fact]
    public void What_holds_the_last_scene_s_services_is_reported()
    {
        object? held = null;
        Constants.Debug = true;
        try
        {
            Visit();
            Visit(container => held = container);
            Assert.DoesNotContain(Log, line => line.Level != LogLevel.Info);

            var next = Container.Create<TestState>().Enter(null);
            Seconds(1.1);
            Assert.Equal((FlowStatus.Succeeded, 2), (next.Status, Log.Count(line => line.Text.Contains("Scene container is NOT destroyed!"))));
            // Keeps the container reachable up to this point. Without a later use the collector
            // could take it before the check has looked, and the report would fail to appear.
            GC.KeepAlive(held);
        }
        finally
        {
            // The switch is static, so it is put back even when an assertion fails.
            Constants.Debug = false;
        }

        // In a method of its own, so that nothing of the state stays in a register.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        void Visit(Action<object>? hold = null)
        {
            var state = Container.Create<TestState>();
            state.Enter(null);
            hold?.Invoke(ContainerContext.Instance.Container!);
            Seconds(0.1);
            state.Exit();
        }
    }

    [Fact]
    public void A_transition_shows_its_screen_blocks_input_meanwhile_and_takes_the_screen_away()
    {
        LoadedScenes.Current.Active.Add(Ui.New("Canvas").Canvas()).Add<UIPool>();
        // The pool was added to the canvas by hand and not created by the container, so its
        // dependencies have to be injected separately.
        Container.Inject(LoadedScenes.Current.Find<UIPool>()!);
        var transition = Container.Create<TestTransition>();

        // TestScreen takes one frame to show. That leaves a moment in which the flow is pending
        // and input is blocked once; after the frame both are over.
        var show = transition.Show();
        Assert.Equal((FlowStatus.Pending, 1), (show.Status, Blocks));
        Frames(1);
        Assert.Equal((FlowStatus.Succeeded, 0), (show.Status, Blocks));
        Assert.NotNull(LoadedScenes.Current.Find<TestScreen>());

        transition.Hide();
        Frames(1);
        // Inactive objects are searched as well, so a screen that was merely switched off would
        // fail here.
        Assert.Null(LoadedScenes.Current.Find<TestScreen>(includeInactive: true));
    }

    public sealed class TestContext : IGameStateContext
    {
        public Transform? UIEffectsContainer { get; set; }

        public string AnalyticsSource => "test";
    }

    [Template(Address)]
    public sealed class TestScene : StateScene
    {
        public const string Address = "Assets/Test/StateScene";

        /// <summary>
        /// Gives the scene a canvas with a UIPool, the same pair that the transition test sets up
        /// by hand.
        /// </summary>
        public override void Build(Scene scene)
        {
            var canvas = Ui.New("Canvas").Canvas();
            canvas.Add<UIPool>();
            scene.Add(canvas);
        }

        public override void Install(Container container, Scene scene) => container.Add<TestContext>();
    }

    [Template(Address)]
    public sealed class TestHud : HUD
    {
        public const string Address = "Assets/Test/StateHud";

        [Inject]
        private List<string> Story { get; set; } = null!;

        public static SceneObject Build()
        {
            var hud = Ui.New("Hud").Fill();
            hud.Add<TestHud>();
            return hud;
        }

        public override void OnBackButton()
        {
        }

        /// <summary>
        /// Reads the block counter at the moment of showing, which lets the story prove that input
        /// was still held back then.
        /// </summary>
        protected override Flow ShowCompletion()
        {
            Story.Add($"HUD shown, {EventSystemContainer.Instance!.Counter} block");
            return base.ShowCompletion();
        }

        protected override Flow HideCompletion()
        {
            Story.Add("HUD hidden");
            return base.HideCompletion();
        }
    }

    public sealed class TestState : GameState<TestContext, TestHud>
    {
        /// <summary>
        /// Has to be set before Enter. LoadResources notes its step first and then returns the
        /// fault as a failed flow instead of throwing it.
        /// </summary>
        public Exception? Fault { get; set; }

        protected override IReadOnlyList<string> AudioConfigs => ["Test"];

        protected override string Scene => TestScene.Address;

        protected override string HUD => TestHud.Address;

        [Inject]
        private List<string> Story { get; set; } = null!;

        protected override Flow LoadResources()
        {
            Story.Add("LoadResources");
            return Fault is null ? Flow.Completed : Flow.FromException(Fault);
        }

        protected override Flow Initialize()
        {
            Story.Add("Initialize");
            return Flow.Completed;
        }
    }

    [Template(Address)]
    public sealed class TestScreen : UIComponent
    {
        public const string Address = "Assets/Test/LoadingScreen";

        public static SceneObject Build()
        {
            var screen = Ui.New("Screen").Fill();
            screen.Add<TestScreen>();
            return screen;
        }

        /// <summary>
        /// Without this frame Show could finish at once, and the test would have no pending state
        /// to look at.
        /// </summary>
        protected override Flow ShowCompletion() => Flow.NextFrame();
    }

    public sealed class TestTransition : GameStateTransition<TestScreen>
    {
        protected override string LoadingScreenAddress => TestScreen.Address;
    }

    /// <summary>Notes what the state asks of the action queue, and of whatever holds things of a state.</summary>
    private sealed class Steps(List<string> story) : IQueueActionExecutor, IGameStateContainer
    {
        public void Install() => story.Add("Install");

        /// <summary>
        /// A missing previous state leaves its place in the text empty instead of failing, as when
        /// Enter is given null.
        /// </summary>
        public Flow Prepare(Type? prev, Type curr) => Add($"Prepare {prev?.Name} {curr.Name}");

        public Flow Execute() => Add("Execute");

        public Flow Terminate() => Add("Terminate");

        public void Clear() => story.Add("Clear");

        /// <summary>
        /// Returns a completed flow, so these steps don't hold the state up and their order in the
        /// list is the order of the calls.
        /// </summary>
        private Flow Add(string step)
        {
            story.Add(step);
            return Flow.Completed;
        }
    }
}
