/*
 * Checks how a tween and the flows waiting for it affect each other when a wait is cancelled, the
 * tween is killed or all tweens are killed at once. Start builds a one-second sequence that writes
 * its progress to _value and its callbacks to _calls. The tests move time on with Frames and then
 * compare those two fields with the status of the wait.
 */
using Engine.Motion;

public class TweenWaitTests : LoopFixture
{
    private readonly List<string> _calls = [];
    private float _value;

    [Theory]
    [InlineData(TweenCancelBehaviour.Kill, 5, "", FlowStatus.Succeeded)]
    [InlineData(TweenCancelBehaviour.KillWithCompleteCallback, 10, "call end", FlowStatus.Succeeded)]
    [InlineData(TweenCancelBehaviour.Complete, 10, "end", FlowStatus.Succeeded)]
    [InlineData(TweenCancelBehaviour.CompleteWithSequenceCallback, 10, "call end", FlowStatus.Succeeded)]
    [InlineData(TweenCancelBehaviour.CancelAwait, 5, "", FlowStatus.Canceled)]
    [InlineData(TweenCancelBehaviour.KillAndCancelAwait, 5, "", FlowStatus.Canceled)]
    [InlineData(TweenCancelBehaviour.KillWithCompleteCallbackAndCancelAwait, 10, "call end", FlowStatus.Canceled)]
    [InlineData(TweenCancelBehaviour.CompleteAndCancelAwait, 10, "end", FlowStatus.Canceled)]
    [InlineData(TweenCancelBehaviour.CompleteWithSequenceCallbackAndCancelAwait, 10, "call end", FlowStatus.Canceled)]
    public void A_cancelled_wait_does_to_the_tween_what_was_asked(
        TweenCancelBehaviour behaviour, float value, string calls, FlowStatus status)
    {
        var tween = Start();
        using var cancellation = new CancellationTokenSource();
        var wait = tween.ToFlow(cancellation.Token, behaviour);
        // Thirty frames are half of the one-second tween, so the linear value stands at 5 of 10
        // when the wait is cancelled.
        Frames(30);

        cancellation.Cancel();
        // Cancel alone changes nothing yet, as the tween notices it in the next frame. That frame
        // lets no time pass, so a value of 5 afterwards means stopped or untouched and 10 means
        // brought to its end.
        Assert.False(wait.IsCompleted);
        Frames(1, 0);

        Assert.Equal(status, wait.Status);
        Assert.Equal(value, _value, 3);
        Assert.Equal(calls, string.Join(' ', _calls));
        Assert.Equal(behaviour == TweenCancelBehaviour.CancelAwait, tween.IsAlive);
    }

    [Fact]
    public void A_wait_that_begins_cancelled_ends_the_tween_before_it_moves()
    {
        var tween = Start();
        Assert.Equal(FlowStatus.Canceled, tween.ToFlow(new CancellationToken(true)).Status);
        // _value is still 0 after ten frames, so the tween ended before its first step.
        Frames(10);
        Assert.Equal((false, 0), (tween.IsAlive, _value));
    }

    [Fact]
    public void A_paused_tween_notices_that_its_wait_is_cancelled()
    {
        var tween = Start();
        using var cancellation = new CancellationTokenSource();
        var wait = tween.ToFlow(cancellation.Token);
        tween.IsPaused = true;
        cancellation.Cancel();
        Frames(1);
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void Whoever_ends_a_tween_ends_the_waits_for_it_inside_that_call()
    {
        var tween = Start();
        Await(tween, "first");
        Await(tween, "second");

        tween.Kill();
        // No frame runs after Kill, so both waits must have resumed inside it, in the order they
        // began.
        Assert.Equal(["first", "second"], _calls);

        Await(tween, "late");
        Assert.Equal("late", _calls[^1]);
    }

    [Fact]
    public void Killing_everything_cancels_all_waits_and_spares_what_the_awakened_start()
    {
        var (first, second) = (Start().ToFlow(), Start().ToFlow());
        Tween? next = null;
        // This continuation runs while KillAll is still at work, so the new tween must not fall to
        // the same sweep.
        first.ContinueWith(() => next = Start());

        RunningTweens.Current.KillAll();

        Assert.Equal((FlowStatus.Canceled, FlowStatus.Canceled), (first.Status, second.Status));
        Assert.True(next!.IsAlive);
        // One frame more than the sixty of a full second, so the spared tween ends by itself.
        Frames(61);
        Assert.False(next.IsAlive);
    }

    private Sequence Start() => new Sequence()
        .Append(Tween.Value(0f, 10f, 1, value => _value = value).With(Ease.Linear))
        .Call(() => _calls.Add("call"))
        .OnComplete(() => _calls.Add("end"));

    /// <summary>
    /// Being async void, it returns to the test at the first real wait; for a tween that has
    /// already ended it runs straight through and adds the name at once.
    /// </summary>
    private async void Await(Tween tween, string name)
    {
        await tween;
        _calls.Add(name);
    }
}
