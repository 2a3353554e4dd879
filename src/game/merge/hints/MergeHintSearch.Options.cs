using Core.Items;
using Game.Merge.Data;
using Game.Merge.Extensions;

namespace Game.Merge.MergeHints;

public sealed partial class MergeHintSearch
{
    /// <summary>
    /// Ways to come nearer to an item: merging the highest stage below it that can be merged, or else tapping the
    /// storage that holds the first stage. What is in a storage counts as had, so no first stage comes nearer by that.
    /// </summary>
    private IEnumerable<HintOption> GetOptionsToAcquireItem(ItemReference item)
    {
        if (Config.GetChain(item) is not { } chain)
        {
            return [];
        }

        for (var stage = chain.GetIndex(item) - 1; stage >= 0; stage--)
        {
            var options = GetMergeOptions(chain.Stages[stage].Item);
            if (options.Count > 0)
            {
                return options;
            }
        }

        return chain.GetIndex(item) > 0 ? FindStorage(chain.Stages[0].Item) : [];
    }

    private IEnumerable<HintOption> FindStorage(ItemReference content) =>
        BoardManager.HasEmptyCell
        && Context.Config.GetStorageFor(content) is { } definition
        && _visibleItems.Find(item => item.Reference.Equals(definition.StorageItem)) is { } storage
        && storage.GetComponent<StorageItemComponent>()?.Amount > 0
            ? [new HintOptionTap(storage, MergeHintType.StoreTap)]
            : [];

    /// <summary>Each free item of a kind with its best partner. As many as quests and orders wait for are left alone.</summary>
    private List<HintOptionMerge> GetMergeOptions(ItemReference item)
    {
        if (_available.GetValueOrDefault(item) < 2)
        {
            return [];
        }

        // Orders take any of them, but those of quests are marked.
        var all = _visibleItems.FindAll(other => other.Reference.Equals(item));
        var wanted = all.Where(MergeItemChecker.NotLocked).OrderByDescending(QuestHintManager.IsItemHinted).Take(_wanted.GetValueOrDefault(item));
        var equal = all.Except(wanted).ToList();
        return equal.Count < 2
            ? []
            : equal
                .Where(source => !source.IsLocked() && BoardManager.CanBeMerged(source))
                .Select(source => new HintOptionMerge(source, FindClosest(source, equal)))
                .ToList();
    }

    /// <summary>An item under a net comes first, since merging frees it.</summary>
    private static MergeItemRecord FindClosest(MergeItemRecord source, List<MergeItemRecord> equal) => equal
        .Where(target => target != source)
        .MinBy(target => (!target.IsLocked(), (target.Position - source.Position).SqrMagnitude))!;

    /// <summary>Of equally good ones the first.</summary>
    private HintOption PickBestOption(List<HintOption> options) =>
        options.OfType<HintOptionMerge>().MinBy(Rank)
        ?? options.OfType<HintOptionInventory>().MinBy(Rank)
        ?? options.MinBy(option => -FillOf(option))!;

    private (int Level, int Chain, bool IsFree, int Distance) Rank(HintOptionMerge option) => (
        -Config.GetItemLevel(option.SourceItem.Reference),
        -Config.GetMergeChainIndex(option.SourceItem.Reference),
        !option.SourceItem.IsLocked() && !option.TargetItem.IsLocked(),
        option.SqrDistance);

    private (int Level, int Distance) Rank(HintOptionInventory option) =>
        (-Config.GetItemLevel(option.Item.Reference), option.SqrDistance);

    private static int FillOf(HintOption option) =>
        (option as HintOptionTap)?.Item.GetComponent<StorageItemComponent>()?.Amount ?? 0;
}
