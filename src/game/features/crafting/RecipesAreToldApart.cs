using Engine.Assets;
using Game.Crafting.Configs;

namespace Game.Crafting;

/// <summary>Workshops, quests and saved games know a recipe by its id.</summary>
public sealed class RecipesAreToldApart : IContentRule
{
    public void Check(ContentCheck content) => content.TellApart<CraftRecipe>("recipe", recipe => recipe.Id);
}
