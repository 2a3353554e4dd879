/*
 * Shows the "how many are left" panel for a lootbox. Build lays out a sentence with two numbers
 * beneath it and hands their labels to the component. Each assignment to Item then rewrites both
 * through UpdateItem.
 */
using Engine.Text;
using Game.Look;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>How many items a lootbox still drops.</summary>
public sealed class MergeLootBoxInfo : Component, IMergeItemInfo
{
    private Label _currValue = null!;
    private Label _maxValue = null!;

    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Lootbox");
        panel.Sentence("ui.merge.lootbox.info");
        var count = panel.WidePlace("Left").Size(InfoPanels.WIDE, InfoPanels.HIGH);
        var (current, maximum) = count.OutOf(text => text.Heading());
        var view = panel.Add<MergeLootBoxInfo>();
        view._currValue = current.Get<Label>();
        view._maxValue = maximum.Get<Label>();
        return panel;
    }

    public void UpdateItem(MergeItemRecord item)
    {
        // The item must carry a LootboxItemComponent; the panel has no fallback for other items.
        var lootbox = item.GetComponent<LootboxItemComponent>()!;
        _currValue.Text = $"{lootbox.Amount}";
        _maxValue.Text = $"{lootbox.MaxAmount}";
    }
}
