using Engine.Text;
using Game.Look;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>How many items a lootbox still drops.</summary>
public sealed class MergeLootBoxInfo : Component, IMergeItemInfo
{
    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    private Label CurrValue { get; init; } = null!;

    private Label MaxValue { get; init; } = null!;

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Lootbox");
        panel.Sentence("ui.merge.lootbox.info");
        var count = panel.WidePlace("Left").Size(InfoPanels.WIDE, InfoPanels.HIGH);
        var (current, maximum) = count.OutOf(text => text.Heading());
        return panel.Element.Add(new MergeLootBoxInfo
        {
            CurrValue = current.Get<Label>(),
            MaxValue = maximum.Get<Label>(),
        }).SceneObject;
    }

    public void UpdateItem(MergeItemRecord item)
    {
        var lootbox = item.GetComponent<LootboxItemComponent>()!;
        CurrValue.Text = $"{lootbox.Amount}";
        MaxValue.Text = $"{lootbox.MaxAmount}";
    }
}
