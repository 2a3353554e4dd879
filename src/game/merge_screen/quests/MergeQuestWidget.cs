using Core.Items;
using Core.UI.Components;
using Engine.Text;
using Game.Quests;

namespace Game.Merge.UI;

/// <summary>The card of a quest: what it still needs, and how much of that the player has.</summary>
public sealed partial class MergeQuestWidget : ListViewComponent<IQuestTaskModel>
{
    private readonly List<(ItemView Item, Label Count)> _goals = [];

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    public override Flow Initialize()
    {
        ShowGoals();
        return Flow.Completed;
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void ShowGoals()
    {
        var needs = Model is null ? [] : QuestManager.GetQuestRequirements(Model);
        for (var i = 0; i < _goals.Count; i++)
        {
            var need = needs.ElementAtOrDefault(i);
            _goals[i].Item.Transform.Parent!.SceneObject.SetActive(need is not null);
            _goals[i].Item.Item = need?.Reference;
            _goals[i].Count.Text = need is null ? "" : $"{ItemManager.Get<ConsumablePack>(need.Reference).Amount} / {need.Amount}";
        }
    }
}
