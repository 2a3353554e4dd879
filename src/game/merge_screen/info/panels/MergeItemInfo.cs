/*
 * Shows what the selected item merges into and which actions it allows. The Item setter runs
 * Setup, which finds the chain, picks one of four visual states and then sets the buttons;
 * UpdateItem repeats only the buttons. A click doesn't alter the item here but dispatches a
 * MergeItemEvent with the current record, unless the tutorial blocks it.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.Extensions;
using Game.Search;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>What an ordinary item becomes. It can be thrown away, searched for or, under a net, bought free.</summary>
public sealed partial class MergeItemInfo : Component, IMergeItemInfo
{
    private const string Dummy = "Dummy";
    private const string MaxedOut = "MaxedOut";
    private const string MaxedOutBonus = "MaxedOutBonus";
    private const string MergeRecipe = "MergeRecipe";

    private MergeItemRecord? _item;
    private MergeChainConfig? _chainConfig;
    private LocalizationModule _offer = null!;
    private ItemView _sourceItem1 = null!;
    private ItemView _sourceItem2 = null!;
    private ItemView _resultItem = null!;
    private StateViewContainer _stateView = null!;
    private SceneObject _trashButton = null!;
    private SellButton _unlockButton = null!;
    private SearchButton _searchButton = null!;

    public MergeItemRecord Item
    {
        set => Setup(value);
    }

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ItemCostManager ItemCostManager { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    /// <summary>
    /// Enough because ItemInfoTooltip passes a record with an equal reference, so the chain and the
    /// recipe still fit.
    /// </summary>
    public void UpdateItem(MergeItemRecord item)
    {
        _item = item;
        CheckButtons(item);
    }

    private void Setup(MergeItemRecord item)
    {
        if (item == _item)
        {
            return;
        }

        _item = item;
        // Stored first, as ShowFuture and CheckButtons both read it.
        _chainConfig = Context.Config.GetChain(item.Reference);
        ShowFuture(item.Reference);
        CheckButtons(item);
    }

    private void ShowFuture(ItemReference item)
    {
        if (_chainConfig is null or { IsDummy: true })
        {
            _stateView.State = Dummy;
            return;
        }

        // In a chain of three, the item at index 2 asks for index 3, gets null and counts as maxed
        // out; index 1 gets the last stage.
        if (_chainConfig.Stages.ElementAtOrDefault(_chainConfig.GetIndex(item) + 1) is not { } next)
        {
            _stateView.State = MaxedOut;
            if (_chainConfig is MergeBonusChainConfig bonus)
            {
                // Replaces the plain state set above, so that the text with the reward amount is
                // shown instead.
                _stateView.State = MaxedOutBonus;
                _offer.UpdateKey(BonusTexts.Offer(ItemConfig, bonus.BonusItem), [Context.Config.MergeBoard.GetBonus(item).RewardAmount]);
            }

            return;
        }

        _stateView.State = MergeRecipe;
        _sourceItem1.Item = item;
        _sourceItem2.Item = item;
        _resultItem.Item = next.Item;
    }

    private void CheckButtons(MergeItemRecord item)
    {
        // Bonus items and those without a real chain get none of the three buttons.
        var isOrdinary = _chainConfig is { IsDummy: false } && !Context.Config.MergeBoard.IsBonusItem(item.Reference);
        var isLocked = item.IsLocked();
        // A null price hides the button. Locked items offer unlocking alone, others trash and
        // search, so the overlapping places never compete.
        _unlockButton.SellPrice = isOrdinary && isLocked
            ? new ConsumablePack(ItemConfig.Coin, ItemCostManager.GetUnlockPrice(item.Reference))
            : null;
        // Compared with true so that a missing AssetsConfig still allows trashing.
        _trashButton.SetActive(isOrdinary && !isLocked && Context.AssetsConfig?.LockToTrashItems != true);
        _searchButton.SetItem(isOrdinary && !isLocked ? item.Reference : null, SearchSource.ITEM_TOOLTIP);
    }

    private void TrashItem() => Ask(MergeItemEvent.TRASH);

    private void UnlockItem() => Ask(MergeItemEvent.UNLOCK);

    private void Ask(string request)
    {
        if (!UITutorialLocker.Check())
        {
            // Sends the record held at the time of the click, which is why UpdateItem replaces
            // _item too.
            Dispatcher.Dispatch(new MergeItemEvent(request, _item));
        }
    }
}
