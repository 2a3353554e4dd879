/*
 * Keeps the number of inventory slots in the player's profile, starting from INIT_SIZE.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Inventory;

/// <summary>How many items the player can store beside each board.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class MergeInventoryRecord : ProfileRecord
{
    public const int INIT_SIZE = 7;
    public const int MAX_SIZE = 28;

    [JsonProperty("InventorySize")]
    private int _inventorySize;

    public int InventorySize
    {
        get
        {
            // Zero means that no size has been set yet. The first read stores 7 through the
            // setter, so even reading can change the record.
            if (_inventorySize == 0)
            {
                InventorySize = INIT_SIZE;
            }

            return _inventorySize;
        }
        set => Set(ref _inventorySize, value);
    }
}
