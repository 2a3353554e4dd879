/*
 * Decides whether the result of a merge earns an extra item, and places it. GiveBonusItems picks
 * the list and the source name; TryGiveBonus draws one item, creates it on a free cell, then
 * reports and announces it. Nothing is given without a bonus config, before the feature is
 * unlocked, or when the result is itself a bonus item.
 */
using Core.Common.Extensions;
using Core.Items;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Profile;

namespace Game.Merge;

/// <summary>What some merges give on top.</summary>
public sealed partial class MergeBoardManager
{
    private void GiveBonusItems(ItemReference result, MergeBoardCell cell)
    {
        if (Config.BonusItemsConfig is not { } bonuses
            || !ProfileManager.Get<GameFeaturesRecord>().BonusItemsUnlocked
            || Config.IsBonusItem(result))
        {
            return;
        }

        // Checked before the level, so a result that is newly unlocked earns this bonus even if
        // its level would qualify as well. One merge never gives both.
        if (Record.TryUnlockItem(result))
        {
            TryGiveBonus(cell, bonuses.NewItemBonusItems, "new_merge_item_bonus");
        }
        else if (Config.GetItemLevel(result) >= bonuses.MaxedBonusItemLevelRequirement)
        {
            TryGiveBonus(cell, bonuses.MaxedItemBonusItems, "max_level_merge_item_bonus");
        }
    }

    /// <summary>Puts one of these items beside the cell. On a full board the player gets none.</summary>
    private void TryGiveBonus(MergeBoardCell cell, IReadOnlyList<ItemReference> items, string source)
    {
        if (items.Random() is not { } bonus || GetEmptyCell(cell.Position, includeOrigin: false) is not { } free)
        {
            return;
        }

        var item = CreateItem(free, bonus);
        free.FlyFromCellAnim(cell, fast: false, bounce: true);
        ItemTracker.TrackTransaction(new Transaction(new ConsumablePack(bonus, 1), source));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, item));
    }
}
