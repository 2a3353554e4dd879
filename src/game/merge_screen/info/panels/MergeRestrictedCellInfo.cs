using Core.UI.Components;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>For which level of the player a cell waits.</summary>
public sealed class MergeRestrictedCellInfo : Component, IMergeItemInfo
{
    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    private LocalizationModule Description { get; init; } = null!;

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Restricted cell");
        var description = panel.Sentence("ui.merge.item.info.restricted").Get<LocalizationModule>();
        return panel.Element.Add(new MergeRestrictedCellInfo { Description = description }).SceneObject;
    }

    public void UpdateItem(MergeItemRecord item) =>
        Description.UpdateParameters([item.GetComponent<RestrictedItemComponent>()!.LevelRequired]);
}
