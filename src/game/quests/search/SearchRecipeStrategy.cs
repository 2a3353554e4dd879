/*
 * Narrows the entity search to those with a CraftStation whose Recipes hold the model's RecipeId.
 * A recipe found only among the station's LockedRecipes doesn't match.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;

namespace Game.Search.Strategy;

/// <summary>Finds the workshop that knows a recipe.</summary>
public sealed class SearchRecipeStrategy : SearchEntityStrategy<RecipeSearchModel>
{
    protected override bool Filter(IEntity entity) =>
        entity.EntityConfig.TryGetComponent<CraftStation>(out var station)
        && station.Recipes.Any(recipe => recipe.Id == Model.RecipeId);
}
