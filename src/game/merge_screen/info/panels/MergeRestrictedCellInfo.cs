/*
 * Tells the player which level opens a restricted cell. Build keeps the sentence's localization
 * module, and setting Item puts the level into that sentence as its parameter.
 */
using Core.UI.Components;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>For which level of the player a cell waits.</summary>
public sealed class MergeRestrictedCellInfo : Component, IMergeItemInfo
{
    private LocalizationModule _description = null!;

    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Restricted cell");
        var description = panel.Sentence("ui.merge.item.info.restricted").Get<LocalizationModule>();
        var view = panel.Add<MergeRestrictedCellInfo>();
        view._description = description;
        return panel;
    }

    /// <summary>
    /// Only the parameter changes, the text key stays. The item must have a
    /// RestrictedItemComponent.
    /// </summary>
    public void UpdateItem(MergeItemRecord item) =>
        _description.UpdateParameters([item.GetComponent<RestrictedItemComponent>()!.LevelRequired]);
}
