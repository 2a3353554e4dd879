using Engine.Flows;

namespace Engine.Motion;

public abstract partial class Tween
{
    private List<Waiter>? _waiters;

    internal Action? Completed { get; set; }

    internal Action? Killed { get; set; }

    /// <summary>True for a part of a sequence, or of an animator's state, which moves it.</summary>
    internal bool IsDriven { get; set; }

    /// <summary>
    /// Ends the tween now, and with it everybody's wait for it. Completing it first applies its end values and makes
    /// all calls that were still to come; an endless one ends with its present round.
    /// </summary>
    public void Kill(bool complete = false)
    {
        if (complete && IsAlive)
        {
            JumpToEnd();
        }

        Break(error: null);
    }

    /// <summary>Lets <c>await</c> wait for the tween's end, whoever brings it about.</summary>
    public FlowAwaiter GetAwaiter() => ToFlow().GetAwaiter();

    /// <summary>
    /// A flow that ends with the tween. When the token fires, the tween notices in its next update and does as told.
    /// </summary>
    public Flow ToFlow(
        CancellationToken token = default, TweenCancelBehaviour onCancel = TweenCancelBehaviour.Kill)
    {
        if (token.IsCancellationRequested)
        {
            Obey(onCancel);
            return Flow.FromCanceled(token);
        }

        if (!IsAlive)
        {
            return Flow.Completed;
        }

        var source = new FlowSource();
        (_waiters ??= []).Add(new Waiter(source, token, onCancel));
        return source.Flow;
    }

    /// <summary>Ends the tween where it is; whoever waits for it gets the error or cancellation.</summary>
    internal void Break(Exception? error)
    {
        IsDriven = false;
        End(error);
    }

    private void NoticeCancellation()
    {
        for (var i = 0; i < _waiters?.Count; i++)
        {
            var (source, token, onCancel) = _waiters[i];
            if (!token.IsCancellationRequested)
            {
                continue;
            }

            _waiters.RemoveAt(i--);
            Obey(onCancel);
            if (onCancel >= TweenCancelBehaviour.CancelAwait)
            {
                source.TrySetCanceled(token);
            }
            else
            {
                source.TrySetResult();
            }
        }
    }

    /// <summary>Leaves out the calls of a sequence that are still to come.</summary>
    internal virtual void SkipCalls()
    {
    }

    /// <summary>Ends what belongs to this tween.</summary>
    private protected virtual void EndParts(Exception? error)
    {
    }

    private void Obey(TweenCancelBehaviour behaviour)
    {
        switch (behaviour)
        {
            case TweenCancelBehaviour.CancelAwait:
                return;
            case TweenCancelBehaviour.Kill or TweenCancelBehaviour.KillAndCancelAwait:
                Kill();
                return;
            case TweenCancelBehaviour.Complete or TweenCancelBehaviour.CompleteAndCancelAwait:
                SkipCalls();
                break;
        }

        Kill(complete: true);
    }

    private void JumpToEnd()
    {
        if (Rounds < 0)
        {
            Rounds = Duration > 0 ? (int)(Elapsed / Duration) + 1 : 1;
        }

        GoTo(Length);
    }

    // A part of a sequence can be played again, so its end only ends the waits for it.
    private void End(Exception? error = null)
    {
        if (!IsAlive)
        {
            return;
        }

        if (!IsDriven)
        {
            IsAlive = false;
            Killed?.Invoke();
            EndParts(error);
        }

        if (_waiters is not { } waiters)
        {
            return;
        }

        _waiters = null;
        foreach (var waiter in waiters)
        {
            if (error is null)
            {
                waiter.Source.TrySetResult();
            }
            else
            {
                waiter.Source.TrySetException(error);
            }
        }
    }

    private readonly record struct Waiter(FlowSource Source, CancellationToken Token, TweenCancelBehaviour OnCancel);
}
