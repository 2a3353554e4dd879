/*
 * Compares what the quests and lessons of each location name with what its own merge board offers.
 * Check collects the places and the exempt items once, then takes place by place: first the items
 * of tasks and steps, looked up through Has, then the recipes, looked up among those of the
 * board's factories. Each mismatch goes to ContentCheck.Fail with the spot that asked.
 */
using Core.Items;
using Engine.Assets;
using Game.Boosters;
using Game.Merge.Configs;
using Game.Quests.Tasks;
using Game.Scenario.ScenarioSteps.Kovra;

namespace Game.Quests;

/// <summary>Finds quests and lessons that ask for a piece or a recipe which the board of their place never has.</summary>
public sealed class BoardsHaveWhatIsAskedFor : IContentRule
{
    public void Check(ContentCheck content)
    {
        var places = QuestPlace.FindAll(content);
        // Items named by a lootbox or booster config excuse a step below, but not a task.
        var guests = content.Find<LootboxSettings>().Select(found => found.Value.ItemReference)
            .Concat(content.Find<BoosterConfig>().Select(found => found.Value.Item)).ToHashSet();
        foreach (var place in places)
        {
            // What no board has comes from somewhere else.
            var tasks = place.FindAsked<IExpeditionItemTaskModel>().Select(task => (Item: task.Value.Reference, task.Place))
                .Where(task => places.Exists(other => Has(other, task.Item)));
            // A step may name no item, or one without a valid key; both drop out before the
            // lookup.
            var steps = place.FindAsked<IItemStepData>().Select(step => (Item: step.Value.Item!, step.Place))
                .Where(step => step.Item is { IsKeyValid: true } && !guests.Contains(step.Item));
            foreach (var (item, where) in tasks.Concat(steps).Where(asked => !Has(place, asked.Item)))
            {
                content.Fail(where, $"the board of {place.Id} never has {item.AssetName}");
            }

            // Without a merge board this set is empty, so a recipe asked for there is reported.
            var made = (place.Location.MergeBoard?.Factories ?? []).SelectMany(factory => factory.Recipes).ToHashSet();
            foreach (var (task, where) in place.FindAsked<MergeFactoryCraftTaskConfig>())
            {
                if (!made.Contains(task.Recipe))
                {
                    content.Fail(where, $"nothing on the board of {place.Id} makes {task.Recipe?.AssetName}");
                }
            }
        }
    }

    /// <summary>
    /// With no merge board the comparison is null == true, which is false: such a place has no
    /// item.
    /// </summary>
    private static bool Has(QuestPlace place, ItemReference item) => place.Location.MergeBoard?.HasMergeItem(item) == true;
}
