/*
 * WaitList.Resume asks a wait whether it is over and finishes its flow once the answer is yes or
 * the test throws.
 */
namespace Engine.Flows;

/// <summary>A flow that ends when a frame finds its moment come.</summary>
internal abstract class Wait : Flow
{
    public CancellationTokenRegistration Registration { get; set; }

    public abstract bool IsOver();
}

internal sealed class FrameWait : Wait
{
    /// <summary>
    /// A wait begun in frame 7 holds until frame 8, even if its list is resumed again in frame 7.
    /// </summary>
    private readonly long _begin = Clock.Current.Frame;

    public override bool IsOver() => Clock.Current.Frame > _begin;
}

internal sealed class PhaseWait : Wait
{
    public override bool IsOver() => true;
}

internal sealed class DelayWait(double end) : Wait
{
    public override bool IsOver() => Clock.Current.Time >= end;
}

internal sealed class UnscaledDelayWait(double end) : Wait
{
    public override bool IsOver() => Clock.Current.UnscaledTime >= end;
}

internal sealed class ConditionWait(Func<bool> condition) : Wait
{
    public override bool IsOver() => condition();
}
