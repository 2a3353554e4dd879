using Core.Items;
using Game.Boosters;
using Game.Boosters.Events;
using Game.Items;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>Tools that work on other items, and items that the player uses up.</summary>
public sealed partial class MergeBoardManager
{
    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    [Inject]
    private BoostersController BoostersController { get; set; } = null!;

    /// <summary>Takes a tool out of the player's stock and puts it on the board.</summary>
    [EventHandler(BoosterWidgetEvent.CLICKED)]
    private void TryAddBooster(ItemReference item)
    {
        if (ItemManager.Get<ConsumablePack>(item).Amount < 1)
        {
            return;
        }

        if (GetEmptyCell(BoardCenter, includeOrigin: true) is not { } cell)
        {
            View.ShowNoFreeSpace();
            return;
        }

        BoostersController.ReduceBoosterAmount(item);
        var config = BoostersConfig.GetConfig(item);
        var booster = new MergeItemRecord(item, cell.Position);
        booster.AddComponent(new BoosterItemComponent(config.Type));
        Record.AddItem(booster);
        cell.SetItem(booster);
        View.FlyFromBooster(cell, item);
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, booster));
        Play(config.PlaceSound);
    }

    /// <summary>Whether the tool does something to the item.</summary>
    private bool CanApplyBooster(BoosterItemComponent booster, MergeItemRecord target) =>
        booster.BoosterType == BoosterType.Scissors && CanApplyScissors(target);

    /// <summary>Scissors cut whatever has a stage before it.</summary>
    private bool CanApplyScissors(MergeItemRecord target) => CanMoveItem(target) && Config.GetItemLevel(target.Reference) > 1;

    /// <summary>False when the drop is still to be handled.</summary>
    private bool ApplyBooster(MergeBoardCell source, MergeBoardCell target) =>
        source.Item!.GetComponent<BoosterItemComponent>()!.BoosterType == BoosterType.Scissors && ApplyScissors(source, target);

    private bool ApplyScissors(MergeBoardCell source, MergeBoardCell target)
    {
        var item = target.Item!;
        if (!CanMoveItem(item))
        {
            return false;
        }

        if (CanApplyScissors(item))
        {
            var chain = Config.GetChain(item.Reference)!;
            _selected = null;
            View.ClearSelection();
            CutWithScissors(source, target, chain.Stages[chain.GetIndex(item.Reference) - 1].Item).SafeForget();
        }
        else
        {
            View.ShowHint(BoostersConfig.GetConfig(source.Item!.Reference).FailUseMessage, target);
        }

        return true;
    }

    /// <summary>The saved board changes first, so that nothing is lost if the game ends while the scissors are at work.</summary>
    private async Flow CutWithScissors(MergeBoardCell source, MergeBoardCell target, ItemReference result)
    {
        var (booster, cut) = (source.Item!, target.Item!);
        var config = BoostersConfig.GetConfig(booster.Reference);
        Dispatcher.Dispatch(new BoosterItemEvent(BoosterItemEvent.APPLY_SUCCESS, config.Item));

        TakeOff(source);
        Record.RemoveItem(cut.Id);
        target.UpdateHighlight();
        var first = CreateItemInternal(target.Position, result);
        var free = GetEmptyCell(target.Position, includeOrigin: false)!;
        var second = CreateItemInternal(free.Position, result);

        View.SetUILock(true);
        _isCutting = true;
        try
        {
            await View.PlayScissors(target);
        }
        finally
        {
            _isCutting = false;
            View.SetUILock(false);
        }

        // A player who has left meanwhile finds the pieces later.
        if (View.SceneObject.IsActive)
        {
            ShowPieces(target, first, free, second);
        }

        ItemTracker.TrackTransaction(new Transaction(
            [new ConsumablePack(booster.Reference, -1), new ConsumablePack(cut.Reference, -1), new ConsumablePack(result, 2)],
            "booster_use"));
        Dispatcher.Dispatch(new BoosterItemEvent(BoosterItemEvent.USED, config.Item));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.SLICED, first, cut.Reference));

        // The tool left the stock when it was put on the board. Now it is used up.
        var stock = ItemManager.Get<ConsumablePack>(booster.Reference);
        Dispatcher.Dispatch(new ItemEvent(stock, stock));
        TellChanges();
        Play(config.UseSound);
    }

    // Either may have been taken away while the scissors were at work.
    private void ShowPieces(MergeBoardCell target, MergeItemRecord first, MergeBoardCell free, MergeItemRecord second)
    {
        if (Record.IsOnBoard(first))
        {
            target.RefreshItem(first);
            _selected = target;
            SelectItem(first);
            target.BounceAppear();
            View.SetSelectedCell(target.Position);
        }
        else if (target.Item is { } cut && !Record.IsOnBoard(cut))
        {
            target.SetItem(null);
        }

        if (Record.IsOnBoard(second))
        {
            free.RefreshItem(second);
            free.FlyFromCellAnim(target, fast: true, bounce: true);
        }
    }

    /// <summary>Uses up a bonus item. If the player can't take what it gives, it stays.</summary>
    private void ConsumeBonus(MergeBoardCell cell)
    {
        var item = cell.Item!.Reference;
        var bonus = ((MergeBonusChainConfig)Config.GetChain(item)!).BonusItem;
        var context = new AnchorContext().AddAnchor(bonus, cell.CenterAnchor.Id);
        var reward = new ConsumablePack(bonus, Config.GetBonus(item).RewardAmount);
        if (!ItemManager.Apply(new Transaction(reward, "consume_bonus_item", context)))
        {
            View.ShowNoFreeSpace(cell);
            return;
        }

        ItemTracker.TrackTransaction(new Transaction(new ConsumablePack(item, -1), "consume_bonus_item"));
        TakeOff(cell);
        ClearSelection();
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.DESELECTED, null));
        Dispatcher.Dispatch(new MergeEvent(MergeEvent.BONUS_ITEM_CONSUMED));
    }
}
