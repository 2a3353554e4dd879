/*
 * Exercises the spotlight directly, without a lesson around it. Showing one locks other buttons
 * and, once the hand is there or has been given up, yields a result with two separate steps:
 * HideHand takes away the hand, and Dispose lifts the lock.
 */
using Core.Localization;
using Core.UI.Components;
using Game.Tutorial.Utils;

public sealed class SpotlightTests : HomeFixture
{
    private bool IsToldWhatComesFirst => Host.Shows(Get<ILocalizationManager>().Localize("tutor.lock.hint"));

    [Fact]
    public void What_never_comes_keeps_nobody()
    {
        var light = Get<Spotlight>().Show(this, "Nowhere", "Nowhere", rotation: 0, CancellationToken.None);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
        // Nothing cancels this wait, so the spotlight has to give up on the missing anchor by
        // itself.
        Host.Until(() => light.IsCompleted, seconds: 15);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Hiding_a_hand_that_never_came_takes_nothing_else_away()
    {
        HearPeopleOut();
        Host.Seconds(1);
        var light = Get<Spotlight>().Show(this, "HUD MergeButton", "MergeButtonCenter", rotation: 0, CancellationToken.None, delay: 1);
        // The lock is in force while the delay still holds back the hand, and just then the anchor
        // is taken away.
        Host.Until(() => Host.CanTap("Merge board") && !Host.CanTap("Settings"));
        AnchorManager.Unregister(AnchorManager.GetAnchor("HUD MergeButton"));
        Host.Until(() => light.IsCompleted);
        light.Result.HideHand();
        // Hiding must leave the lock as it is; Settings comes back only with Dispose.
        Assert.True(Host.CanTap("Merge board"));
        light.Result.Dispose();
        Assert.True(Host.CanTap("Settings"));
    }

    [Fact]
    public void Who_wants_something_else_hears_what_comes_first_as_long_as_a_hand_shows_it()
    {
        HearPeopleOut();
        Host.Seconds(1);
        var light = Get<Spotlight>().Show(this, "HUD MergeButton", "MergeButtonCenter", rotation: 0, CancellationToken.None);
        Host.Until(() => light.IsCompleted);
        Host.Tap(Host.PointOf(Host.Find("Settings")));
        Host.Seconds(0.5);
        Assert.True(IsToldWhatComesFirst);
        // Gives the hint time to vanish, so that the later check cannot see the old one.
        Host.Seconds(5);

        light.Result.HideHand();
        Host.Tap(Host.PointOf(Host.Find("Settings")));
        Host.Seconds(0.5);
        Assert.False(IsToldWhatComesFirst);
        light.Result.Dispose();
    }
}
