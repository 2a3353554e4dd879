using Engine.Motion;

namespace Game.Lerp;

/// <summary>Plays a <see cref="LerpAnimation"/>: flies one object to a target that may move.</summary>
public partial class LerpAnimator : IDisposable
{
    private Tween? _animator;

    public LerpAnimation? Animation { get; set; }

    /// <summary>Whether a new motion first brings the running one to its end.</summary>
    public bool StopPrevious { get; set; } = true;

    /// <summary>
    /// Flies as asked. A cancelled token stops the object where it is, and the flow then ends normally; cancelled from
    /// the start, nothing moves and the flow is cancelled.
    /// </summary>
    public virtual Flow Play(LerpAnimatorData request, bool local, CancellationToken token = default)
    {
        if (Animation is null)
        {
            Log.Warning("[Lerp Animator] Animation is not set!");
            return Flow.Completed;
        }

        if (StopPrevious)
        {
            Stop(complete: true);
        }

        var move = CreateMove(request, local);
        var delay = request.Delay + (Rng.Value * Animation.RandomDelay);
        _animator = new Sequence().Wait(Math.Max(0, delay)).Append(move);
        return _animator.ToFlow(token);
    }

    /// <summary>Ends the motion; completed, the object first jumps to its end.</summary>
    public virtual void Stop(bool complete) => _animator?.Kill(complete);

    /// <summary>Ends the motion where it is.</summary>
    public virtual void Kill() => _animator?.Kill();

    public virtual void Dispose()
    {
        Stop(complete: true);
        _animator = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>The motion itself, without delays. It starts from where the object is now.</summary>
    private protected Tween CreateMove(LerpAnimatorData request, bool local)
    {
        var animation = Animation!;
        var start = AnimationData.Of(request.Source, local);
        var duration = GetDuration(request.Source, request.Target) + (Rng.Value * animation.RandomAdditionalDuration);
        return Tween.Value(0f, 1f, duration, Move)
            .With(animation.Easing)
            .OnComplete(() => request.Callback?.Invoke());

        void Move(float way) =>
            Animate(Sample(start, request.TargetToAnimationData(local), way), request.Source, local);
    }
}
