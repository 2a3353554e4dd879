/*
 * Tests how modules are put into a named slot, ordered, updated, rejected and used again. The
 * constructor builds a host with the single slot "main" and hangs it into the pool's tree. Most
 * tests go through Inject, which wraps an id, order, text and optional wait into a NoteInjection,
 * and then read Order, the ids of the active modules from first to last. NoteModule can be held up
 * on its way in by WaitsFor and on its way out by Leaves, so a test can act in the middle of
 * either.
 */
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Flows;
using Engine.Scenes;
using Engine.Ui;

public sealed class ModuleInjectionTests : ViewFixture
{
    private readonly UIModuleInjector _injector;

    public ModuleInjectionTests()
    {
        var host = Ui.New("Host").Fill();
        _injector = host.Add<UIModuleInjector>();
        host.Child("Slot").ModuleRoot("main");
        host.Element.Transform.SetParent(Pool.Transform, keepWorldPlace: false);
    }

    private UIModuleRoot Slot => _injector.Roots[0];

    /// <summary>
    /// Rejected modules stay in the slot as inactive children until they are used again, so they
    /// are filtered out here. Each active child must carry a UIModule.
    /// </summary>
    private string Order => string.Join(' ', Slot.Transform.Children
        .Where(child => child.SceneObject.IsActiveSelf)
        .Select(child => child.SceneObject.Get<UIModule>()!.InstanceID));

    [Fact]
    public void Modules_lie_by_order_and_equals_as_they_came()
    {
        Inject("a", order: 5);
        Inject("b", order: 1);
        Inject("c", order: 5);
        Inject("d", order: 3);

        // Order 1 and 3 come first. The modules a and c share order 5, so a, injected earlier,
        // stays ahead of c.
        Assert.Equal("b d a c", Order);
        Assert.Equal(["b", "d", "a", "c"], Slot.Injections.Select(module => module.InstanceID));
    }

    [Fact]
    public void A_module_that_waits_for_its_next_use_takes_no_place_in_the_order()
    {
        Inject("x");
        Inject("a");
        Inject("b");
        _injector.Reject(new NoteInjection("x"));

        // This uses another template, so the waiting NoteModule of x can't serve it and remains
        // among the slot's children. It must not shift the place of c, which belongs after b.
        _injector.Inject(new UIModuleInjection(PlainModule.Address, "main", "c", 0));

        Assert.Equal("a b c", Order);
    }

    [Fact]
    public void Injecting_a_shown_module_updates_it_in_its_place()
    {
        var first = Inject("a", text: "old").Result;
        Inject("b");

        // A repeated id keeps its module and its place: the new text arrives, but order 9 doesn't
        // move a behind b.
        Assert.Same(first, Inject("a", order: 9, text: "new").Result);
        Assert.Equal(("a b", "new"), (Order, ((NoteModule)first!).Text));
    }

    [Fact]
    public void A_module_on_its_way_is_injected_once_and_can_still_be_rejected()
    {
        var (slow, late) = (new FlowSource(), new FlowSource());
        var a = Inject("a", waitsFor: slow);
        // While the first request for a is still waiting, a second one ends with null instead of
        // making another module.
        Assert.Null(Inject("a").Result);
        var b = Inject("b", waitsFor: late);
        // The rejection is a new object with the same values, so it must be matched by what it
        // holds and not by reference. It has to be remembered until the wait of b ends.
        _injector.Reject(new NoteInjection("b"));

        slow.TrySetResult();
        late.TrySetResult();

        Assert.NotNull(a.Result);
        Assert.Null(b.Result);
        Assert.Equal("a", Order);
    }

    [Fact]
    public void A_module_that_failed_can_be_injected_again()
    {
        ExpectError("Assets/Test/Nothing");
        // Three failures with the same id: an injection of the wrong type fails the flow, while an
        // unknown template and an unknown slot end with null. None of them may leave the id a
        // marked as taken, or the last Inject would get nothing.
        Assert.Equal(FlowStatus.Failed, _injector.Inject(new UIModuleInjection(NoteModule.Address, "main", "a", 0)).Status);
        Assert.Null(_injector.Inject(new NoteInjection("a", key: "Assets/Test/Nothing")).Result);
        Assert.Null(_injector.Inject(new NoteInjection("a", slot: "elsewhere")).Result);

        Assert.NotNull(Inject("a").Result);
        Assert.Equal("a", Order);
    }

