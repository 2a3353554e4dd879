/*
 * Lets the base class follow given packs whose item is a lootbox, a booster or a merge item of the
 * current board; one of the three is enough.
 */
using Core.Items;
using Game.Boosters;
using Game.Merge;
using Game.Merge.Configs;

namespace Game.FlyItems;

/// <summary>Reacts to everything that goes onto the merge board.</summary>
public class ExpeditionItemsFlyReaction : FlyReactionBase
{
    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    /// <summary>
    /// IsGiven comes first, so spent items never reach the lookups.
    /// </summary>
    protected override bool CanReact(IPack pack) => IsGiven(pack)
        && (LootboxConfig.HasLootbox(pack.Reference)
            || Context.Config.MergeBoard.HasMergeItem(pack.Reference)
            || BoostersConfig.IsBooster(pack.Reference));
}
