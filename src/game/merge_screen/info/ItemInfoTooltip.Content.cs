/*
 * Turns a selected record into the panel's icon, title, counter and kind-specific content. SetItem
 * clears the old content first, then either loads the item here or shows a restricted cell without
 * loading. The fields _itemData and _chain are shared with the title and the info button, and
 * clearing resets them.
 */
using Core.Items;
using Game.Merge.Data;
using Game.Merge.Extensions;

namespace Game.Merge.UI;

/// <summary>What the panel shows for each kind of item.</summary>
public sealed partial class ItemInfoTooltip
{
    // Shown in the place of whatever lies in the fog.
    private static readonly ItemReference HiddenItem = new("Common/Items/Fog");

    private async Flow LoadItem(MergeItemRecord item, CancellationToken token)
    {
        var reference = item.IsHidden() ? HiddenItem : item.Reference;
        _itemData = await reference.Load(token);
        // Selecting something else cancels the token during the load; stopping here keeps the old
        // item's title and panel from covering the new one's.
        if (token.IsCancellationRequested || _itemData is null)
        {
            return;
        }

        // Set before ShowTitle and HasInfo, which both read it.
        _chain = Context.Config.GetChain(reference);
        _icon.Item = reference;
        ShowTitle(_itemData, item);
        if (item.HasComponent<InventoryItemComponent>())
        {
            _infoButton.SetActive(false);
            ShowPanel(InfoPanels.BuildCloset());
            return;
        }

        ShowAmount(item);
        ShowPanel(BuildPanel(item));
        _infoButton.SetActive(HasInfo(item));
    }

    /// <summary>
    /// The first match wins, so storage in fog still gets its storage panel, and a booster that was
    /// thrown away its booster panel rather than the undo one.
    /// </summary>
    private static SceneObject BuildPanel(MergeItemRecord item) =>
        item.HasComponent<StorageItemComponent>() ? MergeStorageInfo.Build()
        : item.IsHidden() ? InfoPanels.BuildHidden()
        : item.HasComponent<LootboxItemComponent>() ? MergeLootBoxInfo.Build()
        : item.HasComponent<BoosterItemComponent>() ? BoosterInfo.Build()
        : item.HasComponent<FactoryItemComponent>() ? MergeFactoryInfo.Build()
        : IsTrashed(item) ? MergeUndoItemInfo.Build()
        : MergeItemInfo.Build();

    private void ShowRestricted(MergeItemRecord item)
    {
        ShowPadlock(item);
        SetTitle("ui.merge.item.locked.title");
        _infoButton.SetActive(false);
        ShowPanel(MergeRestrictedCellInfo.Build());
    }

    private void ShowPadlock(MergeItemRecord item)
    {
        var padlock = item.GetComponent<RestrictedItemComponent>();
        _restrictedCellView.SceneObject.SetActive(padlock is not null);
        if (padlock is not null)
        {
            _restrictedCellView.Model = new MergeRestrictedContentModel(item, padlock);
        }
    }

    private void ShowPanel(SceneObject panel)
    {
        // Replaces the reference without destroying the old panel, so ClearContent has to run
        // before.
        _content = panel;
        // The panels' Item setters use injected services, so injection comes before the record is
        // handed over.
        Container.InjectTree(panel);
        panel.Transform.SetParent(_infoContainer, keepWorldPlace: false);
        if (_item is not null && panel.Get<IMergeItemInfo>() is { } info)
        {
            info.Item = _item;
        }
    }

    private void ShowAmount(MergeItemRecord item)
    {
        if (item.GetComponent<StorageItemComponent>() is { } storage)
        {
            _storageCounterView.UpdateCount(storage.Amount);
        }
    }

    private void ClearContent()
    {
        _content?.Destroy();
        _content = null;
        CancelAndDispose(ref _cancellationTokenSource);
        _itemData = null;
        _chain = null;
        _components.Clear();
        _icon.Item = null;
        SetTitle(null);
        _storageCounterView.Clear();
        _restrictedCellView.SceneObject.SetActive(false);
    }
}
