/// <summary>
/// Checks the order in which components are created, enabled, started, updated, disabled and
/// destroyed, and what scenes and parents do to it. Watch adds a Watcher that writes each step
/// under a given name to the shared list _calls, so one comparison shows the order across several
/// objects. Tests often clear the list after the setup, to compare only what their own step brings
/// about.
/// </summary>
public class LifeTests : LoopFixture
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Nothing_runs_before_an_object_joins_a_scene()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        child.Transform.SetParent(parent.Transform);
        Watch(parent, "parent");
        Watch(child, "child");
        Assert.Empty(_calls);

        Loop.Scenes.Active.Add(parent);
        // Joining the scene takes the parent through both steps before the child has its first.
        Assert.Equal(["parent created", "parent enabled", "child created", "child enabled"], _calls);

        _calls.Clear();
        Frames(1);
        // Starting waits for the first frame, and all starts come before the first update.
        Assert.Equal(["parent started", "child started", "parent updated", "child updated"], _calls);
    }

    [Fact]
    public void An_object_that_is_born_inactive_is_created_by_its_first_injection_or_activation()
    {
        var item = new SceneObject("item");
        item.SetActive(false);
        Watch(item, "item");
        Loop.Scenes.Active.Add(item);
        Assert.Empty(_calls);

        // Creates the inactive item without enabling it. The second call adds nothing, and the
        // activation below only has to enable it.
        item.EnsureCreated();
        item.EnsureCreated();
        item.SetActive(true);

        Assert.Equal(["item created", "item enabled"], _calls);
    }

    [Fact]
    public void Switching_a_parent_off_stops_everything_below()
    {
        var parent = Loop.Scenes.Active.Create("parent");
        var child = new SceneObject("child");
        child.Transform.SetParent(parent.Transform);
        Watch(child, "child");
        Frames(1);
        _calls.Clear();

        parent.SetActive(false);
        Frames(1);
        parent.SetActive(true);
        Frames(1);

        // The frame while the parent is off adds no entry, and coming back neither creates nor
        // starts the child again.
        Assert.Equal(["child disabled", "child enabled", "child updated"], _calls);
    }

    [Fact]
    public void A_destroyed_object_counts_as_missing_and_ends_the_flows_tied_to_it()
    {
        var item = Loop.Scenes.Active.Create("item");
        var watcher = Watch(item, "item");
        // The delay is tied to the component's token. No frame runs in this test, so only the
        // destruction can end it.
        var wait = Flow.Delay(5, watcher.DestroyToken);
        _calls.Clear();

        item.Destroy();
        // A second destruction must be without effect, or the list below would hold its entries
        // twice.
        item.Destroy();

        Assert.Equal(["item disabled", "item destroyed"], _calls);
        Assert.False(item.IsAlive() || watcher.IsAlive());
        Assert.Equal(FlowStatus.Canceled, wait.Status);
        Assert.Empty(Loop.Scenes.Active.Roots);
        // The token can still be read after the destruction and tells of it.
        Assert.True(watcher.DestroyToken.IsCancellationRequested);
    }

    [Fact]
    public void An_update_may_destroy_others_that_still_wait_for_their_turn()
    {
        var first = Loop.Scenes.Active.Create("first");
        var second = Loop.Scenes.Active.Create("second");
        // The first object updates before the second and destroys it in the same frame, while that
        // one's update is still due. In the next frame it calls Destroy again on an object already
        // gone.
        Watch(first, "first").OnUpdated = second.Destroy;
        Watch(second, "second");

        Frames(2);

        Assert.DoesNotContain("second updated", _calls);
        Assert.Equal(2, _calls.Count(call => call == "first updated"));
    }

    [Fact]
    public void Replacing_the_scene_destroys_its_objects_and_keeps_the_persistent_ones()
    {
        var old = Loop.Scenes.Active.Create("old");
        var kept = Loop.Scenes.Persistent.Create("kept");

        Loop.Scenes.Replace(new Scene("next"));

        // No frame runs in between, so the old objects are gone by the time Replace returns.
        Assert.False(old.IsAlive());
        Assert.True(kept.IsActive);
    }

    private Watcher Watch(SceneObject item, string name) => item.Add(new Watcher(_calls, name));

    private sealed class Watcher(List<string> calls, string name) : Component, IUpdate
    {
        public Action? OnUpdated { get; set; }

        public void Update()
        {
            calls.Add(name + " updated");
            OnUpdated?.Invoke();
        }

        protected override void OnCreate() => calls.Add(name + " created");

        protected override void OnEnable() => calls.Add(name + " enabled");

        protected override void OnStart() => calls.Add(name + " started");

        protected override void OnDisable() => calls.Add(name + " disabled");

        protected override void OnDestroy() => calls.Add(name + " destroyed");
    }
}
