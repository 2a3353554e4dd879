/*
 * Counts how often a recipe is finished on the merge board and is done at Config.Count. OnCrafted
 * raises Record.Progress for a matching completion and then calls Check. Given tells what
 * factories on the board already hold towards the cost, and Search looks for a factory that can
 * make the recipe.
 */
using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.Expedition.Search.Model;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Quests.Tasks;

/// <summary>Something is to be made on the board.</summary>
public sealed class MergeFactoryCraftTaskConfig : QuestTaskConfig
{
    [Needed]
    private readonly MergeFactoryRecipe _recipe = null!;
    [RangeLimit(1)]
    private readonly int _count;

    public MergeFactoryRecipe Recipe => _recipe;

    public int Count => _count;

    public override Type ModelType => typeof(MergeFactoryCraftTaskModel);
}

public sealed class MergeFactoryCraftTaskModel(QuestReference reference, MergeFactoryCraftTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<MergeFactoryCraftTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveRecipe, IQuestObjectiveSearch
{
    public int CurrentCount => Record.Progress;

    public int TargetCount => Config.Count;

    public IReadOnlyList<ConsumablePack> Cost => Config.Recipe.Ingredients;

    /// <summary>
    /// An idle factory gives a pack of 1 for each ingredient put in, a busy one the whole Cost. For
    /// a recipe of two logs and one stone, an idle factory with one log yields one log, a busy one
    /// two logs and a stone. Pieces with no factory, or with one set to another recipe, drop out.
    /// </summary>
    public IEnumerable<ConsumablePack> Given =>
        from piece in Context.Record.Board.Values
        let factory = piece.GetComponent<FactoryItemComponent>()
        where factory?.Recipe == Config.Recipe.Reference
        from pack in factory.IsBusy ? Cost : factory.Ingredients.Select(item => new ConsumablePack(item, 1))
        select pack;

    protected override bool IsDone => Record.Progress >= Config.Count;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public void Search()
    {
        var factories = Context.Config.MergeBoard.Factories;
        // The first factory that knows the recipe is taken; if the board's config has none,
        // nothing is searched.
        if (factories.FirstOrDefault(factory => factory.GetRecipe(Config.Recipe.Reference) is not null) is { } factory)
        {
            SearchService.Search<SearchItemOnBoardStrategy>(new ItemReferenceSearchModel(factory.FactoryItem, self: true));
        }
    }

    [EventHandler(MergeFactoryEvent.CRAFT_COMPLETED)]
    private void OnCrafted(MergeFactoryRecipeReference? recipe)
    {
        if (recipe == Config.Recipe.Reference)
        {
            Record.Progress++;
            Check();
        }
    }
}
