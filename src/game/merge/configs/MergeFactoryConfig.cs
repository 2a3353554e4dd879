using Core.Items;

namespace Game.Merge.Configs;

/// <summary>An item that makes others, and how.</summary>
public sealed class MergeFactoryConfig
{
    private readonly ItemReference _factoryItem = ItemReference.None;
    private readonly List<MergeFactoryRecipe> _recipes = [];

    public ItemReference FactoryItem => _factoryItem;

    public IReadOnlyList<MergeFactoryRecipe> Recipes => _recipes;

    /// <summary>The first recipe that these items can lead to. It needs all of them; with any other, some would be lost.</summary>
    public MergeFactoryRecipe? GetRecipe(IReadOnlyDictionary<ItemReference, int> includeItems) =>
        _recipes.Find(recipe => recipe.IsMatch(includeItems) && includeItems.Keys.All(recipe.Needs));

    /// <summary>Those that nobody can make, since others take what they need.</summary>
    public IEnumerable<MergeFactoryRecipe> FindNeverMade() => _recipes.Where(recipe =>
        GetRecipe(recipe.Ingredients.DistinctBy(pack => pack.Reference).ToDictionary(pack => pack.Reference, pack => pack.Amount)) != recipe);

    public MergeFactoryRecipe? GetRecipe(MergeFactoryRecipeReference? recipeReference) =>
        _recipes.Find(recipe => recipe.Reference == recipeReference);

    public bool CanAcceptIngredient(ItemReference itemReference) =>
        _recipes.Exists(recipe => recipe.Needs(itemReference));
}
