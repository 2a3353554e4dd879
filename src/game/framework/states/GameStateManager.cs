/*
 * Runs changes of state one at a time. Enter creates the state and its transition, and Change
 * covers the screen, lets Replace swap the states and uncovers it again. Start follows only after
 * that. CHANGE goes out before the old state exits, CHANGED once the new one is entered, and
 * FAILED if covering or swapping throws.
 */
using Core.Diagnostic;
using Game.UI;

namespace Core.GameState;

public sealed class GameStateManager : IGameStateManager
{
    private const string StateTag = "MState";

    private IGameStateTransition? _transition;
    /// <summary>
    /// False while the current state is being entered, and still false if that has failed; Leave
    /// then forgives errors of its Exit.
    /// </summary>
    private bool _isEntered;

    // Of the screen behind which a change has failed.
    private Flow _farewell = Flow.Completed;

    public IGameState? State { get; private set; }

    [Inject]
    private Container Instantiator { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private GameStateHolder StateHolder { get; set; } = null!;

    [Inject]
    private IDiagnostic Diagnostic { get; set; } = null!;

    [Inject(Optional = true)]
    private Attention? Attention { get; set; }

    public async Flow Enter<TState, TTransition>(params object?[] dependencies)
        where TState : class, IGameState
        where TTransition : class, IGameStateTransition
    {
        // A refused request is logged and ends normally, so the caller sees no exception.
        if (_transition is not null)
        {
            Log.Error($"[GameState] State change while loading: {State?.GetType()} -> {typeof(TState)}");
            return;
        }

        var state = Instantiator.Create<TState>(dependencies);
        await Change(state, Instantiator.Create<TTransition>());
        await state.Start();
    }

    private async Flow Change(IGameState next, IGameStateTransition transition)
    {
        using var journey = Attention?.Hold(isLasting: true);
        // Set before the first await, so that a request arriving while the screen comes up is
        // already refused.
        _transition = transition;
        Diagnostic.SetTag(StateTag, transition.GetType().Name);
        try
        {
            // Its place is taken until it has gone.
            await Flow.WhenAny(_farewell);
            await transition.Show();
            await Replace(next);
        }
        catch
        {
            // The player must not be left behind a screen that nobody takes down any more.
            EndChange();
            // Not awaited, so the error reaches the caller without delay; the next change waits
            // for this flow before showing its own screen.
            _farewell = transition.Hide();
            _farewell.SafeForget();
            Dispatcher.Dispatch(new GameStateEvent(GameStateEvent.FAILED, StateHolder.PrevState, next.GetType()));
            throw;
        }

        try
        {
            await transition.Hide();
        }
        finally
        {
            // Runs even if hiding throws, so later requests are accepted. The new state then stays
            // current, but its Start isn't called.
            EndChange();
        }
    }

    private async Flow Replace(IGameState next)
    {
        var previous = State?.GetType();
        Dispatcher.Dispatch(new GameStateEvent(GameStateEvent.CHANGE, previous, next.GetType()));
        if (State is not null)
        {
            await Leave(State);
        }

        StateHolder.PrevState = previous;
        StateHolder.CurrState = next.GetType();
        // Assigned before Enter: if that throws, the half-built state is the current one, and the
        // next change calls its Exit.
        State = next;
        _isEntered = false;
        await next.Enter(previous);
        _isEntered = true;
        Dispatcher.Dispatch(new GameStateEvent(GameStateEvent.CHANGED, StateHolder.PrevState, StateHolder.CurrState));
    }

    private async Flow Leave(IGameState state)
    {
        try
        {
            // A fault of a fully entered state passes through: Replace stops and State remains the
            // old one.
            await state.Exit();
        }
        catch (Exception error) when (!_isEntered)
        {
            // What could only be built in part may not come apart cleanly, and must not keep the player.
            Log.Warning($"[GameState] {state.GetType().Name}, which was never entered, is left with a fault: {error}");
        }
    }

    private void EndChange()
    {
        _transition = null;
        Diagnostic.SetTag(StateTag, State?.GetType().Name ?? "");
    }
}
