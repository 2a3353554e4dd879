using Core.UI.Components;
using Game.Boosters;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>What a tool does.</summary>
public sealed class BoosterInfo : Component, IMergeItemInfo
{
    public MergeItemRecord Item
    {
        set => Description.UpdateKey(Config.GetConfig(value.Reference).Description);
    }

    private LocalizationModule Description { get; init; } = null!;

    [Inject]
    private BoostersConfig Config { get; set; } = null!;

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Booster");
        return panel.Element.Add(new BoosterInfo { Description = panel.Sentence().Get<LocalizationModule>() }).SceneObject;
    }

    public void UpdateItem(MergeItemRecord item)
    {
    }
}
