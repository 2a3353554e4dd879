/*
 * Checks which sets of tags a selector accepts, both for the TagSelector that is loaded from JSON
 * and for the SimpleTagSelector that is built in code.
 */
using Engine.Assets;
using Game.Tags;

public sealed class TagTests : PlayFixture
{
    /// <summary>
    /// Both lists work by "all" unless told otherwise: "b a x" has a and b and passes, while
    /// excluding c and d refuses "c d" but not "c" alone. Case matters, and a selector without
    /// lists accepts everything.
    /// </summary>
    [Theory]
    [InlineData("", "", true)]
    [InlineData("""  "include": ["a", "b"] """, "a", false)]
    [InlineData("""  "include": ["a", "b"] """, "b a x", true)]
    [InlineData("""  "include": ["a", "b"], "includeMatchType": "Any" """, "a", true)]
    [InlineData("""  "include": ["a", "b"], "includeMatchType": "Any" """, "A", false)]
    [InlineData("""  "include": ["a"], "exclude": ["c"] """, "a c", false)]
    [InlineData("""  "exclude": ["c", "d"] """, "c", true)]
    [InlineData("""  "exclude": ["c", "d"] """, "c d", false)]
    [InlineData("""  "exclude": ["c", "d"], "excludeMatchType": "Any" """, "c", false)]
    public void Tags_that_must_be_there_and_tags_that_must_not(string selector, string tags, bool matches)
    {
        Write("Rule", $$"""{ "$type": "Rule", "selector": { {{selector}} } }""");
        Assert.Equal(matches, LoadAnew<Rule>("Rule").Selector.Match(tags.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
    }

    [Fact]
    public void A_simple_selector_needs_one_of_its_tags()
    {
        Assert.True(new SimpleTagSelector("a", "b").Match(["b", "c"]));
        // Without tags it matches nothing, contrary to an empty TagSelector.
        Assert.False(new SimpleTagSelector().Match(["b"]));
    }

    public sealed class Rule : ConfigAsset
    {
        public TagSelector Selector { get; } = new();
    }
}
