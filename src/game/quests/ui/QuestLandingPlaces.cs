using Core.Items;
using Game.Quests.Tasks;
using Game.UI.UIFlyManager;

namespace Game.Quests.UI;

/// <summary>Items that no counter shows belong to the card of the quest that wants them.</summary>
public sealed class QuestLandingPlaces(QuestManager questManager, Deliveries deliveries) : ILandingPlaceResolver
{
    public string? Resolve(ItemReference item) =>
        questManager.Quests.FirstOrDefault(quest => quest.Task is { Config.Hidden: false } task && IsAbout(task, item)) is { } quest
            ? QuestAnchors.Marker(quest.Reference)
            : null;

    // It counts until the quest is over, also when it has just been given.
    private bool IsAbout(IQuestTaskModel task, ItemReference item) => task switch
    {
        IQuestObjectiveEntity entity => deliveries.FindTargets(entity).SelectMany(deliveries.GetCost).Any(pack => pack.Reference.Equals(item)),
        IQuestObjectiveItem wanted => wanted.ItemReference.Equals(item),
        RecipeCraftedTaskModel { Config.Recipe.Product: var product } => product.Reference.Equals(item),
        _ => false,
    };
}
