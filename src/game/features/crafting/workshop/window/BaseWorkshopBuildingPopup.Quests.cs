using Game.Crafting.Configs;
using Game.Quests;
using Game.Quests.Tasks;

namespace Game.Crafting.UI;

/// <summary>What the workshop has to do with the player's quests.</summary>
public abstract partial class BaseWorkshopBuildingPopup<TModel>
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    private bool IsWanted(CraftRecipe recipe) => QuestManager.Quests.Any(quest =>
        quest.Task is RecipeCraftedTaskModel { Record.Complete: false, Config.Recipe: var wanted } && wanted == recipe);

    /// <summary>Whether there is anything to do with one more.</summary>
    private bool IsOfUse(CraftRecipe recipe) => recipe.Quest is not { } quest || !QuestManager.IsTaskDone(quest);
}
