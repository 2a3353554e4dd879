using System.Diagnostics.CodeAnalysis;
using Core.Analytics;
using Core.Common.Extensions;
using Core.Items;
using Core.PlayerProfile;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>Knows which lootboxes wait, and chooses what they drop.</summary>
public sealed class LootboxController
{
    private List<MergeStage>? _allStages;

    /// <summary>What the next drop will be, whatever the lootbox.</summary>
    public ItemReference? ForceNextItem { get; set; }

    public int Count => LootboxRecord.Count;

    public bool HasLootbox => Count > 0;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    private MergeLootboxRecord LootboxRecord => ProfileManager.Get<MergeLootboxRecord>();

    private List<MergeStage> AllStages => _allStages ??= [.. Context.Config.MergeBoard.Chains.SelectMany(chain => chain.Stages)];

    public bool HasLootboxItems(ItemReference lootbox) => GetItemsForLootbox(lootbox)?.Count > 0;

    /// <summary>Everything that a lootbox can drop on this board; none for an unknown one.</summary>
    public List<ItemReference>? GetItemsForLootbox(ItemReference lootbox) =>
        LootboxConfig.FindLootboxSettings(lootbox)?.Items.SelectMany(StagesOf).Select(stage => stage.Item).ToList();

    /// <summary>Takes the oldest lootbox that can drop something here. The others go on waiting.</summary>
    public bool TryLootboxDequeue(
        [NotNullWhen(true)] out ItemReference? lootbox, [NotNullWhen(true)] out LootboxItemComponent? component)
    {
        lootbox = LootboxRecord.Items.FirstOrDefault(HasLootboxItems);
        component = null;
        if (lootbox is null || !ItemManager.Apply(new Transaction(new ConsumablePack(lootbox, -1), "merge_board")))
        {
            return false;
        }

        component = LootboxConfig.FindLootboxSettings(lootbox)!.CreateComponent();
        Track("lootbox_placed", lootbox, component.Amount, component.MaxAmount);
        return true;
    }

    /// <summary>Draws what a lootbox drops: first a kind of drop that this board has, by weight, then any item of that kind.</summary>
    public ItemReference? GetItemFromLootbox(ItemReference lootbox)
    {
        if (ForceNextItem is { } forced)
        {
            ForceNextItem = null;
            return forced;
        }

        var kinds = LootboxConfig.FindLootboxSettings(lootbox)?.Items.Where(kind => StagesOf(kind).Any()).ToList();
        return kinds.Random(kind => kind.Weight) is { } drawn ? StagesOf(drawn).ToList().Random()?.Item : null;
    }

    public void TrackDropItem(ItemReference lootbox, int left, int max) => Track("lootbox_drop", lootbox, left, max);

    public void TrackEmpty(ItemReference lootbox, int max) => Track("lootbox_empty", lootbox, 0, max);

    private IEnumerable<MergeStage> StagesOf(LootboxEntryData entry) =>
        AllStages.Where(stage => entry.ItemValueRange.Contains(stage.ItemValue));

    private void Track(string name, ItemReference lootbox, int value, int max) => KTS.LogEvent(
        name,
        new OrderedDictionary<string, object?>
        {
            ["lootbox_id"] = lootbox,
            ["lootbox_items_count"] = value,
            ["lootbox_items_max"] = max,
        });
}
