using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Files;
using Engine.Scenes;
using Game.Expedition.Sorting;

public sealed class SortingTests : GameFixture
{
    private readonly string _content = Directory.CreateTempSubdirectory("sorting-test-").FullName;

    public SortingTests()
    {
        SafeFile.Write(Path.Combine(_content, "Resources/SortingSystem.json"), """{ "$type": "SortingSystem" }""");
        AssetStore.Current = new AssetStore(_content, typeof(SortingSystem).Assembly);
    }

    private static SortingSystem Sorting => SortingSystem.Instance!;

    public override void Dispose()
    {
        AssetStore.Current = null!;
        Directory.Delete(_content, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void Who_stands_lower_is_drawn_over_what_it_covers()
    {
        var hut = Stand(0, 0, width: 4);
        var far = Stand(20, -5);
        var before = Stand(0, -0.5f);
        var behind = Stand(0.5f, 0.5f);
        Frames(1);

        AssertDrawn(behind, hut, before);
        Assert.Equal([1, 4, 7, 10], new[] { hut, far, before, behind }.Select(OrderOf).Order());
    }

    [Fact]
    public void Beside_a_slanting_fence_the_side_counts_and_not_the_height()
    {
        // It runs from the lower left to the upper right.
        var fence = Stand(0, 0, width: 6, a: new Vector2(-3, -1.5f), b: new Vector2(3, 1.5f));
        var upperLeft = Stand(-2, -0.4f, a: new Vector2(-0.1f, 0), b: new Vector2(0.1f, 0));
        var lowerRight = Stand(2, 0.4f, a: new Vector2(-0.1f, 0), b: new Vector2(0.1f, 0));
        Frames(1);

        AssertDrawn(upperLeft, fence, lowerRight);
    }

    [Fact]
    public void A_walker_changes_places_with_what_it_passes()
    {
        var things = Enumerable.Range(0, 30).Select(i => Stand(i * 3, 0)).ToList();
        var walker = Stand(0, 1, movable: true);
        Frames(1);
        AssertDrawn(walker, things[0]);

        walker.Transform.Position = new Vector3(6, -0.5f, 0);
        Assert.True(Sorting.CanSortOnlyChanges);
        Frames(1);
        AssertDrawn(things[2], walker);

        walker.Transform.Position = new Vector3(6, 0.5f, 0);
        Frames(1);
        AssertDrawn(walker, things[2]);
    }

    [Fact]
    public void Those_that_lie_in_a_ring_still_get_an_order_each()
    {
        // Each long line passes before one of the others and behind the next.
        Stand(0, 0, width: 9, a: new Vector2(-3, -1), b: new Vector2(1, 1));
        Stand(0, 0, width: 9, a: new Vector2(0, 1.2f), b: new Vector2(3, -1));
        Stand(0, 0, width: 9, a: new Vector2(-3, 0), b: new Vector2(3, -1.5f));
        Frames(1);

        Assert.Equal([1, 4, 7], Shown().Select(OrderOf).Order());
    }

    // Whoever comes in a random order, walks about and goes again: after each frame, everyone is drawn right.
    [Fact]
    public void Nobody_is_ever_drawn_in_the_wrong_order()
    {
        Rng.Seed(5);
        var walkers = new List<SortingTarget>();
        for (var i = 0; i < 300; i++)
        {
            // Flat lines can't lie in a ring.
            var stander = Stand(Rng.Range(0, 30f), Rng.Range(0, 30f), width: Rng.Range(1, 3f), movable: i % 10 == 0);
            if (stander.Movable)
            {
                walkers.Add(stander);
            }
        }

        for (var frame = 0; frame < 200; frame++)
        {
            foreach (var walker in walkers.Where(_ => Rng.Value < 0.2f))
            {
                walker.Transform.Position += new Vector3(Rng.Range(-1, 1f), Rng.Range(-1, 1f), 0);
            }

            if (frame % 50 == 25)
            {
                Shown().First(target => !target.Movable).SceneObject.Destroy();
                Stand(Rng.Range(0, 30f), Rng.Range(0, 30f));
            }

            Frames(1);
            AssertAllDrawnRight();
        }
    }

    [Fact]
    public void A_place_that_is_built_or_torn_down_is_left_alone()
    {
        Sorting.State = SortingSystem.SortingState.Paused;
        var hut = Stand(0, 0);
        var before = Stand(0, -0.5f);
        Frames(2);
        Assert.Equal(0, OrderOf(before));

        Assert.True(Sorting.ForceSortAsync().IsCompleted);
        AssertDrawn(hut, before);

        Sorting.State = SortingSystem.SortingState.Disabled;
        Sorting.Clear();
        before.SceneObject.Destroy();
        hut.IsEnabled = false;
        hut.IsEnabled = true;
        Sorting.State = SortingSystem.SortingState.Normal;
        Frames(2);
        Assert.Equal(1, OrderOf(hut));
        Assert.Empty(Errors);
    }

    private static SortingTarget Stand(
        float x, float y, float width = 1, bool movable = false, Vector2? a = null, Vector2? b = null)
    {
        var thing = new SceneObject($"{x} {y}");
        thing.Transform.Position = new Vector3(x, y, 0);
        thing.Add<SpriteRenderer>();
        var target = thing.Add(new SortingTarget
        {
            Movable = movable,
            OffsetA = a ?? new Vector2(width / -2, 0),
            OffsetB = b ?? new Vector2(width / 2, 0),
            LocalBounds = new Bounds(new Vector2(width / -2, -1), new Vector2(width / 2, 2)),
        });
        LoadedScenes.Current.Active.Add(thing);
        return target;
    }

    private static IEnumerable<SortingTarget> Shown() =>
        LoadedScenes.Current.Active.Roots.Select(root => root.SceneObject.Get<SortingTarget>()!);

    private static int OrderOf(SortingTarget target) => target.Renderer!.SortingOrder;

    private static void AssertDrawn(params SortingTarget[] fromBackToFront) =>
        Assert.Equal(fromBackToFront, fromBackToFront.OrderBy(OrderOf));

    private static void AssertAllDrawnRight()
    {
        var targets = Shown().OrderBy(OrderOf).ToList();
        for (var i = 0; i < targets.Count; i++)
        {
            for (var j = 0; j < i; j++)
            {
                Assert.True(SortingTarget.CompareIsoSorters(targets[i], targets[j]) >= 0, $"{targets[i].SceneObject.Name} {targets[j].SceneObject.Name}");
            }
        }
    }
}
