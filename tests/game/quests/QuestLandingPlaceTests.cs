/*
 * Checks both flights of an item that a quest wants: from the map to the quest's card when it is
 * gained, and from the card to the hut when it is spent. Watch records where flying items are in
 * each frame, and the test compares the first and last place with the expected ends.
 */
using System.Numerics;
using Core.Items;
using Engine.Scenes;
using Game.FlyItems;
using Game.Quests;
using Game.Quests.UI;

/// <summary>An item that no counter shows, but a quest wants.</summary>
public sealed class QuestLandingPlaceTests : MapFixture
{
    private Vector2 Card => Host.PointOf(LoadedScenes.Current.FindAll<QuestWidget>().Single(card => card.IsActiveAndEnabled).SceneObject);

    [Fact]
    public void It_flies_to_the_quests_card_and_from_there_to_the_thing_that_it_is_for()
    {
        Thing(
            'H',
            """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """,
            """{ "$type": "InteractionCost", "packs": ["1 ReefLens", "1 Driftwood1"] }""",
            """ "hut" """);
        Enter("wwwwwww", "wsZHssw", "wwwwwww");
        Story.Add("Hut", """ "task": { "$type": "EntityNotExistTaskConfig", "selector": "hut", "count": 1, "name": "ui.ok", "icon": "items/coin" } """);
        Get<QuestManager>().SetDirty();
        Host.Seconds(6);

        // Column 3 of row 1, "wsZHssw", holds the H.
        var hut = PointOf(3, 1);
        Get<ItemManager>().Apply(new Transaction(
            ConsumablePack.Parse("1 ReefLens"), "test", new LocationTransactionContext(Find('H').WorldPosition)));
        var flight = Watch();
        AssertNear(hut, flight[0]);
        AssertNear(Card, flight[^1]);

        Tap(3, 1);
        Host.Seconds(0.5);
        Host.Tap("Items/ReefLens");
        flight = Watch();
        AssertNear(Card, flight[0]);
        AssertNear(hut, flight[^1]);
    }

    /// <summary>
    /// Allows a distance of up to 60, since the first and last frames seen need not be the exact
    /// ends.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 place) => Assert.InRange(Vector2.Distance(expected, place), 0, 60);

    private List<Vector2> Watch()
    {
        // Places of all active items go into one list, so its ends describe a single flight only
        // while one item flies.
        var places = new List<Vector2>();
        for (var frame = 0; frame < 120; frame++)
        {
            Host.Frames(1);
            places.AddRange(LoadedScenes.Current.FindAll<UIFlyItem>()
                .Where(item => item.IsActiveAndEnabled).Select(item => Host.PointOf(item.View.SceneObject)));
        }

        return places;
    }
}
