/*
 * Checks that scopes lend objects from a pool: disposing a scope resets its object and gives it
 * back, and a later Create lends the same one again. The identities compared here hold only while
 * nobody else draws from the same pool in between.
 */
using System.Diagnostics;
using Core.Common.Scopes;

public sealed class ScopeTests
{
    [Fact]
    public void What_was_lent_comes_back_empty_and_is_lent_again_last_in_first_out()
    {
        List<char> outer, inner;
        using (ListScope<char>.Create(out outer))
        using (ListScope<char>.Create(out inner))
        {
            outer.Add('a');
            inner.Add('b');
            Assert.NotSame(outer, inner);
        }

        using var first = ListScope<char>.Create(out var again);
        using var second = ListScope<char>.Create(out var andAgain);
        // Scopes close in reverse order, inner first, so outer was returned last and is the first
        // to be lent.
        Assert.Same(outer, again);
        Assert.Same(inner, andAgain);
        Assert.Empty(again);
        Assert.Empty(andAgain);
    }

    [Fact]
    public void A_lent_stopwatch_stands_at_zero()
    {
        Stopwatch used;
        using (StopwatchScope.Create(out used))
        {
            // Still running when its scope ends, so it has to be stopped as well as zeroed.
            used.Start();
        }

        using var scope = StopwatchScope.Create(out var stopwatch);
        Assert.Same(used, stopwatch);
        Assert.False(stopwatch.IsRunning);
        Assert.Equal(TimeSpan.Zero, stopwatch.Elapsed);
    }
}
