/*
 * Checks the life of a view from Show to its return for reuse, including views that are hidden
 * early, cancelled, faulty or destroyed. Controller hooks, view phases and the caller's
 * continuations write into one shared list, the story, so a single comparison proves their order.
 * A StoryModel can hold a FlowSource for a phase; the view then waits there until the test
 * completes or fails it. Tests call TakeStory to drop the lines of their preparation before the
 * step they examine. The last test leaves the controller aside and checks the single instance kept
 * by the UI manager.
 */
using Core.UI;
using Engine.Assets;
using Engine.Flows;
using Engine.Scenes;
using Engine.Ui;

/// <summary>The order of phases, hooks and waits, on which every view stands.</summary>
public sealed class UIControllerTests : ViewFixture
{
    private readonly List<string> _story = [];
    private readonly StoryController _controller;

    public UIControllerTests()
    {
        _controller = new StoryController(_story);
        Container.Inject(_controller);
        // The view is built from its template and can't be handed the list, so it finds it in a
        // static property that each test sets anew.
        StoryView.Story = _story;
    }

    [Fact]
    public void Phases_hooks_and_waits_come_in_one_order()
    {
        var model = new StoryModel();
        // The continuations must be attached before Show. Phases without a source finish during
        // the call, so attached later they would all be noted after the view's lines.
        Follow(model);

        Assert.Same(model, _controller.Show(model));
        // In each phase the caller hears before the hook. ShowInitiation is announced before the
        // view's own method runs, while ShowCompletion is announced after it. The view is switched
        // on between these two methods, hence "off" and then "on".
        Assert.Equal(
            [
                "hook ObserveInitiation", "view Initialize off",
                "caller ShowInitiation", "hook ShowInitiation",
                "view ShowInitiation off", "view ShowCompletion on",
                "caller ShowCompletion", "hook ShowCompletion",
            ],
            TakeStory());

        _controller.Hide(model);
        // This mirrors the way in: the view is still on in HideInitiation and already off in
        // HideCompletion. The removal hooks come last, when the hide is complete.
        Assert.Equal(
            [
                "caller HideInitiation", "hook HideInitiation",
                "view HideInitiation on", "view HideCompletion off",
                "caller HideCompletion", "hook HideCompletion",
                "hook ObserveCompletion", "hook ComponentRemoved",
            ],
            TakeStory());
        Assert.True(model.CancellationToken.IsCancellationRequested);
    }

    [Fact]
    public void A_view_hidden_before_it_is_fully_shown_leaves_at_once_and_is_lent_again_only_after_its_own_hide()
    {
        // The first model never gets past ShowCompletion before it is hidden, and its hide is held
        // up too, so both ends of the old view can be let go late.
        var (model, next) = (new StoryModel { ShowCompletes = new FlowSource(), Hides = new FlowSource() }, new StoryModel());
        _controller.Show(model);
        TakeStory();

        _controller.Hide(model);
        // The model is closed at once, without the usual hide hooks before it, while the view
        // still begins its own HideInitiation.
        Assert.Equal(
            ["hook ObserveCompletion", "hook ComponentRemoved", "view HideInitiation on"],
            TakeStory());
        Assert.Equal((false, FlowStatus.Canceled), (_controller.IsActive(model), model.ShowCompletion.Status));

        // The first view is still busy with its hide, so the next model needs a second one.
        _controller.Show(next);
        Assert.Equal(2, Views.Count());

        // Both waits of the old model end while next is open. That must complete the old hide
        // without cancelling or closing next.
        model.Hides.TrySetResult();
        model.ShowCompletes.TrySetResult();
        Frames(2);
        Assert.Equal(FlowStatus.Succeeded, model.HideCompletion.Status);
        Assert.Equal((false, true), (next.CancellationToken.IsCancellationRequested, _controller.IsActive(next)));
        // By now the first view has finished its hide and is lent again, so the count stays at 2.
        _controller.Show(new StoryModel());
        Assert.Equal(2, Views.Count());
    }

