/*
 * Fills the lootbox window from the item on the board and the lootbox config. Initialize sets the
 * amounts, the building, the drops and the row of kinds. While the window is up it holds back the
 * board's hints: the lock is taken when showing begins and given back when hiding completes.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Text;
using Engine.Ui;
using Game.Merge.Configs;
using Game.Merge.MergeHints;

namespace Game.Merge.UI;

/// <summary>Explains a lootbox: what it can drop and how often, who gives it, and which other ones there are.</summary>
public sealed partial class LootboxInfoPopup : Window<LootboxInfoPopupModel>
{
    private IDisposable? _hintLock;
    private LocalizationModule _title = null!;
    private ListView _lootboxChain = null!;
    private IReadOnlyList<MergeLootBoxItemInfo> _lootboxItems = [];
    private Label _amountLabel = null!;
    private Label _maxAmountLabel = null!;
    private Image _buildingIcon = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    [Inject]
    private LootboxController LootboxController { get; set; } = null!;

    protected override async Flow Initialize()
    {
        var lootbox = Model.ItemRecord.Reference;
        // Not awaited: the name has to be loaded, and the rest of the window need not wait for it.
        ShowTitle(lootbox).SafeForget();
        _amountLabel.Text = $"{Model.LootboxComponent.Amount}";
        _maxAmountLabel.Text = $"{Model.LootboxComponent.MaxAmount}";
        _buildingIcon.Picture = LootboxConfig.FindBuildingAssetIcon(lootbox);
        // Without a picture the whole block goes, its caption included.
        _buildingIcon.SceneObject.SetActive(_buildingIcon.Picture is not null);

        var drops = LootboxController.GetItemsForLootbox(lootbox) ?? [];
        for (var i = 0; i < _lootboxItems.Count; i++)
        {
            // Past the end of the drops this passes null, which hides the tray: with 5 drops,
            // trays 0 to 4 are filled and 5 to 11 disappear.
            _lootboxItems[i].SetItem(drops.ElementAtOrDefault(i));
        }

        await _lootboxChain.Spawn<ItemReference, LootboxChainItemView>(
            [.. LootboxConfig.Settings.Select(settings => settings.ItemReference)],
            callback: (item, view) => view.SetHighlight(item.Equals(lootbox)));
    }

    protected override Flow ShowInitiation()
    {
        _hintLock = HintManager.HoldHints();
        return base.ShowInitiation();
    }

    protected override Flow HideCompletion()
    {
        // Closed before it was shown, it holds none.
        _hintLock?.Dispose();
        // Cleared so that a second call doesn't release the same lock again.
        _hintLock = null;
        return base.HideCompletion();
    }

    private async Flow ShowTitle(ItemReference lootbox) => _title.UpdateKey((await lootbox.Load())?.Name);
}
