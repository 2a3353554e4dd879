using Core.Items;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>What happens when one item is dropped onto another.</summary>
public sealed partial class MergeBoardManager
{
    /// <summary>Whether the player can take the item and put it elsewhere.</summary>
    public bool CanMoveItem(MergeItemRecord item) =>
        item.NotLocked() && !item.HasComponent<InventoryItemComponent>() && !item.HasComponent<BoardHoleComponent>();

    /// <summary>Whether something can be dropped onto the item. A net doesn't matter: the merge tears it.</summary>
    public bool CanMergeItem(MergeItemRecord target) => target.IsVisible() && !target.HasComponent<BoardHoleComponent>();

    /// <summary>Whether two of the item make another. Two storages don't: what they hold would be lost.</summary>
    public bool CanBeMerged(MergeItemRecord item) =>
        !item.HasComponent<StorageItemComponent>() && GetMergeResult(item.Reference) is not null;

    /// <summary>The next stage of the item's chain; none after the last one.</summary>
    public MergeStage? GetMergeResult(ItemReference item) =>
        Config.GetChain(item) is { } chain ? chain.Stages.ElementAtOrDefault(chain.GetIndex(item) + 1) : null;

    /// <summary>Merges, applies or swaps, whichever fits; otherwise the dragged item goes back.</summary>
    public void MergeItems(MergeBoardCell selected, MergeBoardCell target)
    {
        var (source, goal) = (selected.Item!, target.Item!);
        if (CanMergeItem(goal))
        {
            if (source.Reference.Equals(goal.Reference))
            {
                if (CanBeMerged(source) && CanBeMerged(goal))
                {
                    Merge(selected, target, GetMergeResult(source.Reference)!.Item);
                    return;
                }
            }
            else if (TryApplyItem(selected, target))
            {
                return;
            }
            else if (CanMoveItem(goal))
            {
                SwapItems(selected, target);
                return;
            }
        }

        selected.FlyFromCellAnim(target, fast: true, bounce: false);
    }

    private void Merge(MergeBoardCell selected, MergeBoardCell target, ItemReference result)
    {
        var (source, goal) = (selected.Item!, target.Item!);
        HintManager.TrackUserActionForAnalytics(MergeHintType.MergeItems, source, goal);

        TakeOff(selected);
        TakeOff(target);
        if (goal.IsLocked())
        {
            TrackLocker(goal, "merge");
        }

        var made = CreateItem(target, result);
        _selected = target;
        SelectItem(made);
        target.BounceAppear();
        UnlockAdjacentCells(target);

        ItemTracker.TrackTransaction(new Transaction(
            [new ConsumablePack(source.Reference, -2), new ConsumablePack(result, 1)], "merge"));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.MERGED, made, source.Reference));
        TellChanges();
        Play(SoundConfig.MergeItems);
        GiveBonusItems(result, target);
    }

    /// <summary>Lets a tool work on the target, or puts the item into the target if that is a factory.</summary>
    private bool TryApplyItem(MergeBoardCell selected, MergeBoardCell target)
    {
        if (selected.Item!.HasComponent<BoosterItemComponent>())
        {
            return ApplyBooster(selected, target);
        }

        if (Config.GetFactory(target.Item!.Reference) is not { } factory)
        {
            return false;
        }

        NotifyFactoryStatus(selected, target, AddToFactory(factory, selected, target));
        return true;
    }

    private void SwapItems(MergeBoardCell selected, MergeBoardCell target)
    {
        var (source, goal) = (selected.Item!, target.Item!);
        selected.SetItem(goal);
        target.SetItem(source);
        (source.Position, goal.Position) = (goal.Position, source.Position);
        _selected = target;
        SelectItem(source);
        selected.FlyFromCellAnim(target, fast: true, bounce: false);
        View.ReturnFromSelected(target);
    }
}
