/*
 * Checks where a search for the tag Wood leads when water, obstacles or fog cut the wood off. The
 * constructor defines the things by letter; Search then builds a map of three rows, starts the
 * search and compares the open tooltip and the hint with what the case expects. A letter in a row
 * is a cell, so led is a column of the middle row.
 */
using Core.Localization;
using Game.Expedition;
using Game.Expedition.MapTooltips;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

/// <summary>Wood stands where nobody gets to yet, and the player looks for some.</summary>
public sealed class SearchBehindObstaclesTests : MapFixture
{
    public SearchBehindObstaclesTests()
    {
        const string Walk = """
            "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood", "components": [{ "$type": "NavigationRequirement" }]
            """;
        const string Cost = """{ "$type": "InteractionCost", "packs": ["2 Energy"] }""";
        Thing('O', Walk, Cost, "\"Wood\"");
        Thing('N', Walk, Cost + """, { "$type": "MultipleEntity" }""", "\"Wood\"");
        Thing('V', Walk, Cost);
        Thing('C', """
            "size": [2, 1], "isFog": true, "components": [{ "$type": "CloudThreshold", "threshold": 0 }],
            "behaviour": { "$type": "Cloud", "trackingAxialOffset": [-1, 0], "trackingAxialSize": [1, 1] }
            """);
    }

    /// <summary>
    /// In "wZsNswOw" N in column 3 wins, for O in column 6 lies behind water. In "wZsVsVOw" the
    /// nearer V in column 3 is shown, with the hint.
    /// </summary>
    [Theory]
    [InlineData("wZsNswOw", 3, false)]
    [InlineData("wZNVCOsw", 2, false)]
    [InlineData("wZsVsOsw", 3, true)]
    [InlineData("wZsVsVOw", 3, true)]
    [InlineData("wZsVCOsw", 3, true)]
    public void It_leads_to_wood_that_never_runs_out_or_else_to_what_is_in_the_way(string island, int led, bool isToldWhy) =>
        Search("wwwwwwww", island, led, isToldWhy);

    /// <summary>
    /// O in column 5 touches the sand above it, but the fog C, two cells wide from column 4, covers
    /// it.
    /// </summary>
    [Fact]
    public void What_lies_in_fog_is_out_of_reach_even_beside_open_ground() => Search("wwssssss", "wZsVCOsw", led: 3, isToldWhy: true);

    private void Search(string coast, string island, int led, bool isToldWhy)
    {
        Enter(coast, island, "wwwwwwww");
        Assert.True(Get<SearchService>().Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(new SimpleTagSelector("Wood"))));
        Host.Seconds(0.5);
        // Single throws unless exactly one tooltip is open.
        Assert.Equal(At(led, 1), Map.Entities.Single(Get<MapTooltipController>().IsTooltipOpened));
        Assert.Equal(isToldWhy, Host.Shows(Get<ILocalizationManager>().Localize(ExpeditionsInputModule.HINT_UNREACHABLE)));
    }
}