    [Fact]
    public void A_module_stays_until_it_has_taken_leave()
    {
        var module = (NoteModule)Inject("a").Result!;
        module.Leaves = new FlowSource();

        _injector.Reject(new NoteInjection("a"));
        Assert.Equal("a", Order);

        module.Leaves.TrySetResult();
        Assert.Equal("", Order);
        // Once its leave is over, the module is free and serves the next id, so no second one is
        // built.
        Assert.Same(module, Inject("b").Result);
    }

    [Fact]
    public void A_module_that_is_called_back_while_it_takes_leave_stays()
    {
        var module = (NoteModule)Inject("a").Result!;
        module.Leaves = new FlowSource();
        _injector.Reject(new NoteInjection("a"));

        Assert.Same(module, Inject("a", text: "back").Result);
        // The leave that was called off ends only now. Its callback must not remove the module,
        // which has been in use again since the Inject above.
        module.Leaves.TrySetResult();

        Assert.Equal(("a", "back"), (Order, module.Text));
    }

    [Fact]
    public void All_modules_go_when_their_view_is_switched_off()
    {
        Inject("a");
        Inject("b");

        // Switching the view on again doesn't bring the modules back; they have to be injected
        // anew.
        _injector.SceneObject.SetActive(false);
        _injector.SceneObject.SetActive(true);

        Assert.Equal("", Order);
        Assert.Empty(_injector.Get<UIModule>());
    }

    [Fact]
    public void A_module_that_a_template_put_into_a_slot_is_the_first_to_be_shown()
    {
        var host = Ui.New("Host");
        var injector = host.Add<UIModuleInjector>();
        var slot = host.Child("Slot").ModuleRoot("main").Element;
        // AssetKey tells the injector which template an authored module came from. It is set
        // before the host joins the pool's tree, where the slot's content is looked through.
        var authored = new Ui(slot).Child("Authored").Element.Add(new PlainModule { AssetKey = PlainModule.Address });
        var unnamed = new Ui(slot).Child("Unnamed").Add<PlainModule>();
        host.Element.Transform.SetParent(Pool.Transform, keepWorldPlace: false);
        // Both are switched off at first. The one without a key is reported as an error and isn't
        // offered for use, while the other answers the first request for its template.
        Assert.Equal((false, false), (authored.SceneObject.IsActiveSelf, unnamed.SceneObject.IsActiveSelf));
        Assert.Contains("AssetKey is not defined", Assert.Single(Errors));

        Assert.Same(authored, injector.Inject(new UIModuleInjection(PlainModule.Address, "main", "a", 0)).Result);
        Assert.Equal([authored], injector.Get<UIModule>());
    }

    private Flow<IUIModule?> Inject(string id, int order = 0, string text = "", FlowSource? waitsFor = null) =>
        _injector.Inject(new NoteInjection(id, order) { Text = text, WaitsFor = waitsFor });

    public sealed class NoteInjection(string id, int order = 0, string key = NoteModule.Address, string slot = "main")
        : UIModuleInjection(key, slot, id, order)
    {
        public string Text { get; init; } = "";

        public FlowSource? WaitsFor { get; init; }
    }

    [Template(Address)]
    public sealed class NoteModule : UIModule<NoteInjection>
    {
        public const string Address = "Assets/Test/NoteModule";

        public string Text { get; private set; } = "";

        public FlowSource? Leaves { get; set; }

        public static SceneObject Build()
        {
            var module = Ui.New("Note");
            module.Add<NoteModule>();
            return module;
        }

        public override async Flow Initialize(IUIModuleInjection injection)
        {
            // The typed Injection is read only after the base class has received the injection.
            // Text is set before the wait, so a held-up module already carries it.
            await base.Initialize(injection);
            Text = Injection.Text;
            await (Injection.WaitsFor?.Flow ?? Flow.Completed);
        }

        /// <summary>
        /// Without a source the leave is over at once; with one, the callback waits until the test
        /// completes it.
        /// </summary>
        public override void Despawn(Action callback) => (Leaves?.Flow ?? Flow.Completed).ContinueWith(callback);
    }

    [Template(Address)]
    public sealed class PlainModule : UIModule
    {
        public const string Address = "Assets/Test/PlainModule";

        public static SceneObject Build()
        {
            var module = Ui.New("Plain");
            module.Add<PlainModule>();
            return module;
        }
    }
}
