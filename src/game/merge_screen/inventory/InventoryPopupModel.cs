using Core.Items;
using Core.UI.Components.Window;
using Game.Inventory;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>The slots that the player sees, and what can be done with them.</summary>
public sealed class InventoryPopupModel : WindowModel
{
    public const string Address = "Assets/GameAssets/UI/Merge/InventoryPopup";

    private readonly List<InventoryItemModel> _itemModels;

    public InventoryPopupModel(int inventorySize, IReadOnlyList<MergeItemRecord?> records, ConsumablePack priceForClosedItem)
        : base(Address)
    {
        _itemModels = [.. Enumerable.Range(0, inventorySize).Select(index => new InventoryItemModel(index)
        {
            Reference = records.ElementAtOrDefault(index)?.Reference,
        })];
        if (inventorySize < MergeInventoryRecord.MAX_SIZE)
        {
            AddClosedItem(priceForClosedItem);
        }
    }

    public IReadOnlyList<InventoryItemModel> ItemModels => _itemModels;

    /// <summary>Puts the item of a slot on the board; false when there is no room.</summary>
    public required Func<int, bool> MoveToField { get; init; }

    /// <summary>Buys a slot; false when the player can't pay it.</summary>
    public required Func<int, bool> UnlockItem { get; init; }

    /// <summary>The player has gone to get coins, and will come back.</summary>
    public bool IsOpenBank { get; set; }

    public void AddClosedItem(ConsumablePack price) => _itemModels.Add(new InventoryItemModel(_itemModels.Count) { Price = price });
}
