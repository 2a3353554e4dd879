/*
 * Checks the tags, locks, pivots and cells of an obstacle that is two cells wide and three high,
 * with its lowest corner at (3, 1). The constructor declares the kind, enters the map and keeps
 * the entity in _thing, anew for each test. The tests then question it directly after changes
 * through the record or Deserialize.
 */
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Location;
using Shared.TaskUtils;

/// <summary>What a thing of the map knows about itself.</summary>
public sealed class EntityTests : MapFixture
{
    private readonly Entity _thing;

    public EntityTests()
    {
        Thing('T', """ "behaviour": { "$type": "Obstacle" }, "size": [2, 3], "picture": "map/objects/bush" """, tags: """ "a", "b" """);
        Enter("wwwwwww", "wsssssw", "wsssssw", "wZsTssw", "wwwwwww");
        _thing = (Entity)At(3, 1)!;
    }

    [Fact]
    public void Its_tags_are_those_of_its_kind_and_then_its_own()
    {
        Map.CreateEntityAsync(new EntityRecord(9, "Test/Views/T", new AxialPosition(2, 1), ["x", "x", "a"])).SafeForget();
        var thing = Map.GetEntity(9)!;
        // Tags keeps duplicates and puts those of the kind first. Serialize gives the entity's
        // own, each once, and keeps the a although the kind has it too.
        Assert.Equal(["a", "b", "x", "x", "a"], thing.Tags);
        Assert.Equal(["x", "a"], thing.Serialize(Map).Tags);
        Assert.Equal((new AxialPosition(2, 1), Map.GetWorldPosition(new(2, 1))), (thing.AxialPosition, thing.WorldPosition));
    }

    [Fact]
    public void The_story_locks_and_unlocks_it()
    {
        var context = Get<IExpeditionContext>();
        Assert.False(_thing.IsLocked(context));
        // From here the record knows _thing by the number 9. An entry there outweighs the locked
        // flag, and a lock added after an unlock wins.
        _thing.Deserialize(new EntityRecord(9, "", new AxialPosition(3, 1), locked: true), Map);
        Assert.True(_thing.IsLocked(context));
        Record.AddUnlockedEntities(9);
        Assert.False(_thing.IsLocked(context));
        Record.AddLockedEntities(9);
        Assert.True(_thing.IsLocked(context));
    }

    [Fact]
    public void It_has_a_point_for_everything_that_hangs_on_it()
    {
        foreach (var type in new[] { PivotType.Top, PivotType.Middle, PivotType.Timer, PivotType.Hint })
        {
            Assert.True(_thing.TryGetPivot(type, out var pivot));
            Assert.True(pivot.WorldPosition.Y > _thing.WorldPosition.Y);
        }

        Assert.Equal(_thing.WorldPosition, _thing.GetPivot(PivotType.BottomRight).WorldPosition);
    }

    [Fact]
    public void Its_cells_are_counted_from_the_lowest_corner()
    {
        // The cells run through y before x moves on. The centre (4, 2) is the corner plus half the
        // size, rounded down: 3 + 2 / 2 and 1 + 3 / 2.
        AxialPosition[] cells = [new(3, 1), new(3, 2), new(3, 3), new(4, 1), new(4, 2), new(4, 3)];
        Assert.Equal(cells, Map.GetAxialPositions(_thing));
        Assert.False(_thing.TryGetAxialPositionPassable(new(2, 1), new(3, 1), out _));
        Assert.False(_thing.TryGetAxialPositionPassable(new(5, 1), new(3, 1), out _));
        Assert.Equal(new(4, 2), _thing.AxialCenterPosition());
    }
}
