using Engine.Assets;
using Game.Crafting.Configs;

namespace Game.Crafting;

/// <summary>The window of a workshop has three places for what a recipe needs.</summary>
public sealed class RecipesHaveRoom : IContentRule
{
    private const int Places = 3;

    public void Check(ContentCheck content)
    {
        foreach (var (recipe, place) in content.Find<CraftRecipe>().Where(found => found.Value.Cost.Count > Places))
        {
            content.Fail(place, $"the recipe {recipe.Id} needs {recipe.Cost.Count} kinds of things, but there is room for {Places}");
        }
    }
}
