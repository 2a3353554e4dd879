/*
 * Loads scene templates through SceneLoader and reads the order of events from one shared list.
 * The list is registered in the application's container, from where it reaches Watch through its
 * constructor, Guard through its property and Town through Get. Entering a scene therefore logs
 * the template, then the service, then the component; leaving it logs the component before the
 * service.
 */
using Engine.Assets;
using Engine.Injection;

public sealed class SceneLoaderTests : ContentFixture
{
    private readonly Container _application = new();
    private readonly SceneLoader _loader;

    public SceneLoaderTests()
    {
        // Reading the property creates the store and makes it AssetStore.Current; the loader is
        // given only the container.
        _ = Assets;
        _application.AddInstance(Events);
        _loader = new SceneLoader(_application);
    }

    private List<string> Events { get; } = [];

    [Fact]
    public void The_old_scene_ends_before_the_new_one_begins_and_hooks_find_everything_injected()
    {
        Assert.Equal(FlowStatus.Succeeded, _loader.Load("Assets/Test/Town").Status);
        Assert.Equal(["Town entered", "service starts", "Guard enabled"], Events);

        Events.Clear();
        Assert.Equal(FlowStatus.Succeeded, _loader.Load("Assets/Test/Town").Status);
        // Everything old ends before anything new begins, and the component goes first, while its
        // service is still alive.
        Assert.Equal(
            ["Guard disabled", "service ends", "Town entered", "service starts", "Guard enabled"], Events);
        // Guards of both scenes would be found if the old scene were still loaded.
        Assert.Single(LoadedScenes.Current.FindAll<Guard>());
    }

    /// <summary>
    /// Ruin throws halfway through Build, after its Guard was created; Nowhere has no template at
    /// all.
    /// </summary>
    [Theory]
    [InlineData("Assets/Test/Ruin")]
    [InlineData("Assets/Test/Nowhere")]
    public void A_scene_that_can_not_be_built_leaves_the_old_one_as_it_was(string address)
    {
        _loader.Load("Assets/Test/Town");
        var (town, services) = (LoadedScenes.Current.Active, LoadedScenes.Current.Container);
        Events.Clear();

        Assert.Equal(FlowStatus.Failed, _loader.Load(address).Status);

        // An empty list shows two things: the old scene was never shut down, and the Guard of the
        // half-built Ruin was never enabled.
        Assert.Empty(Events);
        Assert.Same(town, LoadedScenes.Current.Active);
        Assert.Same(services, LoadedScenes.Current.Container);
    }

    public sealed class Watch(List<string> events) : IInitialize, IDisposable
    {
        public void Initialize() => events.Add("service starts");

        public void Dispose() => events.Add("service ends");
    }

    public sealed class Guard : Component
    {
        [Inject]
        public List<string>? Events { get; set; }

        [Inject]
        public Watch? Watch { get; set; }

        /// <summary>
        /// Relies on injection having happened before the hook runs; otherwise Events would be null
        /// here and throw.
        /// </summary>
        protected override void OnEnable() => Events!.Add("Guard enabled");

        protected override void OnDisable() => Events!.Add("Guard disabled");
    }

    [Template("Assets/Test/Town")]
    public sealed class Town : SceneTemplate
    {
        public override void Build(Scene scene) => scene.Create("Gate").Add<Guard>();

        public override void Install(Container container, Scene scene) => container.Add<Watch>();

        public override void Enter(Container container) => container.Get<List<string>>().Add("Town entered");
    }

    [Template("Assets/Test/Ruin")]
    public sealed class Ruin : SceneTemplate
    {
        public override void Build(Scene scene)
        {
            scene.Create("Gate").Add<Guard>();
            throw new InvalidOperationException("It fell down.");
        }
    }
}
