/*
 * Checks whom a search for Wood picks and how the camera, the tooltip and an arrow lead the player
 * there. The constructor lays out one map with four kinds of wood, and the tests remove the best
 * one step by step to see what comes next. Rows are given from top to bottom while At counts them
 * from the bottom, so the row with the wood is row 2.
 */
using Game.Expedition.MapTooltips;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Location.CameraControl;
using Game.Search;
using Game.Tags;

/// <summary>How players are led to what they look for.</summary>
public sealed class SearchEntityTests : MapFixture
{
    private const string Picture = """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """;
    private const string Cost = """{ "$type": "InteractionCost", "packs": ["2 Energy"] }""";

    public SearchEntityTests()
    {
        // L needs level 9 and so cannot be had yet. Cost opens the component list, and what is
        // appended to it has to begin with a comma.
        Thing('L', Picture, Cost + """, { "$type": "InteractionRequirement", "requirements": [{ "$type": "RequirementLevelReached", "level": 9, "value": true }] }""", "\"Wood\"");
        Thing('O', Picture, Cost, "\"Wood\"");
        Thing('M', Picture, Cost + """, { "$type": "MultipleEntity" }, { "$type": "SearchPriority", "priority": 3 }""", "\"Wood\"");
        Thing('N', Picture, Cost + """, { "$type": "MultipleEntity" }, { "$type": "SearchPriority", "priority": 7 }""", "\"Wood\"");
        Enter(
            "wwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwww",
            "wsOsMsssssssssssssLsNssssssssssssssw",
            "wsssssssssssssssssZssssssssssssssssw",
            "wwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwww");
    }

    private static MapTooltipController Tooltips => Get<MapTooltipController>();

    [Fact]
    public void The_best_thing_comes_into_sight_and_offers_itself_and_what_cannot_be_had_yet_is_pointed_at()
    {
        var (open, locked, inexhaustible) = (At(2, 2)!, At(18, 2)!, At(20, 2)!);
        var start = Get<CameraController>().TargetWorldPosition;
        // Without Highlight the search still reports success, but neither camera nor tooltip may
        // react.
        Assert.True(Search(new SearchEntityStrategyContext { Highlight = false }));
        Host.Seconds(0.5);
        Assert.Equal((start, false), (Get<CameraController>().TargetWorldPosition, Tooltips.IsTooltipOpened(open)));

        Assert.True(Search());
        Host.Seconds(0.5);
        Assert.True(Tooltips.IsTooltipOpened(open));
        // O is in column 2, far to the left, so the camera has to move to a smaller X.
        Assert.InRange(Get<CameraController>().TargetWorldPosition.X, float.MinValue, start.X - 0.5f);
        Assert.Null(Host.TryFind("MapArrow"));

        Map.RemoveEntity(open);
        Assert.True(Search());
        Host.Seconds(0.5);
        // What is locked gets an arrow instead of a tooltip, and the arrow is gone again 4.5
        // seconds after the search.
        Assert.False(Tooltips.IsTooltipOpened(locked));
        Assert.NotNull(Host.TryFind("MapArrow"));
        Host.Seconds(4);
        Assert.Null(Host.TryFind("MapArrow"));

        Map.RemoveEntity(locked);
        Assert.True(Search());
        Host.Seconds(0.5);
        // Of the two that never run out, N with priority 7 is offered and not M with priority 3.
        Assert.True(Tooltips.IsTooltipOpened(inexhaustible));
    }

    [Fact]
    public void The_price_there_waits_until_the_player_turns_to_something_else()
    {
        var (found, other) = (At(2, 2)!, At(4, 2)!);
        Assert.True(Search());
        Host.Seconds(10);
        Assert.True(Tooltips.IsTooltipOpened(found));

        Tap(4, 2);
        Host.Seconds(1);
        Assert.True(Tooltips.IsTooltipOpened(other));
        // A tooltip opened by a tap closes by itself within four seconds, unlike the one from the
        // search, which is still open after ten.
        Host.Seconds(3);
        Assert.Null(Tooltips.ActiveTarget);
    }

    [Fact]
    public void Nothing_happens_when_there_is_no_such_thing() =>
        Assert.False(Get<SearchService>().Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(new SimpleTagSelector("Gold"))));

    private static bool Search(ISearchContext? context = null) =>
        Get<SearchService>().Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(new SimpleTagSelector("Wood")), context);
}
