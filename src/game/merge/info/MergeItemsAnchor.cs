using Core.Items;
using Game.Boosters;
using Game.Merge.Configs;

namespace Game.Merge;

/// <summary>Makes its object, such as the button that leads to the board, the target for all items of the board.</summary>
public sealed class MergeItemsAnchor : ItemsAnchor
{
    [Inject(Optional = true)]
    private IMergeContext? Context { get; set; }

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    protected override IEnumerable<ItemReference> GetItems() => Context is null
        ? []
        : Context.Config.MergeBoard.Chains.SelectMany(chain => chain.Stages).Select(stage => stage.Item)
            .Concat(LootboxConfig.Settings.Select(lootbox => lootbox.ItemReference))
            .Concat(BoostersConfig.Boosters.Select(booster => booster.Item));
}
