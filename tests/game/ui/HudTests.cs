/*
 * Runs a small HUD, built in code with one slot for widgets, through the events, widget requests
 * and back presses that reach it in play. The constructor creates and shows it, so each test
 * begins with a visible HUD. Tests send HUDEvent messages through Tell, let time pass for the
 * animations and then look at the HUD, its slot or the Listener. The HUD also takes part in the
 * contest over widget visibility, as the decider that remains when windows and screens are gone.
 */
using Core.Events;
using Core.UI;
using Core.UI.Components.HUD;
using Core.UI.Components.Widget;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;

public sealed class HudTests : ViewFixture
{
    private readonly TestHud _hud;

    public HudTests()
    {
        _hud = Container.Get<IUIManager>().CreateUI<TestHud>(TestHud.Address).Result!;
        _hud.Show();
    }

    [Fact]
    public void The_HUD_is_back_only_when_every_request_to_hide_was_taken_back()
    {
        // A SHOW without an earlier HIDE isn't saved up: the two HIDE requests below still need
        // two SHOW requests to undo them.
        Tell(HUDEvent.SHOW);
        Assert.True(_hud.IsVisible);

        Tell(HUDEvent.HIDE);
        Tell(HUDEvent.HIDE);
        Seconds(0.2);
        Assert.Equal((false, false), (_hud.IsVisible, _hud.SceneObject.IsActive));

        Tell(HUDEvent.SHOW);
        Seconds(0.2);
        Assert.False(_hud.SceneObject.IsActive);

        Tell(HUDEvent.SHOW);
        Seconds(0.2);
        Assert.Equal((true, true, true), (_hud.IsVisible, _hud.SceneObject.IsActive, _hud.CanvasGroup.IsInteractable));
        Assert.Equal(0, _hud.SceneObject.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void A_HUD_called_back_while_it_leaves_stays()
    {
        Tell(HUDEvent.HIDE);
        // SHOW has to arrive while the hide animation is under way, so only a few frames pass
        // here. The late end of that animation must then neither switch the HUD off nor leave it
        // out of place.
        Frames(3);
        Tell(HUDEvent.SHOW);
        Seconds(0.4);

        Assert.True(_hud.SceneObject.IsActive);
        Assert.Equal(0, _hud.SceneObject.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Widgets_come_back_with_the_HUD()
    {
        var (coins, energy) = (Counter("coins"), Counter("energy"));
        _hud.InjectWidgets([coins, energy]);
        // Energy is rejected before the hide, so only coins may return: the HUD restores what it
        // held when it left, not all it was ever given.
        _hud.RejectWidget(energy);

        Tell(HUDEvent.HIDE);
        Seconds(0.2);
        Assert.Empty(_hud.Modules);
        Tell(HUDEvent.SHOW);

        Assert.Equal("coins", Assert.Single(_hud.Modules).InstanceID);
    }

    [Fact]
    public void Whoever_came_last_decides_which_widgets_are_seen()
    {
        var listener = new Listener();
        // The listener hears updates only once the container has injected it, so this comes before
        // the first Push.
        Container.Inject(listener);
        var controller = Container.Get<WidgetController>();
        var (window, screen) = (new Decider(), new Decider());

        controller.Push(window);
        controller.Push(screen);
        controller.Push(window);
        Assert.Equal([window, screen, window], listener.Take());

        // One entry of the window goes, and it isn't the upper one.
        controller.Remove(window);
        Assert.Empty(listener.Take());

        // Screen and window are left, with window on top. Removing window uncovers screen, and
        // removing screen uncovers the HUD, which gives the two updates below.
        controller.Remove(window);
        controller.Remove(screen);
        Assert.Equal([screen, _hud], listener.Take());

        // Neither hiding the last decider nor removing one that is already gone sends an update.
        _hud.Hide();
        controller.Remove(screen);
        Assert.Empty(listener.Take());
    }

    [Fact]
    public void The_back_button_speaks_to_the_HUD_while_no_window_is_open()
    {
        var note = new NoteModel("Hello");
        Windows.Show(note);
        Seconds(0.3);

        // The open window takes this press and closes, so the HUD's count stays 0 until the next
        // one.
        PressBack();
        Seconds(0.3);
        Assert.Equal((0, false), (_hud.BackPresses, Windows.HasActive));

        PressBack();
        Assert.Equal(1, _hud.BackPresses);
    }

    [Fact]
    public void A_widget_is_lifted_above_veils_and_keeps_its_place_when_lifted_again_at_once()
    {
        _hud.InjectWidget(Counter("coins"));
        var widget = _hud.Modules[0].SceneObject.Get<WidgetComponent>()!;

        widget.PushLayer();
        // Pop and push follow each other without a frame between them, so the clean-up after the
        // pop must not take away the canvas that the second push relies on.
        widget.PopLayer();
        widget.PushLayer();
        Frames(3);
        var canvas = widget.SceneObject.Get<Canvas>()!;
        Assert.Equal((true, 20), (canvas.OverridesSorting, canvas.SortingOrder));

        widget.PopLayer();
        Frames(1);
        Assert.Null(widget.SceneObject.Get<Canvas>());
        Assert.Null(widget.SceneObject.Get<PointerTarget>());
    }

    private static UIModuleInjection Counter(string item) => new(CounterModule.Address, "Top", item, 0);

    private void Tell(string type) => Container.Get<EventDispatcher>().Dispatch(new HUDEvent(type));

    [Template(Address)]
    public sealed class TestHud : HUD
    {
        public const string Address = "Assets/Test/Hud";

        public int BackPresses { get; private set; }

        /// <summary>
        /// Reads the injector anew at each access and copies the result, so a list taken earlier
        /// doesn't change with the slot.
        /// </summary>
        public IReadOnlyList<UIModule> Modules => [.. ModuleInjector!.Get<UIModule>()];

        public static SceneObject Build()
        {
            var hud = Ui.New("Hud").Fill();
            var view = hud.Add<TestHud>();
            view.Animator = hud.Add<UIAnimator>();
            view.Animator.ShowAnimation = UIAnimation.TopToCenter;
            view.Animator.HideAnimation = UIAnimation.CenterToTop;
            view.ModuleInjector = hud.Add<UIModuleInjector>();
            hud.Child("Top").Dock(Edge.Top, 120).Horizontal().ModuleRoot("Top");
            return hud;
        }

        public override void OnBackButton() => BackPresses++;
    }

    [Template(Address)]
    public sealed class CounterModule : UIModule
    {
        public const string Address = "Assets/Test/Counter";

        public static SceneObject Build()
        {
            var counter = Ui.New("Counter").Size(200, 100);
            counter.Add<CounterModule>();
            counter.Add<WidgetComponent>();
            return counter;
        }
    }

    private sealed class Decider : IWidgetVisibilityController
    {
        public WidgetState GetWidgetVisibility(string guid) => WidgetState.Hidden;
    }

    private sealed class Listener
    {
        private readonly List<IWidgetVisibilityController> _told = [];

        /// <summary>
        /// Returns the updates heard since the last call and forgets them, so each assertion sees
        /// only what the steps just before it caused. The copy has to be made before Clear empties
        /// the list.
        /// </summary>
        public IWidgetVisibilityController[] Take()
        {
            IWidgetVisibilityController[] told = [.. _told];
            _told.Clear();
            return told;
        }

        [EventHandler(WidgetVisibilityEvent.UPDATE)]
        public void OnUpdate(IWidgetVisibilityController visibilityController) => _told.Add(visibilityController);
    }
}
