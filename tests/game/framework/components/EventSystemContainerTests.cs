/*
 * Checks the two duties of EventSystemContainer: counting the blockers that switch pointer input
 * off, and passing the back button to one registered listener. The constructor adds a container to
 * the active scene, and the static methods then work on it without being handed it. Blocking tests
 * compare the counter with PointerEvents.Current.IsEnabled. Back-button tests register
 * BackListener objects, press Escape through PressBack and compare how often each was called.
 */
using Core.Common.Components;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using static Core.Common.Components.EventSystemContainer;

public sealed class EventSystemContainerTests : GameFixture
{
    private readonly EventSystemContainer _container;

    public EventSystemContainerTests()
    {
        _container = LoadedScenes.Current.Active.Create("events").Add<EventSystemContainer>();
        Frames(1);
    }

    [Fact]
    public void Input_is_on_while_nothing_blocks_it()
    {
        // The count goes to 1 and 3, back to 1 and then to 0, and input returns only at 0. One
        // decrease too many is logged as -1, but the counter stays at 0.
        IncreaseBlockerCount(this);
        IncreaseBlockerCount(2, "two more");
        Assert.False(PointerEvents.Current.IsEnabled);

        DecreaseBlockerCount(2, "two more");
        Assert.False(PointerEvents.Current.IsEnabled);

        DecreaseBlockerCount(this);
        Assert.True(PointerEvents.Current.IsEnabled);

        DecreaseBlockerCount(this);
        Assert.Equal((0, true), (_container.Counter, PointerEvents.Current.IsEnabled));
        Assert.Equal("[EventSystem] Blocker count < 0! (-1)", Assert.Single(Log).Text);
    }

    [Fact]
    public void A_scope_gives_back_its_own_block_once_and_none_after_a_reset()
    {
        var scope = Block(this);
        scope.Dispose();
        scope.Dispose();
        Assert.Equal(0, _container.Counter);

        var old = Block(this);
        // The reset already took away the old scope's block. If disposing that scope still lowered
        // the count, it would remove the block of the current one.
        ResetBlockers(null);
        using var current = Block(this);
        old.Dispose();

        Assert.Equal(1, _container.Counter);
        Assert.Empty(Log);
    }

    [Fact]
    public void A_reset_ends_all_blocks_and_the_log_says_who_asked_for_it()
    {
        IncreaseBlockerCount(3, null);
        // Logging starts after the increase, so the reset is the only change in the log.
        _container.Logging = true;

        ResetBlockers(typeof(EventSystemContainerTests));

        Assert.Equal("[EventSystem] Blocker count changed 3 -> 0 | EventSystemContainerTests", Assert.Single(Log).Text);
        Assert.True(PointerEvents.Current.IsEnabled);
    }

    [Fact]
    public void Every_frame_tells_whether_input_is_on()
    {
        var told = new List<bool>();
        _container.OnCounter += told.Add;
        using var block = Block(this);
        // Input switched on by hand does not last: the container sets it again from its count in
        // the following frames. The block and the two frames account for the three reports.
        PointerEvents.Current.IsEnabled = true;

        Frames(2);

        Assert.Equal([false, false, false], told);
        Assert.False(PointerEvents.Current.IsEnabled);
    }

    [Fact]
    public void The_back_button_reaches_only_the_last_live_listener()
    {
        var (below, above, gone) = (Listener(), Listener(), Listener());
        // A destroyed listener is passed over, though it was registered last. One that is merely
        // inactive still takes the press, and the listener below gets its turn only once that one
        // is unregistered.
        gone.SceneObject.Destroy();

        PressBack();
        Assert.Equal((0, 1), (below.Presses, above.Presses));

        above.SceneObject.SetActive(false);
        PressBack();
        Assert.Equal((0, 1), (below.Presses, above.Presses));

        _container.UnregisterBackButtonListener(above);
        PressBack();
        Assert.Equal((1, 1), (below.Presses, above.Presses));
    }

    [Fact]
    public void What_lies_over_all_places_answers_the_back_button_first_and_stays_when_the_player_travels()
    {
        // The higher layer wins although the window registers later. The message also keeps its
        // registration through ResetBlockers, so it still comes before the hud.
        var message = Listener(layer: 1);
        var window = Listener();
        PressBack();
        Assert.Equal((1, 0), (message.Presses, window.Presses));

        ResetBlockers(null);
        var hud = Listener();
        PressBack();
        Assert.Equal((2, 0), (message.Presses, hud.Presses));

        _container.UnregisterBackButtonListener(message);
        PressBack();
        Assert.Equal((2, 0, 1), (message.Presses, window.Presses, hud.Presses));
    }

    [Fact]
    public void The_back_button_is_dead_while_input_is_blocked_or_it_is_locked()
    {
        var listener = Listener();

        using (Block(this))
        {
            PressBack();
        }

        // The lock is separate from the blocker count: the block has already ended here, and the
        // press must still do nothing.
        LockBackButton();
        PressBack();
        Assert.Equal(0, listener.Presses);

        UnlockBackButton();
        PressBack();
        Assert.Equal(1, listener.Presses);
    }

    [Fact]
    public void The_first_instance_stays_through_changes_of_scene_and_a_second_one_goes()
    {
        var second = LoadedScenes.Current.Active.Create("second");
        second.Add<EventSystemContainer>();

        LoadedScenes.Current.Replace(new Scene("next"));

        Assert.True(second.IsDestroyed);
        Assert.Same(_container, EventSystemContainer.Instance);

        // Instance becomes null when its holder is destroyed. Only then can a new container take
        // the place; the second one above was destroyed together with its object.
        _container.SceneObject.Destroy();
        Assert.Null(EventSystemContainer.Instance);
        Assert.Same(LoadedScenes.Current.Active.Create("third").Add<EventSystemContainer>(), EventSystemContainer.Instance);
    }

    private BackListener Listener(int layer = 0)
    {
        var listener = LoadedScenes.Current.Active.Create("listener").Add(new BackListener { Layer = layer });
        _container.RegisterBackButtonListener(listener);
        return listener;
    }

    /// <summary>
    /// Each call has to count as exactly one press, since the tests compare totals after several
    /// calls.
    /// </summary>
    private void PressBack()
    {
        InputState.Current.Report(Key.Escape);
        Frames(1);
        Frames(1);
    }

    private sealed class BackListener : Component, IBackButtonListener
    {
        public int Presses { get; private set; }

        public int Layer { get; init; }

        public void OnBackButton() => Presses++;
    }
}
