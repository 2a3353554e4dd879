/*
 * Sets up 2,020 objects with sorting targets in the active scene and, apart from them, an R-tree
 * of 10,000 rectangles. It times frames with and without movement, a full sort, and queries on the
 * tree. Setup first provides the config of the sorting system through an asset store of its own,
 * then adds the objects, and runs one frame at the end so that the first sort isn't measured.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Assets;
using Engine.Drawing;
using Engine.Files;
using Engine.Loop;
using Engine.Scenes;
using Game.Expedition.Sorting;
using Game.Expedition.Utilities.RTree;

/// <summary>Draw order on a map with 2,000 objects: at the start, while 20 people walk about, and while nobody does.</summary>
public class SortingBench
{
    private const int Queries = 1000;

    private readonly string _content = Directory.CreateTempSubdirectory("bench-").FullName;
    private readonly HandClock _clock = new();
    private readonly List<Transform> _walkers = [];
    private readonly RTree<int> _tree = new(6);
    private readonly List<int> _found = [];

    [GlobalSetup]
    public void Setup()
    {
        // The file has to be there before the store is opened on the folder in the next line.
        SafeFile.Write(Path.Combine(_content, "Resources/SortingSystem.json"), """{ "$type": "SortingSystem" }""");
        AssetStore.Current = new AssetStore(_content, typeof(SortingSystem).Assembly);
        Clock.Current = _clock;
        Rng.Seed(1);
        for (var i = 0; i < 2020; i++)
        {
            var thing = new SceneObject("Thing");
            thing.Transform.Position = new Vector3(Rng.Range(0, 60f), Rng.Range(0, 30f), 0);
            thing.Add(new SpriteRenderer());
            // The first 2,000 objects are fixed and the last 20 can move; only those are kept in
            // `_walkers`. The target gets its values before its object joins the scene.
            thing.Add(new SortingTarget { Movable = i >= 2000, LocalBounds = new Bounds(new Vector2(-0.8f, -0.4f), new Vector2(0.8f, 1.6f)) });
            LoadedScenes.Current.Active.Add(thing);
            if (i >= 2000)
            {
                _walkers.Add(thing.Transform);
            }
        }

        for (var i = 0; i < 10000; i++)
        {
            _tree.Insert(RandomRect(), i);
        }

        Quiet_frame();
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        LoadedScenes.Current.Active.Clear();
        Directory.Delete(_content, recursive: true);
    }

    [Benchmark]
    public void Quiet_frame()
    {
        _clock.Advance(1 / 60.0);
        GameLoop.Current.RunFrame();
    }

    [Benchmark]
    public void Frame_with_20_walkers()
    {
        foreach (var walker in _walkers)
        {
            // A random step of at most 0.1 on each axis. Positions carry over from call to call,
            // so no two frames sort quite the same picture.
            walker.Position += new Vector3(Rng.Range(-0.1f, 0.1f), Rng.Range(-0.1f, 0.1f), 0);
        }

        Quiet_frame();
    }

    [Benchmark]
    public void Sort_everything() => SortingSystem.Instance!.SortAll();

    [Benchmark]
    public int A_thousand_rectangles_among_10_000()
    {
        // Seeding on each call repeats the same thousand rectangles, so all calls do equal work.
        Rng.Seed(2);
        // Emptied once for each call and not between queries; the list keeps its capacity, so
        // later calls needn't grow it.
        _found.Clear();
        for (var i = 0; i < Queries; i++)
        {
            _tree.GetIntersectedElementsNonAlloc(RandomRect(), _found);
        }

        return _found.Count;
    }

    /// <summary>
    /// Serves for the content of the tree and for the queries: corners within 200 by 100, sides
    /// from 1 to 3.
    /// </summary>
    private static Bounds RandomRect() =>
        Bounds.FromCorner(new Vector2(Rng.Range(0, 200f), Rng.Range(0, 100f)), new Vector2(Rng.Range(1, 3f), Rng.Range(1, 3f)));
}
