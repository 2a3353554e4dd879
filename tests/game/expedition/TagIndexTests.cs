/*
 * Checks that finding things by tag through the map gives the same result as matching each thing,
 * and that a waiting quest task does not look at more things than it must. The first test changes
 * the map at random and compares both ways after each change. The second counts calls of Match
 * through CountingSelector. Rules and CountingSelector are created from the configuration that the
 * tests write, by the names in "$type".
 */
using Engine.Assets;
using Game.Expedition.Entities;
using Game.Location;
using Game.Quests;
using Game.Tags;
using Shared.TaskUtils;

/// <summary>Who looks for things by their tags finds the right ones, without looking at all others.</summary>
public sealed class TagIndexTests : MapFixture
{
    private static readonly string[] s_tags = ["a", "b", "c", "x", "nowhere"];

    public TagIndexTests()
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"a\"");
        Thing('B', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"b\", \"a\"");
    }

    [Fact]
    public void Whatever_comes_goes_and_moves_every_selector_picks_what_a_look_at_each_thing_does()
    {
        var random = new Random(13);
        // One selector for each of the 200 turns. Every fourth turn takes a SimpleTagSelector
        // instead.
        Write("Test/Rules", $$"""{ "$type": "Rules", "selectors": [{{string.Join(",\n", Enumerable.Range(0, 200).Select(_ => RandomSelector(random)))}}] }""");
        Enter("wwwwwwww", "wsssdssw", "wsAsBssw", "wZsssssw", "wwwwwwww");
        var selectors = AssetStore.Current.LoadNow<Rules>("Test/Rules")!.Selectors;
        var found = 0;
        for (var turn = 0; turn < 200; turn++)
        {
            var things = Map.Entities.Where(entity => entity.EntityConfig.Id is "A" or "B" or "d").ToArray();
            var cell = new AxialPosition(random.Next(1, 7), random.Next(1, 4));
            // Below five things one is always added, so that there is something to remove or move.
            // Otherwise a third of the turns add, a third remove and a third move.
            if (things.Length < 5 || random.Next(3) == 0)
            {
                var view = random.GetItems(["A", "B", "d"], 1)[0];
                var record = new EntityRecord(random.Next(1000, int.MaxValue), "Test/Views/" + view, cell, Pick(random));
                Map.CreateEntityAsync(record).SafeForget();
            }
            else if (random.Next(2) == 0)
            {
                Map.RemoveEntity(random.GetItems(things, 1)[0]);
            }
            else
            {
                Map.SetPosition(random.GetItems(things, 1)[0], cell, updateWorldPosition: true);
            }

            var selector = turn % 4 == 0 ? new SimpleTagSelector(Pick(random)) : selectors[turn];
            // The slow way serves as the measure. It is ordered by InstanceId because GetEntities
            // has to return that order too.
            var expected = Map.Entities.Where(entity => selector.Match(entity.Tags)).OrderBy(entity => entity.InstanceId).ToArray();
            Assert.Equal(expected, Map.GetEntities(selector, isReachable: false));
            found += expected.Length;
        }

        // Guards against a run in which nearly all comparisons were between empty lists.
        Assert.True(found > 200);
    }

    [Fact]
    public void A_task_looks_only_at_things_of_its_kind_when_one_goes_and_at_none_while_nothing_happens()
    {
        Enter([.. Enumerable.Repeat("dddddddddddddddddddd", 10), "sAsAsAsssZssssssssss"]);
        Story.Add("Many", """
            "task": { "$type": "EntityNotExistTaskConfig", "selector": { "$type": "CountingSelector", "selector": "a" }, "count": 3 }
            """);
        Get<QuestManager>().SetDirty();
        Host.Seconds(2);
        // Looks made while the task started do not count.
        CountingSelector.Looks = 0;
        Host.Seconds(2);
        Assert.Equal(0, CountingSelector.Looks);
        Map.RemoveEntity(At(0, 5)!);
        // The thing that went is one of 200 without the tag, and it alone is looked at.
        Assert.Equal(1, CountingSelector.Looks);
        Map.RemoveEntity(At(1, 0)!);
        // The counter runs on: one look from before, one at the A that went and two at those left.
        Assert.Equal(1 + 1 + 2, CountingSelector.Looks);
    }

    private static string RandomSelector(Random random) => $$"""
        {
          "$type": "TagSelector",
          "include": {{Json(Pick(random))}}, "includeMatchType": "{{random.GetItems(["All", "Any"], 1)[0]}}",
          "exclude": {{Json(Pick(random))}}, "excludeMatchType": "{{random.GetItems(["All", "Any"], 1)[0]}}"
        }
        """;

    /// <summary>
    /// Draws none, one or two tags, and the same one may come twice, so empty and repeated lists
    /// are tried as well.
    /// </summary>
    private static string[] Pick(Random random) => random.GetItems(s_tags, random.Next(3));

    private static string Json(string[] tags) => $"[{string.Join(',', tags.Select(tag => $"\"{tag}\""))}]";

    public sealed class Rules : ConfigAsset
    {
        public IReadOnlyList<ITagSelector> Selectors { get; } = [];
    }

    public sealed class CountingSelector : ITagSelector
    {
        private readonly ITagSelector _selector = null!;

        /// <summary>
        /// Static because the instance is created from configuration and the test has no reference
        /// to it.
        /// </summary>
        public static int Looks { get; set; }

        /// <summary>
        /// Handed on unchanged, so that whoever reads it sees the same tags as with the inner
        /// selector.
        /// </summary>
        public IReadOnlyList<string>? AnyOf => _selector.AnyOf;

        public bool Match(IReadOnlyCollection<string> tags)
        {
            Looks++;
            return _selector.Match(tags);
        }
    }
}