    [Fact]
    public void A_view_opened_again_by_whoever_hears_of_its_end_keeps_its_new_model()
    {
        var (model, next) = (new StoryModel(), new StoryModel());
        // Runs inside the Hide of the first model, from the ComponentRemoved hook. It clears
        // itself first so that a later removal doesn't open next again.
        _controller.Removed = () =>
        {
            _controller.Removed = null;
            _controller.Show(next);
        };
        _controller.Show(model);

        _controller.Hide(model);

        // The same view was lent again in the middle of the old hide, so what remains of that hide
        // must not take the new model away.
        Assert.Same(next, ((StoryView)Assert.Single(Views)).Model);
        Assert.Equal((FlowStatus.Succeeded, false), (next.ShowCompletion.Status, next.CancellationToken.IsCancellationRequested));
    }

    [Theory]
    [InlineData("before the view is filled")]
    [InlineData("before the view appears")]
    [InlineData("while the view appears")]
    [InlineData("when the view is shown")]
    [InlineData("while the view goes")]
    public void A_model_cancelled_at_any_moment_ends_all_waits_and_gives_its_view_back(string moment)
    {
        var pause = new FlowSource();
        // At most one source is set, so the view stops in the named phase. "when the view is
        // shown" sets none, and the model is then cancelled while it stands open.
        var model = new StoryModel
        {
            Fills = moment == "before the view is filled" ? pause : null,
            ShowInitiates = moment == "before the view appears" ? pause : null,
            ShowCompletes = moment == "while the view appears" ? pause : null,
            Hides = moment == "while the view goes" ? pause : null,
        };
        _controller.Show(model);
        // Only the last case has to start the hide itself, or its source would never be reached.
        if (model.Hides is not null)
        {
            _controller.Hide(model);
        }

        model.Cancel();
        // The caller's wait ends with the cancellation, although the paused phase of the view
        // hasn't finished yet.
        Assert.True(model.HideCompletion.IsCompleted);
        Assert.False(_controller.HasActive);

        // Letting the paused phase run on must neither bring the view back nor log an error. The
        // next model then gets this very view, so there is still only one.
        pause.TrySetResult();
        Frames(2);
        Assert.False(Assert.Single(Views).SceneObject.IsActiveSelf);
        _controller.Show(new StoryModel());
        Assert.Single(Views);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_faulty_phase_is_logged_and_the_view_still_comes_and_goes()
    {
        var model = new StoryModel { ShowCompletes = new FlowSource(), Hides = new FlowSource() };
        _controller.Show(model);

        // A phase that throws is logged and then counts as finished, so the model still reaches
        // ShowCompletion and can be hidden as usual.
        model.ShowCompletes.TrySetException(new InvalidOperationException("show"));
        Assert.Equal(FlowStatus.Succeeded, model.ShowCompletion.Status);

        _controller.Hide(model);
        model.Hides.TrySetException(new InvalidOperationException("hide"));
        Assert.Equal(FlowStatus.Succeeded, model.HideCompletion.Status);
        Assert.Equal(["show", "hide"], Errors);
    }

    [Fact]
    public void A_view_that_can_t_be_filled_or_made_doesn_t_count_as_open()
    {
        var (faulty, unknown) = (new StoryModel { Fills = new FlowSource() }, new StoryModel("Assets/Test/Nothing"));
        _controller.Show(faulty);
        // A model counts as active while its view is still being filled; only the failure below
        // takes that back.
        Assert.True(_controller.IsActive(faulty));

        faulty.Fills.TrySetException(new InvalidOperationException("no data"));
        _controller.Show(unknown);

        foreach (var model in (StoryModel[])[faulty, unknown])
        {
            // A wait for the end of a view that never appeared is cancelled and doesn't hang.
            Assert.Equal((false, FlowStatus.Canceled), (_controller.IsActive(model), model.HideCompletion.Status));
        }

        Assert.Equal(3, Errors.Count());
    }

    [Fact]
    public void Opening_an_open_model_and_hiding_a_hiding_view_do_nothing()
    {
        var model = new StoryModel { Hides = new FlowSource() };
        _controller.Show(model);
        TakeStory();

        _controller.Show(model);
        Assert.Empty(TakeStory());

        _controller.Hide(model);
        TakeStory();
        // The view is still waiting in HideInitiation. Neither way of asking, by model or by
        // class, may start the hide a second time.
        _controller.Hide(model);
        _controller.Hide<StoryView>();
        Assert.Empty(TakeStory());

        model.Hides.TrySetResult();
        // There are no "caller" lines because Follow wasn't called for this model.
        Assert.Equal(["view HideCompletion off", "hook HideCompletion", "hook ObserveCompletion", "hook ComponentRemoved"], TakeStory());
        _controller.Hide(model);
        Assert.Empty(TakeStory());
    }

    [Fact]
    public void Hiding_a_class_hides_its_newest_view()
    {
        var (first, second) = (new StoryModel(), new StoryModel());
        _controller.Show(first);
        _controller.Show(second);
        // The lookup by model type finds the oldest one, while Hide by class takes the newest.
        // With two open, the two calls therefore mean different views.
        Assert.Same(first, _controller.GetLifecycle<StoryModel>());
        Assert.Equal([first, second], _controller.GetUIComponentsBehaviors<StoryView>().Select(view => view.Model));

        _controller.Hide<StoryView>();
        Assert.Equal((true, false), (_controller.IsActive(first), _controller.IsActive(second)));
        // With the second view gone, the class name answers for the first, which is shown and not
        // on its way out.
        Assert.Equal((true, false), (_controller.IsShowCompleted("StoryView"), _controller.IsHideInitiated("StoryView")));

        _controller.Hide<StoryView>();
        // No view is left for this call, and it must simply do nothing.
        _controller.Hide<StoryView>();
        Assert.False(_controller.IsActive<StoryModel>());
    }

    [Fact]
    public void A_cleared_controller_forgets_its_views_and_leaves_them_where_they_are()
    {
        _controller.Show(new StoryModel());

        // Clear runs no hide: the controller no longer counts the view, but the view stays active
        // in the scene.
        _controller.Clear();

        Assert.False(_controller.HasActive);
        Assert.True(Assert.Single(Views).SceneObject.IsActive);
    }

    [Fact]
    public void A_view_that_is_destroyed_takes_its_model_along()
    {
        var model = new StoryModel();
        _controller.Show(model);

        // Clearing the scene destroys the view without a Hide. The model must end as cancelled, or
        // its callers would wait forever.
        LoadedScenes.Current.Active.Clear();

        Assert.Equal((false, FlowStatus.Canceled), (_controller.HasActive, model.HideCompletion.Status));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_view_that_is_destroyed_while_it_closes_still_finds_its_model()
    {
        var model = new StoryModel { Hides = new FlowSource() };
        _controller.Show(model);
        _controller.Hide(model);
        TakeStory();

        LoadedScenes.Current.Active.Clear();
        // The hide goes on after the view is destroyed. HideCompletion reads Model there, so the
        // model must not be taken away before the phase has run.
        model.Hides.TrySetResult();
        Assert.Contains("view HideCompletion off", TakeStory());
        Assert.Empty(Errors);
    }

    [Fact]
    public void There_is_one_view_of_a_single_class_and_it_outlives_the_scene()
    {
        var manager = Container.Get<IUIManager>();
        var first = manager.CreateUI<SingleView>(SingleView.Address).Result!;
        Assert.Same(first, manager.CreateUI<SingleView>(SingleView.Address).Result);

        // Spawning from the pool goes round the manager's lookup and makes a second instance. It
        // registers itself when injected, which is refused with the error below.
        var other = Pool.Spawn<SingleView>(SingleView.Address).Result;
        Assert.Equal([$"[UI Manager] singleton instance of {typeof(SingleView)} already exists!"], Errors);

        LoadedScenes.Current.Replace(new Scene("next"));
        Assert.False(first.IsDestroyed);
        // The place must be given up first, since a second registration is refused while the first
        // instance holds it.
        manager.Unregister(first);
        manager.Register(other);
        Assert.Same(other, manager.CreateUI<SingleView>(SingleView.Address).Result);
    }

    private string[] TakeStory()
    {
        // Copied before the list is cleared, which has to be the same list object that the
        // controller and the view write to.
        string[] story = [.. _story];
        _story.Clear();
        return story;
    }

    private void Follow(StoryModel model)
    {
        Tell(model.ShowInitiation, "ShowInitiation");
        Tell(model.ShowCompletion, "ShowCompletion");
        Tell(model.HideInitiation, "HideInitiation");
        Tell(model.HideCompletion, "HideCompletion");

        void Tell(Flow phase, string name) => phase.ContinueWith(() => _story.Add("caller " + name));
    }

    /// <summary>Its view waits in each phase for which there is a source.</summary>
    public sealed class StoryModel(string key = StoryView.Address) : UIModel(key)
    {
        public FlowSource? Fills { get; init; }

        public FlowSource? ShowInitiates { get; init; }

        public FlowSource? ShowCompletes { get; init; }

        public FlowSource? Hides { get; init; }

        public FlowSource? HideCompletes { get; init; }
    }

    [Template(Address)]
    public sealed class StoryView : UIComponent<StoryModel>
    {
        public const string Address = "Assets/Test/Story";

        public static List<string> Story { get; set; } = [];

        public static SceneObject Build()
        {
            var view = Ui.New("Story").Fill();
            view.Add<StoryView>();
            return view;
        }

        protected override Flow Initialize() => Tell("Initialize", Model.Fills);

        protected override Flow ShowInitiation() => Tell("ShowInitiation", Model.ShowInitiates);

        protected override Flow ShowCompletion() => Tell("ShowCompletion", Model.ShowCompletes);

        protected override Flow HideInitiation() => Tell("HideInitiation", Model.Hides);

        protected override Flow HideCompletion() => Tell("HideCompletion", Model.HideCompletes);

        /// <summary>
        /// Notes the phase when it begins, not when it ends, together with whether the view is
        /// active at that moment. A phase without a source is finished at once.
        /// </summary>
        private Flow Tell(string phase, FlowSource? pause)
        {
            Story.Add($"view {phase} {(SceneObject.IsActive ? "on" : "off")}");
            return pause?.Flow ?? Flow.Completed;
        }
    }

    [Template(Address)]
    public sealed class SingleView : UIComponent, ISingleInstance
    {
        public const string Address = "Assets/Test/Single";

        /// <summary>
        /// Injection calls this method, so each instance announces itself however it was made.
        /// </summary>
        [Engine.Injection.Inject]
        public void Register(IUIManager manager) => manager.Register(this);

        public static SceneObject Build()
        {
            var view = Ui.New("Single").Fill();
            view.Add<SingleView>();
            return view;
        }
    }

    private sealed class StoryController(List<string> story) : UIController<StoryModel>
    {
        public Action? Removed { get; set; }

        protected override void ObserveInitiation<T>(T model, UIComponent<T> view) => story.Add("hook ObserveInitiation");

        protected override void ShowInitiation<T>(T model, UIComponent<T> view) => story.Add("hook ShowInitiation");

        protected override void ShowCompletion<T>(T model, UIComponent<T> view) => story.Add("hook ShowCompletion");

        protected override void HideInitiation<T>(T model, UIComponent<T> view) => story.Add("hook HideInitiation");

        protected override void HideCompletion<T>(T model, UIComponent<T> view) => story.Add("hook HideCompletion");

        protected override void ObserveCompletion<T>(T model, UIComponent<T> view) => story.Add("hook ObserveCompletion");

        protected override void ComponentRemoved(UIComponent view)
        {
            // Noted before Removed is called, so that the lines of a view opened from there come
            // after this one.
            story.Add("hook ComponentRemoved");
            Removed?.Invoke();
        }
    }
}
