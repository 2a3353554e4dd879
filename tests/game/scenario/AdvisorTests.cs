/*
 * Checks how the advisor shows, replaces and withdraws the hands that point at things on a small
 * map. All markers here share one key and so one owner. What the player would see is read from the
 * scene, as the number of active hand objects or a hand's alpha, after giving the game time to
 * move on.
 */
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Location;
using Game.Tags;

public sealed class AdvisorTests : MapFixture
{
    private readonly object _key = new();

    public AdvisorTests() => Enter("ssss", "sdZd", "ssss");

    private static AdvisorController Advisor => Get<AdvisorController>();

    /// <summary>
    /// Counts hands in the printed scene tree and skips those marked as off, so a hand that is kept
    /// but hidden doesn't count.
    /// </summary>
    private int Hands => Host.Tree().Split('\n').Count(line => line.TrimStart().StartsWith("TutorialHandEntity") && !line.Contains("(off)"));

    [Fact]
    public void Each_owner_has_one_pointer_and_gets_another_as_soon_as_the_first_is_sent_away()
    {
        var (first, second) = (Hand(1), Hand(3));
        Advisor.ShowMarker(first);
        Advisor.ShowMarker(second);
        Host.Seconds(1);
        Assert.Equal(1, Hands);
        // The second marker never replaced the first, so hiding it must leave the first one
        // active.
        Advisor.HideMarker(second);
        Assert.True(Advisor.TryGetActiveMarker(_key, out TutorialHandEntityModel? shown));
        Assert.Same(first, shown);

        Advisor.HideMarker(first);
        Advisor.ShowMarker(Hand(3));
        Host.Seconds(1);
        Assert.Equal(1, Hands);
        // The marker shown last was created in passing, so it has to be fetched before it can be
        // hidden.
        Advisor.TryGetActiveMarker(_key, out shown);
        Advisor.HideMarker(shown);
        Host.Seconds(1);
        Assert.Equal(0, Hands);
    }

    [Fact]
    public void A_hand_goes_for_good_only_when_the_thing_that_it_means_has_been_dealt_with()
    {
        var (meant, other) = (Map.GetEntity(1)!, Map.GetEntity(3)!);
        Advisor.ShowMarker(new TutorialHandEntityModel(_key, new OnlyThese([.. meant.Tags]), meant.GetPivot(PivotType.Middle), hard: true));
        Host.Seconds(1);
        var alpha = () => Host.Find("TutorialHandEntity (1)").Get<Engine.Ui.CanvasGroup>()!.Alpha;
        Assert.Equal(1, alpha());
        // A tap alone hides the hand only for a while: it is back after 3.2 seconds. After the
        // interaction it is still gone at 4 seconds, well past that time.
        Get<Core.Events.EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, meant));
        Assert.Equal(0, alpha());
        Host.Seconds(3.2);
        Assert.Equal(1, alpha());
        Get<Core.Events.EventDispatcher>().Dispatch(new EntityEvent(EntityEvent.INTERACTION, meant));
        Host.Seconds(4);
        Assert.Equal(0, alpha());
        Assert.NotSame(meant, other);
    }

    private TutorialHandEntityModel Hand(int thing) => new(_key, Map.GetEntity(thing)!.GetPivot(PivotType.Middle), hard: true);

    private sealed class OnlyThese(string[] tags) : ITagSelector
    {
        /// <summary>
        /// Compares order and number too, so only the very same list of tags matches.
        /// </summary>
        public bool Match(IReadOnlyCollection<string> others) => tags.SequenceEqual(others);
    }
}
