using Engine.Assets;
using Game.Crafting.Configs;

namespace Game.Crafting;

/// <summary>Workshops, quests and saved games know a recipe by its id.</summary>
public sealed class RecipesAreToldApart : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var same in content.Find<CraftRecipe>().GroupBy(found => found.Value.Id).Where(same => same.Count() > 1))
        {
            content.Fail(same.Last().Place, $"another recipe has the id '{same.Key}', too");
        }
    }
}
