using Engine.Assets;
using Game.Expedition.Features.Interaction.Components;

namespace Game.Tutorial.Scripts;

/// <summary>
/// A workshop's window opens with the last recipe of its list. The lesson leaves the player nothing but the button that makes it,
/// so that must be what it teaches.
/// </summary>
public sealed class BarrelsAreOfferedFirst : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (lesson, place) in content.Find<LootboxProductionTutorialConfig>())
        {
            if (lesson.WorkshopEntity?.TryGetComponent<CraftStation>(out var station) == true && station.Recipes.LastOrDefault() != lesson.DesiredRecipe)
            {
                content.Fail(place, $"Nobody could end this lesson: {lesson.DesiredRecipe?.Id} must be the last recipe of its workshop");
            }
        }
    }
}
