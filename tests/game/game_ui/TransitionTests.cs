/*
 * Follows the covers that hide the game at its start and between places, until they have gone
 * again. The nested Service is a setup step whose outcome a test chooses by completing Result,
 * after Setup on the ISetupManager has started it. Run shows a transition and demands that it is
 * complete after 0.7 s; Screen, Bar, Texts and Button then read the scene.
 */
using Core.GameState;
using Core.Setup;
using Core.UI;
using Engine.Assets;
using Engine.Flows;
using Engine.Injection;
using Engine.Platform;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.UI;
using Game.UI.Transition;
using static Shared.TaskUtils.TaskExtensions;

public sealed class TransitionTests : ViewFixture
{
    private readonly Service _service = new();

    public TransitionTests()
    {
        AssetStore.Current = null;
        Container.Install<SetupInstaller>();
        Container.Get<ISetupManager>().Register(_service);
    }

    /// <summary>
    /// Looked up anew at each read, so it becomes null once the screen has gone; the first test
    /// relies on that.
    /// </summary>
    private InitialLoadingScreen Screen => LoadedScenes.Current.Find<InitialLoadingScreen>()!;

    [Fact]
    public void The_first_loading_screen_stays_until_the_game_is_ready_and_a_moment_longer()
    {
        Run(Container.Create<InitialTransition>());
        var loading = Container.Create<LoadingTransition>();
        // The first screen already covers everything, so this Show has nothing to wait for. Hide,
        // in contrast, stays pending as long as the setup has no result.
        Assert.True(loading.Show().IsCompleted);
        var hide = loading.Hide();
        Seconds(1);
        Assert.Equal((0, 1, FlowStatus.Pending), (Bar.Value, Blocks, hide.Status));

        Container.Get<ISetupManager>().Setup();
        _service.Result.TrySetResult(true);
        // One frame after the success the bar is full. The hide is still pending 0.1 s later and
        // complete after 0.2 s, with the screen gone and input free.
        Frames(1);
        Assert.Equal(1, Bar.Value);
        Seconds(0.1);
        Assert.False(hide.IsCompleted);
        Seconds(0.1);
        Assert.Equal((true, 0, null), (hide.IsCompleted, Blocks, Screen));
    }

    [Fact]
    public void When_the_game_can_t_start_the_player_hears_why_and_can_try_again()
    {
        Run(Container.Create<InitialTransition>());
        Container.Get<ISetupManager>().Setup();

        _service.Result.TrySetResult(false);
        Frames(2);
        Assert.Contains(Texts(), text => text.Contains("Profile"));

        // The fresh source has to be in place before the tap: the old one is completed with false,
        // and a second TrySetResult on it would change nothing.
        _service.Result = new FlowSource<bool>();
        Tap(Button("Retry"));
        _service.Result.TrySetResult(true);
        Frames(2);
        Assert.Equal(1, Bar.Value);
        Assert.DoesNotContain(Texts(), text => text.Contains("Profile"));
    }

    [Fact]
    public void Somebody_who_gives_up_can_leave_the_loading_screen()
    {
        // A fresh Application makes sure that the quit request seen below comes from this tap.
        Application.Current = new Application();
        Run(Container.Create<InitialTransition>());
        Container.Get<ISetupManager>().Setup();
        _service.Result.TrySetResult(false);
        Frames(2);

        Tap(Button("Quit"));

        Assert.True(Application.Current.IsQuitAsked);
    }

    [Fact]
    public void A_slow_progress_counts_the_percents()
    {
        Run(Container.Create<InitialTransition>());
        Screen.IsEnabled = false;
        Screen.UpdateProgress(0.2f, instant: true);
        // An instant step sets the bar but leaves the label empty; percents appear only with a
        // gradual one.
        Assert.Equal((0.2f, ""), (Bar.Value, Bar.Label.Text));

        Screen.UpdateProgress(0.6f, instant: false);
        // After 15 frames the bar is halfway from 0.2 to 0.6, at 0.4. After 35 it rests exactly on
        // the target and has not run past it.
        Frames(15);
        Assert.Equal((0.4f, "40%"), (MathF.Round(Bar.Value, 3), Bar.Label.Text));
        Frames(20);
        Assert.Equal((0.6f, "60%"), (Bar.Value, Bar.Label.Text));
    }

    [Fact]
    public void The_way_between_places_closes_like_an_eye_and_opens_again()
    {
        var transition = Container.Create<DefaultTransition>();
        Run(transition);
        var hole = LoadedScenes.Current.Find<UIHole>()!;
        // Once shown, the hole has a radius of 0, which means that the eye is shut and the cover
        // is complete.
        Assert.Equal((0, 0, 1, true), (hole.Radius, hole.Smooth, hole.Alpha, hole.IsEnabled));

        // The flow is dropped, so the test judges by what is left in the scene after 0.7 s.
        transition.Hide().SafeForget();
        Seconds(0.7);
        Assert.Null(LoadedScenes.Current.Find<DefaultLoadingScreen>());
        Assert.Equal(0, Blocks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_island_comes_with_a_picture_or_at_least_a_plain_cover(bool hasPicture)
    {
        // Created ahead of the transition so that its backgrounds can be emptied. The transition
        // has to take up this same view, as the last assertion expects it to be destroyed by Hide.
        var view = Container.Get<IUIManager>().CreateUI<JumpScreen>(JumpScreen.Address).Result!;
        if (!hasPicture)
        {
            view.Backgrounds.Clear();
        }

        var transition = Container.Create<JumpScreenTransition>();
        Run(transition);

        var background = view.Transform.Find("Sea/Background")!.SceneObject.Get<Image>()!;
        // Without a picture the image must still be opaque, or the change of islands would show
        // through.
        Assert.Equal((hasPicture, 1), (background.Picture is not null, background.Color.A));
        transition.Hide().SafeForget();
        Seconds(0.7);
        Assert.True(view.IsDestroyed);
    }

    private ProgressBar Bar => Screen.SceneObject.GetInChildren<ProgressBar>()!;

    private static IEnumerable<string> Texts() => LoadedScenes.Current.FindAll<Label>()
        .Where(label => label.IsActiveAndEnabled).Select(label => label.Text);

    private RectTransform Button(string name) =>
        Screen.Transform.Find("Failure/Card/Buttons/" + name)!.SceneObject.Rect;

    private void Run(IGameStateTransition transition)
    {
        var show = transition.Show();
        Seconds(0.7);
        Assert.True(show.IsCompleted);
    }

    /// <summary>
    /// One service grants four setup steps, so its single result decides them all.
    /// </summary>
    [Setup(Grant = [SetupID.Addressable, SetupID.Localization, SetupID.Profile, SetupID.GDPR])]
    private sealed class Service : ISetupable
    {
        public FlowSource<bool> Result { get; set; } = new();

        /// <summary>
        /// Hands out the flow of whichever source is set at the time of the call, which lets a
        /// retry wait for a new answer.
        /// </summary>
        public Flow<bool> Setup() => Result.Flow;
    }
}
