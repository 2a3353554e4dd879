/*
 * Builds one master sequence per call to Play, with a move for each request, and returns a flow
 * for the whole. The other overloads end in the one that takes a list. Started masters are
 * remembered in a list, through which Stop and Kill reach them.
 */
using Engine.Motion;

namespace Game.Lerp;

/// <summary>Plays one <see cref="LerpAnimation"/> on several objects at once.</summary>
public sealed class SequenceAnimator : LerpAnimator
{
    private readonly List<Tween> _sequences = [];

    public List<LerpAnimatorData> Data { get; set; } = [];

    public Flow Play(bool local, CancellationToken token = default) => Play(Data, local, token);

    public override Flow Play(LerpAnimatorData request, bool local, CancellationToken token = default) =>
        Play([request], local, token);

    public Flow Play(IReadOnlyList<LerpAnimatorData> requests, bool local, CancellationToken token = default)
    {
        if (Animation is null || requests.Count == 0)
        {
            Log.Warning(Animation is null
                ? "[Lerp Animator] Animation is not set!"
                : "[Lerp Animator] Different amount of sources and targets!");
            return Flow.Completed;
        }

        if (StopPrevious)
        {
            // Earlier motions are brought to their ends before the new moves are created.
            Stop(complete: true);
        }

        var master = new Sequence();
        foreach (var request in requests)
        {
            // Each request draws its own random delay on top of its fixed one: with Delay 0.5,
            // RandomDelay 0.2 and a draw of 0.5, the move starts after 0.6. A negative Delay
            // counts as 0.
            var move = CreateMove(request, local).After(Rng.Value * Animation.RandomDelay);
            master.Insert(Math.Max(0, request.Delay), move);
        }

        _sequences.RemoveAll(static sequence => !sequence.IsAlive);
        _sequences.Add(master);
        return master.ToFlow(token);
    }

    public override void Stop(bool complete)
    {
        // The list is copied and emptied first, so a callback that runs on completion can start or
        // stop motions without disturbing this loop.
        var running = _sequences.ToArray();
        _sequences.Clear();
        foreach (var sequence in running.Reverse())
        {
            sequence.Kill(complete);
        }
    }

    public override void Kill()
    {
        foreach (var sequence in _sequences.ToArray())
        {
            sequence.Kill();
        }
    }

    public override void Dispose()
    {
        Stop(complete: true);
        Animation = null;
        Data = [];
        base.Dispose();
    }
}
