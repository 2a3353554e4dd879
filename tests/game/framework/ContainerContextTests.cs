/*
 * Checks the global context that injects services into objects made outside a container. A scene
 * sets the container on entering, the context then injects scene objects from it, and clearing the
 * context or disposing the scene ends that. View is the probe: it counts its injections and the
 * events it hears. The context is one shared instance, so the tests have to leave it empty.
 */
using System.Runtime.CompilerServices;
using Core.Common;
using Core.Events;
using Core.GameState;
using Engine.Injection;
using Engine.Scenes;

/// <summary>How objects that no container made reach the present scene's services.</summary>
public sealed class ContainerContextTests : GameFixture
{
    private static ContainerContext Context => ContainerContext.Instance;

    public override void Dispose()
    {
        // Without this the next test would begin with the container of this one.
        Context.Clear();
        base.Dispose();
    }

    [Fact]
    public void Without_a_scene_nothing_is_injected()
    {
        var view = new SceneObject("view").Add<View>();

        Context.Inject(view);
        Context.InjectSceneObject(view.SceneObject);

        Assert.False(Context.IsValid);
        Assert.Equal(0, view.Injections);
    }

    [Fact]
    public void An_object_hears_events_until_the_state_scene_ends_that_was_entered_last()
    {
        var application = new Container();
        application.Install<EventsInstaller>();
        var scene = new Container(application);
        new Town().Enter(scene);
        var view = new SceneObject("view").Add<View>();
        Context.InjectSceneObject(view.SceneObject);

        application.Get<EventDispatcher>().Dispatch(new SignalEvent("Test.EVENT"));
        // The dispatcher belongs to the application and outlives the scene, so the second event is
        // sent but no longer reaches the view.
        scene.Dispose();
        application.Get<EventDispatcher>().Dispatch(new SignalEvent("Test.EVENT"));

        Assert.Equal((1, 1), (view.Injections, view.Events));
    }

    [Fact]
    public void A_cleared_container_makes_the_context_dirty_while_something_holds_it()
    {
        var held = Use(new Container());
        Assert.True(Context.IsDirty);
        // Keeps the container reachable until after the check above; otherwise the collector might
        // take it earlier.
        GC.KeepAlive(held);

        ForgetOne();
        GC.Collect();
        Assert.False(Context.IsDirty);
    }

    [Theory]
    [InlineData(As.Self, null, true, false)]
    [InlineData(As.Interfaces, " ", false, true)]
    [InlineData(As.SelfAndInterfaces, "hud", true, true)]
    public void A_binding_component_binds_the_components_that_it_names(As contracts, string? id, bool self, bool byInterface)
    {
        var container = new Container();
        var view = new SceneObject("view").Add<View>();
        var binding = view.SceneObject.Add(
            new ContainerBinding { Components = [null, view], Contracts = contracts, Identifier = id });

        container.Bind(binding);
        // Binding twice does no harm to the lookup, and the null component is logged each time,
        // which makes two lines.
        container.Bind(binding);

        // A blank identifier counts as none, so " " is looked up without one.
        var wanted = string.IsNullOrWhiteSpace(id) ? null : id;
        Assert.Equal((self, byInterface), (container.Find<View>(wanted) is not null, container.Find<IView>(wanted) is not null));
        Assert.Equal(2, Log.Count(line => line.Text.Contains("view has a binding with a missing component")));
    }

    [Fact]
    public void A_disabled_binding_component_binds_nothing()
    {
        var container = new Container();
        var view = new SceneObject("view").Add<View>();

        container.Bind(view.SceneObject.Add(new ContainerBinding { Components = [view], IsEnabled = false }));

        Assert.Null(container.Find<View>());
    }

    /// <summary>
    /// Without inlining, the container's reference ends with this frame and the collection that
    /// follows can take it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void ForgetOne() => Use(new Container());

    private static Container Use(Container container)
    {
        // Sets and clears at once, and returns the container so that the caller decides whether it
        // stays reachable.
        Context.Container = container;
        Context.Clear();
        return container;
    }

    private sealed class Town : StateScene
    {
        public override void Build(Scene scene)
        {
        }
    }

    private interface IView;

    private sealed class View : Component, IView
    {
        public int Injections { get; private set; }

        public int Events { get; private set; }

        [Inject]
        private void Inject() => Injections++;

        [EventHandler("Test.EVENT")]
        private void OnEvent() => Events++;
    }
}
