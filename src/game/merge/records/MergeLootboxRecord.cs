using Core.Items;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Merge;

/// <summary>Lootboxes that the player has earned and not yet put on a board, the oldest first.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class MergeLootboxRecord : ProfileRecord
{
    [JsonProperty("Items")]
    private readonly List<ItemReference> _items = [];

    public IReadOnlyList<ItemReference> Items => _items;

    public int Count => _items.Count;

    public void Add(ItemReference reference, int amount)
    {
        _items.AddRange(Enumerable.Repeat(reference, amount));
        SetDirty();
    }

    /// <summary>Takes out the oldest of this kind; false when there is none.</summary>
    public bool Remove(ItemReference reference)
    {
        var removed = _items.Remove(reference);
        if (removed)
        {
            SetDirty();
        }

        return removed;
    }

    public int CountItems(ItemReference reference) => _items.Count(reference.Equals);
}
