/*
 * Fills a profile with a pack of every item and 250 full boards, and times copying it, reading it
 * from text and writing it to a stream in memory. Setup calls Write once itself and decodes the
 * result into the text that Read parses, so reading and writing deal with the same data. The
 * reader comes from a container that already holds the two migrations.
 */
using BenchmarkDotNet.Attributes;
using Core.Items;
using Core.JsonCore;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Files;
using Engine.Injection;
using Game.Kovra;
using Game.Location;
using Game.Merge.Data;
using Newtonsoft.Json;

/// <summary>
/// What a profile of 3 MB costs: copying it holds up a frame, reading it is part of the start, writing it holds up nobody.
/// </summary>
public class ProfileBench
{
    private const int Boards = 250;

    /// <summary>
    /// Runs when the instance is created, before Setup, so `AssetStore.Current` must be set by
    /// then. FullBoard needs at least 63 items in this array.
    /// </summary>
    private readonly ItemReference[] _items =
        [.. AssetStore.Current.Catalogue.Entries.Where(entry => entry.Type == typeof(Item)).Select(entry => new ItemReference(entry.Guid))];

    private readonly MemoryStream _file = new();

    private Profile _profile = null!;
    private string _text = null!;
    private ProfileReader _reader = null!;

    [GlobalSetup]
    public void Setup()
    {
        _profile = new Profile("bench");
        var items = _profile.Get<ItemProfile>();
        foreach (var item in _items)
        {
            items.Create(typeof(ConsumablePack), item)!.Apply(new ConsumablePack(item, 7));
        }

        _profile.Get<BoardsRecord>().Boards.AddRange(Enumerable.Range(0, Boards).Select(_ => FullBoard()));
        Write();
        // GetString keeps a byte order mark as a character, so it is cut off before the reader
        // gets the text.
        _text = SafeFile.Utf8.GetString(_file.ToArray()).TrimStart('\ufeff');
        Console.WriteLine($"{_text.Length / 1e6:0.0} MB");

        var container = new Container();
        container.Add<ProfileJsonMigration>();
        container.Add<ProfileDataMigration>();
        _reader = container.Create<ProfileReader>();
    }

    [Benchmark]
    public Profile Copy() => SavedCopy.Of(_profile);

    [Benchmark]
    public Profile Read() => _reader.Read(_text, out _);

    [Benchmark]
    public void Write()
    {
        // Empties the stream and moves its position back to 0, but keeps its buffer. Without this
        // each call would append another profile.
        _file.SetLength(0);
        Json.Serialize(_profile, _file);
        // Comes last, because the checksum needs the finished content.
        Checksum.Add(_file);
    }

    private MergeRecord FullBoard()
    {
        var board = new MergeRecord();
        board.Initialize();
        // 63 cells are 9 columns by 7 rows: cell 25 lies at column 7, row 2.
        for (var cell = 0; cell < 63; cell++)
        {
            var item = new MergeItemRecord(_items[cell], new AxialPosition(cell % 9, cell / 9));
            item.AddComponent(new LockedItemComponent());
            board.AddItem(item);
        }

        return board;
    }

    [JsonPolymorph(JsonPolymorphAttribute.TYPE)]
    public sealed class BoardsRecord : ProfileRecord
    {
        [JsonProperty("Boards")]
        public List<MergeRecord> Boards { get; } = [];
    }
}
