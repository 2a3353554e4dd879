using Core.Items;
using Core.JsonCore;
using Game.Kovra;
using Game.Location;
using Game.Merge.Data;

namespace Game.Merge.Configs;

public sealed partial class MergeBoardConfig
{
    private const string Empty = ".";
    private const char Fog = '~';
    private const char Net = '#';

    private readonly Dictionary<string, Item> _pieces = [];
    private readonly List<string> _layout = [];

    /// <summary>
    /// A new board, with ids from 1 on, row by row. The layout is written as the board looks: seven rows of nine
    /// pieces, a point for nothing, ~ for fog and # for a net over a piece.
    /// </summary>
    public MergeRecord Create()
    {
        var record = new MergeRecord();
        record.Initialize();
        for (var y = 0; y < MergeRecord.BoardSize.Y; y++)
        {
            var row = ReadRow(y);
            for (var x = 0; x < MergeRecord.BoardSize.X; x++)
            {
                if (row[x] != Empty)
                {
                    record.AddItem(CreateItem(row[x], new AxialPosition(x, y)));
                }
            }
        }

        return record;
    }

    /// <summary>What an item of this kind starts with on a new board; none when it isn't there.</summary>
    public IReadOnlyList<IMergeRecordComponent>? GetInitialItemComponents(ItemReference itemReference) =>
        _pieces.Values.FirstOrDefault(piece => piece.Reference.Equals(itemReference))?.Components;

    /// <summary>A component of its own for each item, since the player will change it.</summary>
    public static IMergeRecordComponent? CloneComponent(IMergeRecordComponent component)
    {
        try
        {
            List<IMergeRecordComponent> original = [component];
            return Json.Deserialize<List<IMergeRecordComponent>>(Json.Serialize(original))![0];
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Can't clone {component.GetType().Name}");
            return null;
        }
    }

    internal IEnumerable<string> FindFaultsOfLayout()
    {
        var (columns, rows) = MergeRecord.BoardSize;
        if (_layout.Count != rows || Enumerable.Range(0, _layout.Count).Any(y => ReadRow(y).Length != columns))
        {
            yield return $"the layout must have {rows} rows of {columns} pieces";
        }

        foreach (var word in _layout.SelectMany((_, y) => ReadRow(y)).Distinct())
        {
            if (word != Empty && FindFaultOf(word) is { } fault)
            {
                yield return $"the layout has a piece '{word}' {fault}";
            }
        }
    }

    /// <summary>What a new player finds under fog or nets, and may buy out.</summary>
    internal IEnumerable<ItemReference> FindCovered() =>
        from word in _layout.SelectMany((_, y) => ReadRow(y)).Distinct()
        where word[0] is Fog or Net && _pieces.ContainsKey(NameOf(word))
        let piece = _pieces[NameOf(word)].Reference
        where GetChain(piece) is { IsDummy: false } && !IsBonusItem(piece)
        select piece;

    /// <summary>What lies on a new board, comes out of storages, or goes into factories and comes out of them.</summary>
    internal IEnumerable<ItemReference> FindNamed() =>
    [
        .. _pieces.Values.Select(piece => piece.Reference),
        .. _pieces.Values.SelectMany(piece => piece.Components).OfType<StorageItemComponent>().Select(storage => storage.ContentItem),
        .. _storageItems.Select(storage => storage.ContentItem),
        .. _factories.SelectMany(factory => factory.Recipes).SelectMany(recipe => recipe.Ingredients.Select(pack => pack.Reference).Append(recipe.Result)),
    ];

    private string? FindFaultOf(string word)
    {
        if (!_pieces.TryGetValue(NameOf(word), out var piece))
        {
            return "that isn't listed";
        }

        // What works is drawn without a cover, so it would look free.
        if (word[0] is Fog or Net && piece.Components.Any(component => component is StorageItemComponent or LootboxItemComponent or FactoryItemComponent))
        {
            return "that can't lie under fog or a net";
        }

        if (word[0] == Fog && piece.Components.Any(component => component is RestrictedItemComponent))
        {
            return "that would still be hidden when its level sets it free: use a net";
        }

        return !piece.Reference.IsKeyValid ? "that names no item"
            : _storageItems.Exists(storage => storage.StorageItem.Equals(piece.Reference)) && !piece.Components.OfType<StorageItemComponent>().Any()
                ? "that is a storage, but has no StorageItemComponent with what it holds"
                : null;
    }

    private static string NameOf(string word) => word.TrimStart(Fog, Net);

    private string[] ReadRow(int y) => _layout[y].Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private MergeItemRecord CreateItem(string text, AxialPosition position)
    {
        var piece = _pieces[NameOf(text)];
        var item = new MergeItemRecord(piece.Reference, position);
        foreach (var component in piece.Components)
        {
            if (CloneComponent(component) is { } clone)
            {
                item.AddComponent(clone);
            }
        }

        switch (text[0])
        {
            case Fog:
                item.AddComponent(new HiddenItemComponent());
                break;
            case Net:
                item.AddComponent(new LockedItemComponent());
                break;
        }

        return item;
    }

    /// <summary>A word of the layout.</summary>
    public sealed class Item
    {
        private readonly ItemReference _reference = ItemReference.None;
        private readonly List<IMergeRecordComponent> _components = [];

        public ItemReference Reference => _reference;

        public IReadOnlyList<IMergeRecordComponent> Components => _components;
    }
}
