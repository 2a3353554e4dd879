/*
 * Checks the order in which the state manager carries out a change, with one list as the record.
 * The container hands that list to the states, the curtains and Witness, so calls and events from
 * different objects land in a single sequence. Home, Expedition and Curtain return completed
 * flows, so a change between them runs to its end inside Enter. SlowCurtain stays open until the
 * test completes its source, which lets a test act in the middle of a change.
 */
using Core.Diagnostic;
using Core.Events;
using Core.GameState;
using Engine.Flows;
using Engine.Injection;

/// <summary>The order of a change of state, and what is left when one fails.</summary>
public sealed class GameStateManagerTests : GameFixture
{
    private readonly Container _container = new();
    private readonly List<string> _log = [];

    public GameStateManagerTests()
    {
        _container.Install<EventsInstaller>();
        _container.Install<GameStateInstaller>();
        _container.Add<Tags>();
        // Bound as List<string> itself, the type that the states, the curtains and Witness take in
        // their constructors. It has to be bound before Witness is created.
        _container.AddInstance(_log, As.Self);
        // The result is not kept: creating the object through the container is enough for its
        // event handlers to be called.
        _container.Create<Witness>();
    }

    private IGameStateManager Manager => _container.Get<IGameStateManager>();

    private string Tag => _container.Get<Tags>().Last;

    [Fact]
    public void A_change_happens_behind_the_transition_screen_and_the_new_state_starts_after_it()
    {
        Manager.Enter<Home, Curtain>();
        // The dash stands for a null previous type. On the first change there is no state to
        // leave, hence no exit line.
        Assert.Equal(["show", "CHANGE - Home", "enter Home after -", "CHANGED - Home", "hide", "start Home"], _log);

        _log.Clear();
        // The extra argument reaches the constructor of Expedition, next to the list that comes
        // from the container.
        Manager.Enter<Expedition, Curtain>("cave");

        Assert.Equal(
            [
                "show", "CHANGE Home Expedition", "exit Home", "enter Expedition after Home",
                "CHANGED Home Expedition", "hide", "start Expedition",
            ],
            _log);
        Assert.Equal("cave", ((Expedition)Manager.State!).Place);
    }

    [Fact]
    public void A_request_during_a_change_is_refused()
    {
        var curtain = new FlowSource();
        // SlowCurtain takes this source in its constructor, so it must be bound before Enter
        // creates the transition.
        _container.AddInstance(curtain);
        Manager.Enter<Home, SlowCurtain>();
        // During a change the tag carries the name of the transition, and afterwards that of the
        // state.
        Assert.Equal("SlowCurtain", Tag);

        // The curtain is still being shown, so this request comes in mid-change. It is not queued:
        // its flow is complete, and Home is still the state once the curtain's source is released.
        var refused = Manager.Enter<Expedition, Curtain>("cave");
        curtain.TrySetResult();

        Assert.True(refused.IsCompleted);
        Assert.IsType<Home>(Manager.State);
        Assert.Equal("Home", Tag);
        // Nothing stands before the arrow because no state has been entered yet.
        Assert.StartsWith("[GameState] State change while loading:  -> ", Assert.Single(Errors));
    }

    [Fact]
    public void A_failed_change_takes_the_screen_down_reaches_the_caller_and_allows_the_next()
    {
        Manager.Enter<Home, Curtain>();
        _log.Clear();

        // Ruin fails after the curtain has gone up. The screen must come down all the same, and
        // the exception travels in the returned flow; it is neither thrown at this call nor
        // logged.
        var failed = Manager.Enter<Ruin, Curtain>();

        Assert.IsType<InvalidOperationException>(failed.Error);
        Assert.Equal("hide", _log.Last());

        Manager.Enter<Home, Curtain>();
        Assert.Equal("start Home", _log.Last());
        Assert.Empty(Errors);
    }

    private class State(List<string> log) : IGameState
    {
        public Type? ContextType => null;

        public virtual Flow Enter(Type? previousState) => Note($"enter {GetType().Name} after {previousState?.Name ?? "-"}");

        public Flow Exit() => Note($"exit {GetType().Name}");

        public Flow Start() => Note($"start {GetType().Name}");

        private Flow Note(string line)
        {
            log.Add(line);
            return Flow.Completed;
        }
    }

    private sealed class Home(List<string> log) : State(log);

    private sealed class Expedition(List<string> log, string place) : State(log)
    {
        public string Place => place;
    }

    private sealed class Ruin(List<string> log) : State(log)
    {
        /// <summary>
        /// Throws from the call itself instead of returning a failed flow, so the manager has to
        /// turn the exception into the result of its own flow.
        /// </summary>
        public override Flow Enter(Type? previousState) => throw new InvalidOperationException();
    }

    private class Curtain(List<string> log) : IGameStateTransition
    {
        public virtual Flow Show()
        {
            log.Add("show");
            return Flow.Completed;
        }

        public Flow Hide()
        {
            log.Add("hide");
            return Flow.Completed;
        }
    }

    private sealed class SlowCurtain(List<string> log, FlowSource shown) : Curtain(log)
    {
        public override Flow Show() => shown.Flow;
    }

    private sealed class Tags : IDiagnostic
    {
        public string Last { get; private set; } = "";

        public void SetTag(string tag, string value) => Last = value;

        public void SetTags(IReadOnlyDictionary<string, string> tags) => throw new NotSupportedException();
    }

    private sealed class Witness(List<string> log)
    {
        [EventHandler(GameStateEvent.CHANGE)]
        private void OnChange(Type? prevState, Type currState) => log.Add($"CHANGE {prevState?.Name ?? "-"} {currState.Name}");

        [EventHandler(GameStateEvent.CHANGED)]
        private void OnChanged(Type? prevState, Type currState) => log.Add($"CHANGED {prevState?.Name ?? "-"} {currState.Name}");
    }
}
