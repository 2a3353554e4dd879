/*
 * Builds sequences out of one-second linear moves, so that the position of the box tells how far a
 * sequence has come. Sixty frames make a second, and the calls made on the way are collected by
 * name in order. The tests cover the placing of parts, completion, repetition, waiting, nesting,
 * and the end of a sequence whose target is gone.
 */
using System.Numerics;
using Engine.Motion;

public class SequenceTests : LoopFixture
{
    private readonly List<string> _calls = [];
    private readonly Transform _box;

    public SequenceTests() => _box = Loop.Scenes.Active.Create("box").Transform;

    [Fact]
    public void Parts_play_one_after_another_together_or_at_their_second()
    {
        // The move and the scale share the first second, the pause lasts until 1.5 s, and the way
        // back until 2.5 s. CallAt counts from the start of the sequence, so "early" comes first
        // although it is added last.
        new Sequence()
            .Append(MoveTo(10))
            .Join(_box.ScaleTo(3, 1).With(Ease.Linear))
            .Wait(0.5f)
            .Call(() => _calls.Add("waited"))
            .Append(MoveTo(0))
            .CallAt(0.25f, () => _calls.Add("early"));

        Frames(30);
        Assert.Equal((5, 2), (Round(_box.LocalPosition.X), Round(_box.LocalScale.X)));
        Assert.Equal(["early"], _calls);

        Frames(60);
        Assert.Equal(["early", "waited"], _calls);
        Assert.Equal(10, _box.LocalPosition.X);

        Frames(30);
        Assert.Equal(5, Round(_box.LocalPosition.X));
    }

    [Fact]
    public void Completing_a_sequence_jumps_to_its_end_through_all_its_calls()
    {
        var sequence = new Sequence().Append(MoveTo(10).OnComplete(() => _calls.Add("there")));
        sequence.Call(() =>
        {
            _calls.Add("call");
            // Completes the sequence from inside a call that the completion below is making. The
            // remaining parts must still run, and each call must be made just once.
            sequence.Kill(complete: true);
        });
        sequence.Append(MoveTo(20)).Call(() => _calls.Add("last")).OnComplete(() => _calls.Add("end"));
        Frames(1);

        sequence.Kill(complete: true);

        Assert.Equal(["there", "call", "last", "end"], _calls);
        Assert.Equal(20, _box.LocalPosition.X);
    }

    /// <summary>
    /// A round lasts 2 s, so 150 frames are half a second into the second one: 5 on a fresh start,
    /// 15 on the way back from 20.
    /// </summary>
    [Theory]
    [InlineData(LoopType.Restart, 5, 20)]
    [InlineData(LoopType.Yoyo, 15, 0)]
    public void A_whole_sequence_can_be_repeated(LoopType type, float inSecondRound, float atEnd)
    {
        new Sequence().Append(MoveTo(10)).Append(MoveTo(20)).Call(() => _calls.Add("call")).Repeat(2, type);

        Frames(150);
        Assert.Equal(inSecondRound, Round(_box.LocalPosition.X));
        Frames(90);
        Assert.Equal(atEnd, _box.LocalPosition.X);
        // With Yoyo the call stands at the turning point and is made once, not again on the way
        // back.
        Assert.Equal(type == LoopType.Yoyo ? 1 : 2, _calls.Count);
    }

    [Fact]
    public void A_part_can_be_awaited_and_ends_with_its_sequence()
    {
        var first = MoveTo(10);
        var second = MoveTo(20);
        var sequence = new Sequence().Append(first).Append(second);
        var (firstWait, secondWait) = (first.ToFlow(), second.ToFlow());

        Frames(70);
        // After 70 frames the first move is over and the second is running, so only the first wait
        // has ended. Killing the sequence then releases the other.
        Assert.Equal((true, false), (firstWait.IsCompleted, secondWait.IsCompleted));

        sequence.Kill();
        Assert.True(secondWait.IsCompleted);
    }

    [Fact]
    public void An_endless_sequence_ends_when_everything_that_it_moves_is_gone()
    {
        var sequence = new Sequence().Append(MoveTo(10)).Wait(0.5f).Call(() => _calls.Add("call")).Repeat(-1);
        Frames(10);
        _box.SceneObject.Destroy();
        Frames(10);
        // The pause and the call have no target of their own and must not keep the sequence alive.
        Assert.False(sequence.IsAlive);
        Assert.Empty(_calls);
    }

    [Fact]
    public void A_sequence_may_hold_another()
    {
        new Sequence()
            .Append(new Sequence().Append(MoveTo(10)).Append(MoveTo(0)).Repeat(2).After(0.5f))
            .Call(() => _calls.Add("end"));

        Frames(60);
        Assert.Equal(5, Round(_box.LocalPosition.X));
        Frames(120);
        Assert.Equal(5, Round(_box.LocalPosition.X));
        Assert.Empty(_calls);
        Frames(90);
        Assert.Equal(["end"], _calls);
    }

    private static float Round(float value) => MathF.Round(value, 2);

    private ValueTween MoveTo(float x) => _box.MoveLocalTo(new Vector3(x, 0, 0), 1).With(Ease.Linear);
}
