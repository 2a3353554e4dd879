/*
 * Counts how often a recipe is completed in crafting and is done at Config.Count. Completions come
 * in through OnCrafted, which matches by recipe id and raises Record.Progress before it calls
 * Check, as IsDone reads the record. Given is drawn from the crafts in the expedition's record,
 * apart from that progress.
 */
using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.Crafting.Configs;
using Game.Crafting.Events;
using Game.Expedition;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Quests.Tasks;

/// <summary>Something is to be made in a workshop.</summary>
public sealed class RecipeCraftedTaskConfig : QuestTaskConfig
{
    [Needed]
    private readonly CraftRecipe _recipe = null!;
    [RangeLimit(1)]
    private readonly int _count;

    public CraftRecipe Recipe => _recipe;

    public int Count => _count;

    public override Type ModelType => typeof(RecipeCraftedTaskModel);
}

public sealed class RecipeCraftedTaskModel(QuestReference reference, RecipeCraftedTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<RecipeCraftedTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveRecipe, IQuestObjectiveSearch
{
    public int CurrentCount => Record.Progress;

    public int TargetCount => Config.Count;

    public IReadOnlyList<ConsumablePack> Cost => Config.Recipe.Cost;

    /// <summary>
    /// Each craft of this recipe in the record stands for its full Cost: two crafts of a recipe
    /// that costs three planks yield two packs of three, not one of six. Context.Model has to be
    /// set when this is read.
    /// </summary>
    public IEnumerable<ConsumablePack> Given =>
        Context.Model!.Record.EntityCraftRecord.Crafts.Values.Where(craft => craft.RecipeId == Config.Recipe.Id).SelectMany(_ => Cost);

    protected override bool IsDone => Record.Progress >= Config.Count;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    public void Search() => SearchService.Search<SearchRecipeStrategy>(new RecipeSearchModel(Config.Recipe.Id));

    [EventHandler(CraftEvent.COMPLETED)]
    private void OnCrafted(string recipeId)
    {
        if (recipeId == Config.Recipe.Id)
        {
            Record.Progress++;
            Check();
        }
    }
}
