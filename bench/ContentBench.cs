/*
 * Writes 100 JSON files with ten configs each to a temporary folder, then times opening an asset
 * store over them, opening the game's own store, and loading all thousand configs by their
 * addresses. The folder is created together with the instance and deleted in Cleanup.
 */
using BenchmarkDotNet.Attributes;
using Engine.Assets;
using Engine.Files;

/// <summary>What it costs at start to list a thousand configs, and to load them all; and to list what the game has.</summary>
public class ContentBench
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content-bench-").FullName;

    [GlobalSetup]
    public void Setup()
    {
        for (var file = 0; file < 100; file++)
        {
            // The `next` links stay within their file and wrap round: in file 3, thing 9 points to
            // "3/0", so the ten form a ring.
            var things = Enumerable.Range(0, 10).Select(i =>
                $$"""{ "$type": "Thing", "$name": "{{i}}", "title": "thing {{i}}", "price": {{i}}, "next": "{{file}}/{{(i + 1) % 10}}", "sizes": [1, 2, 3] }""");
            SafeFile.Write(Path.Combine(_folder, $"{file}.json"), $"[{string.Join(",\n", things)}]");
        }
    }

    [GlobalCleanup]
    public void Cleanup() => Directory.Delete(_folder, recursive: true);

    [Benchmark]
    public AssetStore Open() => new(_folder, typeof(Thing).Assembly);

    [Benchmark]
    public AssetStore Open_the_game() => AssetStore.OfProgram(typeof(Game.GameProgram).Assembly);

    [Benchmark]
    public int Open_and_load_all()
    {
        // A new store for each call, so the figure includes the cost of opening it.
        var assets = Open();
        return assets.Catalogue.Entries.Count(entry => assets.LoadNow<Thing>(entry.Address) is not null);
    }

    public sealed class Thing : ConfigAsset
    {
        private readonly string _title = "";
        private readonly int _price = 0;
        private readonly Thing? _next = null;
        private readonly List<int> _sizes = [];

        /// <summary>
        /// Takes only the title of the next thing. Printing that thing in full would follow the
        /// ring of links without end.
        /// </summary>
        public override string ToString() => $"{_title} {_price} {_next?._title} {_sizes.Count}";
    }
}
