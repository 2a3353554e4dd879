/*
 * Checks small shared helpers: a one-time callback, hashing, easing curves and a change detector.
 */
using Core.Common;

public sealed class CommonTests
{
    [Fact]
    public void A_disposable_calls_back_once()
    {
        var calls = 0;
        var disposable = new Disposable(() => calls++);

        disposable.Dispose();
        disposable.Dispose();

        Assert.Equal((1, true), (calls, disposable.Disposed));
    }

    [Fact]
    public void Digests_are_lowercase() =>
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", Hash.Compute(""));

    [Fact]
    public void Eases_stay_between_0_and_1()
    {
        Assert.Equal([0, 0.5f, 1], [.. new[] { -1f, 5, 20 }.Select(value => MathAlgorithms.SmoothStep(0, 10, value))]);
        // In the first half the curve is 4x³, so 0.25 gives 0.0625, and 0.75 mirrors it; inputs
        // outside are clamped.
        Assert.Equal(
            [0, 0.0625f, 0.9375f, 1],
            [.. new[] { -1, 0.25f, 0.75f, 2 }.Select(MathAlgorithms.InOutCubic)]);
    }

    [Fact]
    public void A_trigger_starts_from_the_default()
    {
        var trigger = new ValueChangedTrigger<bool>();
        // The first false equals the default and is no change.
        Assert.Equal([false, true, false], [.. new[] { false, true, true }.Select(trigger.Changed)]);
    }
}
