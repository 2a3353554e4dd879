/*
 * Checks who gets the player's attention, and when. Hold blocks it until its result is disposed;
 * Take queues for a turn and completes after a pause in which nothing was held. The turn that Take
 * gives must be disposed as well before the next in line can have one.
 */
using Engine.Flows;
using Game.UI;

public sealed class AttentionTests : GameFixture
{
    private readonly Attention _attention = new();

    [Fact]
    public void Each_waits_for_its_turn_and_for_a_breath()
    {
        Seconds(1);
        var flight = _attention.Hold();
        var (first, second) = (_attention.Take(), _attention.Take());
        Seconds(3);
        Assert.False(first.IsCompleted);
        flight.Dispose();
        // The pause after a release lies between 0.6 s and 0.8 s; the second turn needs the same
        // pause after the first is disposed.
        Seconds(0.6);
        Assert.False(first.IsCompleted);
        Seconds(0.2);
        Assert.Equal((true, false), (first.IsCompleted, second.IsCompleted));
        first.Result.Dispose();
        Seconds(0.8);
        Assert.True(second.IsCompleted);
    }

    [Fact]
    public void What_this_very_frame_has_still_to_show_comes_first()
    {
        Seconds(1);
        var talk = _attention.Take();
        // This Hold comes after Take but within the same frame, and still goes first.
        using var house = _attention.Hold();
        Seconds(2);
        Assert.False(talk.IsCompleted);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Who_always_begins_something_new_on_the_map_hears_of_the_next_quest_all_the_same(bool isWindow, bool isHeard)
    {
        Play(seconds: 15);
        var talk = _attention.Take();
        Play(seconds: 5);
        Assert.False(talk.IsCompleted);
        // Holds follow each other without a gap, so the pause never comes. A waiting Take gets
        // through plain holds between 5 s and 21 s after it was made, but not through windows.
        Play(seconds: 16);
        Assert.Equal(isHeard, talk.IsCompleted);

        void Play(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                using var shown = _attention.Hold(isWindow);
                Seconds(1);
            }
        }
    }

    [Fact]
    public void Who_has_left_lets_the_next_one_go_on()
    {
        Seconds(1);
        using var leaving = new CancellationTokenSource();
        var window = _attention.Hold(isLasting: true);
        var (gone, next) = (_attention.Take(leaving.Token), _attention.Take());
        Seconds(1);
        leaving.Cancel();
        window.Dispose();
        Seconds(1);
        // The canceled waiter stood in front, yet it neither uses up a turn nor counts as waiting.
        Assert.Equal((FlowStatus.Canceled, true, false), (gone.Status, next.IsCompleted, _attention.IsAwaited));
    }

    /// <summary>
    /// Rounded, because a cast alone would lose a frame whenever the product falls just below a
    /// whole number.
    /// </summary>
    private void Seconds(double seconds) => Frames((int)Math.Round(seconds * 60));
}
