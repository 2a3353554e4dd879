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

    private LocalizationModule Title { get; init; } = null!;

    private ListView LootboxChain { get; init; } = null!;

    private IReadOnlyList<MergeLootBoxItemInfo> LootboxItems { get; init; } = [];

    private Label AmountLabel { get; init; } = null!;

    private Label MaxAmountLabel { get; init; } = null!;

    private Image BuildingIcon { get; init; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    [Inject]
    private LootboxController LootboxController { get; set; } = null!;

    protected override async Flow Initialize()
    {
        var lootbox = Model.ItemRecord.Reference;
        ShowTitle(lootbox).SafeForget();
        AmountLabel.Text = $"{Model.LootboxComponent.Amount}";
        MaxAmountLabel.Text = $"{Model.LootboxComponent.MaxAmount}";
        BuildingIcon.Picture = LootboxConfig.FindBuildingAssetIcon(lootbox);
        BuildingIcon.SceneObject.SetActive(BuildingIcon.Picture is not null);

        var drops = LootboxController.GetItemsForLootbox(lootbox) ?? [];
        for (var i = 0; i < LootboxItems.Count; i++)
        {
            LootboxItems[i].SetItem(drops.ElementAtOrDefault(i));
        }

        await LootboxChain.Spawn<ItemReference, LootboxChainItemView>(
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
        _hintLock = null;
        return base.HideCompletion();
    }

    private async Flow ShowTitle(ItemReference lootbox) => Title.UpdateKey((await lootbox.Load())?.Name);
}
