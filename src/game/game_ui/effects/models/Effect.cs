/*
 * Carries an effect through its one life, while subclasses supply what is seen. Play and Complete
 * each run a phase and then call Kill, which is the single place where an effect ends and
 * Completion is settled.
 */
namespace Game.Effects.Model;

/// <summary>An effect with something to see.</summary>
public abstract class Effect(EffectKey key) : IEffect
{
    private readonly CancellationTokenSource _localTokenSource = new();
    private readonly FlowSource _completionSource = new();

    public Flow Completion => _completionSource.Flow;

    public bool IsCompleted { get; private set; }

    public EffectKey Key { get; } = key;

    public EffectTarget Target { get; private set; }

    /// <summary>Plays once, from begin to end.</summary>
    public async Flow Play(IEffectInstantiator instantiator, EffectTarget target, CancellationToken token)
    {
        Target = target;
        // An effect killed beforehand, or a token already cancelled, skips the phase but still
        // reaches Kill.
        if (!token.IsCancellationRequested && !IsCompleted)
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(_localTokenSource.Token, token);
            await Run(OnPlay(instantiator, target, either.Token));
        }

        Kill();
    }

    public void Kill()
    {
        if (IsCompleted)
        {
            return;
        }

        // Set before cancelling, because that may resume Play at once, and its own Kill must then
        // return early.
        IsCompleted = true;
        _localTokenSource.Cancel();
        _localTokenSource.Dispose();
        OnKill();
        _completionSource.TrySetResult();
    }

    public async Flow Complete()
    {
        if (!IsCompleted)
        {
            // OnPlay isn't stopped meanwhile; if it ends first, its Kill cancels this phase.
            await Run(OnComplete(_localTokenSource.Token));
        }

        Kill();
    }

    public abstract IEffect SetTarget(EffectTarget target);

    /// <summary>The effect is over when this ends.</summary>
    protected abstract Flow OnPlay(IEffectInstantiator instantiator, EffectTarget target, CancellationToken token);

    /// <summary>What is still to be seen after the effect was asked to end.</summary>
    protected virtual Flow OnComplete(CancellationToken token) => Flow.Completed;

    protected abstract void OnKill();

    /// <summary>
    /// Swallows cancellation and logs other errors, so that the caller goes on to Kill.
    /// </summary>
    private static async Flow Run(Flow phase)
    {
        try
        {
            await phase;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
