using Core.Common.Collections;
using Core.Items;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Game.Location;
using Game.Merge.Data;
using Newtonsoft.Json;

namespace Game.Kovra;

/// <summary>
/// What is saved of one merge board. It knows where things lie and no rule of the game: its callers see to it that a
/// cell is free.
/// </summary>
public sealed partial class MergeRecord : ProfileRecord
{
    /// <summary>Columns and rows of every board.</summary>
    public static AxialSize BoardSize => new(9, 7);

    [JsonProperty("Board"), JsonConverter(typeof(JsonConverterIntDictionary<MergeItemRecord>))]
    private readonly Dictionary<int, MergeItemRecord> _board = [];

    [JsonProperty("IsReady")]
    private bool _isReady;

    [JsonProperty("ItemsJournal")]
    private readonly HashSet<ItemReference> _itemsJournal = [];

    [JsonProperty("Inventory")]
    private readonly List<MergeItemRecord?> _inventory = [];

    [JsonProperty("UnlockedItems")]
    private readonly HashSet<ItemReference> _unlockedItems = [];

    // One bit for each cell on which something lies.
    private readonly BitMatrix _fillMatrix = new((int)BoardSize.Y);
    private int? _maxId;

    /// <summary>What lies on the board, by id.</summary>
    public IReadOnlyDictionary<int, MergeItemRecord> Board => _board;

    /// <summary>False until the board has been laid out for the first time. What lies on it is never laid out anew.</summary>
    public bool IsReady
    {
        get => _isReady || _board.Count > 0;
        set => Set(ref _isReady, value);
    }

    /// <summary>Every kind of item that has ever been here.</summary>
    public IReadOnlyCollection<ItemReference> ItemsJournal => _itemsJournal;

    /// <summary>Takes over the items of a new board. <see cref="Initialize"/> must follow.</summary>
    public void CreateRecords(MergeRecord source)
    {
        _board.Clear();
        foreach (var (id, item) in source._board)
        {
            _board.Add(id, item);
        }

        _isReady = true;
        SetDirty();
    }

    /// <summary>Prepares the record for changes. Call it whenever the location is entered.</summary>
    public void Initialize()
    {
        _maxId = _board.Keys.DefaultIfEmpty().Max();
        _fillMatrix.Clear();
        var strays = new List<MergeItemRecord>();
        foreach (var (id, item) in _board)
        {
            // In a damaged file it may carry another one, and would then never be found.
            item.Id = id;
            if (IsFree(item.Position))
            {
                _fillMatrix.Set(item.Position.X, item.Position.Y);
            }
            else
            {
                strays.Add(item);
            }
        }

        // A damaged file may put an item beside the board or onto another one.
        foreach (var item in strays)
        {
            if (GetEmptyPosition(AxialPosition.Zero, includeOrigin: true) is { } free)
            {
                item.Position = free;
                _fillMatrix.Set(free.X, free.Y);
            }
        }
    }

    public void AddToJournal(ItemReference item)
    {
        _itemsJournal.Add(item);
        SetDirty();
    }

    /// <summary>Remembers that a merge has made this item; false when one had before.</summary>
    public bool TryUnlockItem(ItemReference item)
    {
        if (!_unlockedItems.Add(item))
        {
            return false;
        }

        SetDirty();
        return true;
    }
}
