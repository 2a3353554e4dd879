/*
 * Checks that SortingSystem hands out sorting orders by which things that stand lower are drawn
 * over those behind them. A test places targets with Stand, lets frames pass so that the system
 * sorts, and compares the results through OrderOf and AssertDrawn. Crowd does the same with a
 * random grid of things and walkers and looks for wrong or flickering pairs. The constructor
 * points the global AssetStore.Current to a temporary folder, and Dispose takes both away again
 * before the base class cleans up.
 */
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

    /// <summary>
    /// The hut's base line runs from -2 to 2 at height 0, so the one at -0.5 is before it and the
    /// one at 0.5 behind. The far one overlaps nothing, so its place among the others is left open;
    /// it just has to get an order of its own. Orders start at 1 and go up by 3.
    /// </summary>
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
        // At x = -2 the fence is at height -1, so -0.4 is behind it although that is lower than
        // the fence's centre. At x = 2 the fence is at height 1, so 0.4 is before it.
        var upperLeft = Stand(-2, -0.4f, a: new Vector2(-0.1f, 0), b: new Vector2(0.1f, 0));
        var lowerRight = Stand(2, 0.4f, a: new Vector2(-0.1f, 0), b: new Vector2(0.1f, 0));
        Frames(1);

        AssertDrawn(upperLeft, fence, lowerRight);
    }

    [Fact]
    public void A_walker_changes_places_with_what_it_passes()
    {
        // The things are 3 apart and 1 wide, so none overlaps another and the walker has just one
        // neighbour to be sorted against.
        var things = Enumerable.Range(0, 30).Select(i => Stand(i * 3, 0)).ToList();
        var walker = Stand(0, 1, movable: true);
        Frames(1);
        AssertDrawn(walker, things[0]);

        walker.Transform.Position = new Vector3(6, -0.5f, 0);
        // Has to be read before the frame passes: with one walker moved among 31 targets, sorting
        // the changes alone must be possible.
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
        // The second lies before the first, the third before the second, and the first before the third.
        Stand(0, 0, width: 20, a: new Vector2(0, 0), b: new Vector2(2, 5));
        // Near x = 2 the first line is at height 5 and this one at about 4, so this one is before
        // it. Near x = 4 this one reaches 8 and the third is at 7. The first ends at 5, below the
        // third, which closes the ring. A width of 20 makes all three overlap, so no order can be
        // right for every pair and the test asks just for distinct ones.
        Stand(0, 0, width: 20, a: new Vector2(1.9f, 4), b: new Vector2(4, 8));
        Stand(0, 0, width: 20, a: new Vector2(3.9f, 7), b: new Vector2(6, 7));
        Frames(1);

        Assert.Equal([1, 4, 7], Shown().Select(OrderOf).Order());
    }

    // Things of all sizes stand on the cells of an island, and people walk between them.
    [Fact]
    public void Nobody_is_ever_drawn_in_the_wrong_order()
    {
        // A fixed seed makes the same crowd and the same walks in each run, so a failure can be
        // repeated.
        Rng.Seed(5);
        var island = new Crowd();
        for (var frame = 0; frame < 300; frame++)
        {
            island.Walk();
            // Happens six times, at frames 25, 75 and so on up to 275, while walkers are between
            // two cells.
            if (frame % 50 == 25)
            {
                island.Replace();
            }

            Frames(1);
            Assert.Equal([], island.FindWrong());
            Assert.Equal([], island.FindFlicker());
        }
    }

    [Fact]
    public void A_place_that_is_built_or_torn_down_is_left_alone()
    {
        // While paused, passing frames leave the order at 0, yet ForceSortAsync sorts all the same
        // and is complete when it returns.
        Sorting.State = SortingSystem.SortingState.Paused;
        var hut = Stand(0, 0);
        var before = Stand(0, -0.5f);
        Frames(2);
        Assert.Equal(0, OrderOf(before));

        Assert.True(Sorting.ForceSortAsync().IsCompleted);
        AssertDrawn(hut, before);

        Sorting.State = SortingSystem.SortingState.Disabled;
        Sorting.Clear();
        // Destroying one target and switching the other off and on while the system is disabled
        // and cleared must leave no error behind once it runs again.
        before.SceneObject.Destroy();
        hut.IsEnabled = false;
        hut.IsEnabled = true;
        Sorting.State = SortingSystem.SortingState.Normal;
        Frames(2);
        Assert.Equal(1, OrderOf(hut));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// OffsetA and OffsetB are the ends of the base line relative to the position; without them it
    /// is level and as wide as the thing. The bounds depend on width alone, so a test can give a
    /// short or slanting line and still decide what overlaps.
    /// </summary>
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

    /// <summary>
    /// A grid on which things claim cells, so that no two stand on the same ground and the right
    /// order of a pair follows from their cells.
    /// </summary>
    private sealed class Crowd
    {
        private const int Side = 24;
        private const int StepsInCell = 8;

        private readonly bool[,] _isTaken = new bool[Side, Side];
        private readonly List<Thing> _things = [];
        /// <summary>
        /// The order in which a pair was first seen overlapping. It is not updated later, so each
        /// frame is compared with that first one.
        /// </summary>
        private readonly Dictionary<(Thing A, Thing B), bool> _orders = [];
        private int _step;

        public Crowd()
        {
            for (var i = 0; i < 120; i++)
            {
                // Every sixth is a walker, 20 of 120 at most. Put may find no room, so the crowd
                // can be smaller.
                Put(new Vector2(Rng.Range(1, 5), Rng.Range(1, 4)), isWalker: i % 6 == 0);
            }
        }

        public void Replace()
        {
            // New things go to the end of the list, so this is the one that has stood longest.
            var gone = _things.Find(thing => !thing.IsWalker)!;
            gone.Target.SceneObject.Destroy();
            _things.Remove(gone);
            Take(gone.Cell, gone.Size, false);
            Put(new Vector2(1, 2), isWalker: false);
        }

        public void Walk()
        {
            var isNewCell = _step++ % StepsInCell == 0;
            foreach (var walker in _things.Where(thing => thing.IsWalker))
            {
                if (isNewCell)
                {
                    // The cell left behind stays claimed until the walker has arrived, eight
                    // frames later. If the walker stood still, Step is zero and this frees its own
                    // cell, which is why the next line claims it again.
                    Take(walker.Cell - walker.Step, Vector2.One, false);
                    Take(walker.Cell, Vector2.One, true);
                    var step = Rng.Range(0, 2) == 0 ? new Vector2(Rng.Range(-1, 2), 0) : new Vector2(0, Rng.Range(-1, 2));
                    // A step of zero finds the walker's own cell taken and therefore stays zero as
                    // well.
                    walker.Step = IsFree(walker.Cell + step, Vector2.One) ? step : Vector2.Zero;
                    walker.Cell += walker.Step;
                    Take(walker.Cell, Vector2.One, true);
                }

                // An eighth is exact in floating point, so after eight frames Place is precisely
                // Cell again.
                walker.Place += walker.Step / StepsInCell;
                walker.Target.Transform.Position = new Vector3(ToWorld(walker.Place), 0);
            }
        }

        /// <summary>Pairs of which the one behind hides the one before it.</summary>
        public IEnumerable<string> FindWrong() =>
            from a in _things
            from b in _things
            where IsBefore(a, b) && !IsBefore(b, a) && a.Target.Rect.Overlaps(b.Target.Rect) && OrderOf(a.Target) < OrderOf(b.Target)
            select $"{a} is hidden by {b}";

        /// <summary>Pairs that stand still and still changed places.</summary>
        public IEnumerable<string> FindFlicker() =>
            from a in _things
            from b in _things
            where !a.IsWalker && !b.IsWalker && a != b && a.Target.Rect.Overlaps(b.Target.Rect)
            let isBefore = OrderOf(a.Target) > OrderOf(b.Target)
            where !_orders.TryAdd((a, b), isBefore) && _orders[(a, b)] != isBefore
            select $"{a} and {b}";

        /// <summary>
        /// A thing is before another if it ends where the other begins, or earlier, along either
        /// axis. The 0.01 forgives rounding.
        /// </summary>
        private static bool IsBefore(Thing a, Thing b) =>
            a.Place.X + a.Size.X <= b.Place.X + 0.01f || a.Place.Y + a.Size.Y <= b.Place.Y + 0.01f;

        /// <summary>
        /// Turns grid into map coordinates: cell (3, 1) becomes (2, 2). A smaller sum of X and Y is
        /// lower on the screen and thus nearer to the front.
        /// </summary>
        private static Vector2 ToWorld(Vector2 cell) => new(cell.X - cell.Y, (cell.X + cell.Y) / 2);

        private void Put(Vector2 size, bool isWalker)
        {
            size = isWalker ? Vector2.One : size;
            // Gives up quietly after 100 cells that do not fit.
            for (var attempt = 0; attempt < 100; attempt++)
            {
                var cell = new Vector2(Rng.Range(0, Side), Rng.Range(0, Side));
                if (!IsFree(cell, size))
                {
                    continue;
                }

                Take(cell, size, true);
                // The left and right corners of the ground it covers: a size of (4, 2) gives (-2,
                // 1) and (4, 2). The line between them is what gets sorted.
                var (left, right) = (ToWorld(new Vector2(0, size.Y)), ToWorld(new Vector2(size.X, 0)));
                var thing = new SceneObject("Thing");
                thing.Transform.Position = new Vector3(ToWorld(cell), 0);
                thing.Add<SpriteRenderer>();
                var target = thing.Add(new SortingTarget
                {
                    Movable = isWalker,
                    OffsetA = left,
                    OffsetB = right,
                    LocalBounds = new Bounds(new Vector2(left.X - 0.8f, 0), new Vector2(right.X + 0.8f, Rng.Range(2, 6f))),
                });
                LoadedScenes.Current.Active.Add(thing);
                _things.Add(new Thing(target, size, isWalker) { Cell = cell, Place = cell });
                return;
            }
        }

        /// <summary>
        /// The limits are checked first, so that _isTaken is not read outside the grid.
        /// </summary>
        private bool IsFree(Vector2 cell, Vector2 size) => cell.X >= 0 && cell.Y >= 0 && cell.X + size.X <= Side && cell.Y + size.Y <= Side
            && Cells(cell, size).All(place => !_isTaken[place.X, place.Y]);

        private void Take(Vector2 cell, Vector2 size, bool isTaken)
        {
            foreach (var (x, y) in Cells(cell, size))
            {
                _isTaken[x, y] = isTaken;
            }
        }

        private static IEnumerable<(int X, int Y)> Cells(Vector2 cell, Vector2 size) =>
            from x in Enumerable.Range((int)cell.X, (int)size.X)
            from y in Enumerable.Range((int)cell.Y, (int)size.Y)
            select (x, y);

        /// <summary>
        /// Has to stay a class without its own equality: it is a key in _orders while Cell, Place
        /// and Step change.
        /// </summary>
        private sealed class Thing(SortingTarget target, Vector2 size, bool isWalker)
        {
            public SortingTarget Target => target;

            public Vector2 Size => size;

            public bool IsWalker => isWalker;

            /// <summary>
            /// The claimed cell. During a step it is already the target, while Place is still on
            /// the way there.
            /// </summary>
            public Vector2 Cell { get; set; }

            public Vector2 Place { get; set; }

            public Vector2 Step { get; set; }

            public override string ToString() => $"{Size} at {Place}";
        }
    }
}
