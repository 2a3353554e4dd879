/*
 * Checks when the bubbles over things on the map open, give way, take taps and close. The
 * constructor starts one island with two trees, Left and Right, and the tests open bubbles over
 * them through the controller. Opening takes time, so Host.Seconds or Host.Frames must run before
 * its outcome can be seen. The models made here count their taps in _taps, and the scene is
 * searched for FreeTooltip to see whether a bubble is really there.
 */
using Engine.Flows;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.UI;

public sealed class MapTooltipTests : MapFixture
{
    private int _taps;

    public MapTooltipTests() => Enter(
        "wwwwwww",
        "wdsdssw",
        "wsZsssw",
        "wwwwwww");

    private static MapTooltipController Tooltips => Get<MapTooltipController>();

    /// <summary>
    /// Looked up by its cell at every use, so it is null once the tree has been removed from the
    /// map.
    /// </summary>
    private IEntity Left => At(1, 2)!;

    private IEntity Right => At(3, 2)!;

    /// <summary>
    /// Resetting starts the time anew: 4 seconds after it opened, the bubble is still there because
    /// only 2 have passed since the reset; 2 more and it is gone.
    /// </summary>
    [Fact]
    public void The_bubble_that_the_player_asked_for_gives_way_to_the_next_and_goes_in_time()
    {
        Open(Left);
        Host.Seconds(0.3);
        Open(Right);
        Assert.Equal((false, true), (Tooltips.IsTooltipOpened(Left), Tooltips.IsTooltipOpened(Right)));
        Host.Seconds(2);
        Tooltips.ResetTooltip(Right);
        Host.Seconds(2);
        Assert.True(Tooltips.IsTooltipOpened(Right));
        Host.Seconds(2);
        Assert.False(Tooltips.IsTooltipOpened(Right));
        Assert.Null(Host.TryFind("FreeTooltip"));
    }

    /// <summary>
    /// The flag belongs to the bubble that is coming, not to the one that wants its place. Right is
    /// refused at first because Left is still on its way; later Right comes with ignoreOther, so
    /// Left may replace it at once.
    /// </summary>
    [Fact]
    public void While_one_comes_others_are_refused_unless_it_lets_them()
    {
        Open(Left);
        Open(Right);
        Assert.True(Tooltips.IsTooltipOpened(Left));
        Host.Seconds(0.3);

        Open(Right, ignoreOther: true);
        Open(Left);
        Host.Seconds(0.6);
        Assert.True(Tooltips.IsTooltipOpened(Left));
        Assert.NotNull(Host.TryFind("FreeTooltip"));
        Tooltips.CloseActiveTooltip(Left);
        Host.Seconds(0.3);
        Assert.Null(Host.TryFind("FreeTooltip"));
    }

    /// <summary>
    /// After 0.4 seconds the bubble is there to be found but a tap on it does nothing; after 0.8
    /// the tap counts.
    /// </summary>
    [Theory]
    [InlineData(0.4, 0)]
    [InlineData(0.8, 1)]
    public void One_that_opens_by_itself_takes_no_tap_from_a_hand_that_cannot_have_seen_it(double after, int taps)
    {
        Open(Left, ignoreOther: true);
        Host.Seconds(after);
        Host.Tap(Host.PointOf(Host.Find("FreeTooltip/Paper")));
        Host.Seconds(0.3);
        Assert.Equal(taps, _taps);
    }

    /// <summary>
    /// Five seconds are more than a bubble has otherwise. As its time is long over, it closes
    /// within two frames of the lock's release.
    /// </summary>
    [Fact]
    public void A_lock_of_the_tutorial_keeps_it_open_and_its_taps_away()
    {
        Get<UITutorialLocker>().LockedInteractionTooltip = true;
        Open(Left);
        Host.Seconds(5);
        Host.Tap("FreeTooltip/Paper");
        Assert.Equal(0, _taps);
        Assert.True(Tooltips.IsTooltipOpened(Left));
        Get<UITutorialLocker>().LockedInteractionTooltip = false;
        Host.Frames(2);
        Assert.False(Tooltips.IsTooltipOpened(Left));
    }

    /// <summary>
    /// Both calls come before the first bubble is ready, and must still give the same one. It
    /// outlasts the usual time, refuses an ordinary bubble over the same thing and stays after a
    /// tap.
    /// </summary>
    [Fact]
    public void A_permanent_one_is_there_once_and_goes_with_its_thing_or_when_it_is_taken_back()
    {
        var first = Tooltips.OpenPermanentTooltip(Model(), Left.GetPivot(PivotType.Top), Left);
        var second = Tooltips.OpenPermanentTooltip(Model(), Left.GetPivot(PivotType.Top), Left);
        Host.Seconds(5);
        Assert.Same(first.Result, second.Result);
        Open(Left);
        Assert.False(Tooltips.IsTooltipOpened(Left));
        Host.Tap("FreeTooltip/Paper");
        Assert.Equal(1, _taps);
        Assert.True(Tooltips.HasPermanentTooltip(Left));
        Map.RemoveEntity(Left);
        Host.Seconds(0.3);
        Assert.Null(Host.TryFind("FreeTooltip"));

        // Taken back before it has come: there is no bubble to return yet, and none may turn up
        // later.
        Open(Right, isPermanent: true);
        Assert.Null(Tooltips.RemovePermanentTooltip(Right).Result);
        Host.Seconds(0.6);
        Assert.False(Tooltips.HasPermanentTooltip(Right));
        Assert.Null(Host.TryFind("FreeTooltip"));
    }

    /// <summary>
    /// A failed opening must not leave the controller waiting for it, or Left would be refused as
    /// in the case of one still coming.
    /// </summary>
    [Fact]
    public void One_that_cannot_be_made_keeps_no_other_from_coming()
    {
        Host.ExpectError("Nowhere");
        Tooltips.OpenTooltip(new Missing(), Left.GetPivot(PivotType.Top), Left);
        Host.Frames(2);
        Open(Left);
        Assert.True(Tooltips.IsTooltipOpened(Left));
    }

    /// <summary>
    /// The first second lets the opening pass. The least of 20 frames is taken, so a frame that
    /// allocates for some other reason doesn't count, but garbage in every frame would.
    /// </summary>
    [Fact]
    public void An_open_one_waits_without_leaving_garbage()
    {
        Open(Left);
        Host.Seconds(1);
        var least = long.MaxValue;
        for (var i = 0; i < 20; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Host.Frames(1);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal((0, true), (least, Tooltips.IsTooltipOpened(Left)));
    }

    /// <summary>
    /// The action is done at once, so a tap leaves nothing running and only raises the count.
    /// </summary>
    private MapFreeTooltipModel Model() => new(() =>
    {
        _taps++;
        return Flow.Completed;
    });

    /// <summary>
    /// Only asks for the bubble and drops what the call returns; whether it was refused shows in
    /// IsTooltipOpened.
    /// </summary>
    private void Open(IEntity thing, bool isPermanent = false, bool ignoreOther = false) =>
        Tooltips.OpenTooltip(Model(), thing.GetPivot(PivotType.Top), thing, isPermanent, ignoreOther);

    private sealed class Missing() : MapTooltipModel("Assets/GameAssets/Nowhere", null);
}
