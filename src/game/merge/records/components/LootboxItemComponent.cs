/*
 * Keeps how many drops an opened lootbox has left, next to its level and the amount it began with,
 * all three saved with the item.
 */
using Core.JsonCore;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>The item is an opened lootbox. Each tap drops something, until nothing is left.</summary>
[SavedAs("Game.Merge.Data.LootboxItemComponent")]
public sealed class LootboxItemComponent(int level, int amount) : ProfileRecord, IMergeRecordComponent
{
    [JsonProperty("Level")]
    private readonly int _level = level;

    [JsonProperty("MaxAmount")]
    private readonly int _maxAmount = amount;

    [JsonProperty("Amount")]
    private int _amount = amount;

    /// <summary>
    /// Loading starts from zeros, and the saved fields are then filled in.
    /// </summary>
    [JsonConstructor]
    private LootboxItemComponent()
        : this(0, 0)
    {
    }

    public int Level => _level;

    public int Amount => _amount;

    public int MaxAmount => _maxAmount;

    /// <summary>
    /// From 1 it goes to 0, and the next call throws, so look at Amount first.
    /// </summary>
    public bool ReduceAmount() => _amount > 0
        ? Set(ref _amount, _amount - 1)
        : throw new InvalidOperationException("[LootboxItemComponent] already empty, incorrect operation");
}
