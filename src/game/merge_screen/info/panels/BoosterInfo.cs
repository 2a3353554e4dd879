/*
 * Shows a booster's configured description as one sentence; assigning Item looks it up, so Config
 * must be injected first.
 */
using Core.UI.Components;
using Game.Boosters;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>What a tool does.</summary>
public sealed class BoosterInfo : Component, IMergeItemInfo
{
    private LocalizationModule _description = null!;

    public MergeItemRecord Item
    {
        set => _description.UpdateKey(Config.GetConfig(value.Reference).Description);
    }

    [Inject]
    private BoostersConfig Config { get; set; } = null!;

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Booster");
        var view = panel.Add<BoosterInfo>();
        view._description = panel.Sentence().Get<LocalizationModule>();
        return panel;
    }

    /// <summary>
    /// Nothing to redo: ItemInfoTooltip calls this for an item with an equal reference, and the
    /// description depends on nothing else.
    /// </summary>
    public void UpdateItem(MergeItemRecord item)
    {
    }
}
