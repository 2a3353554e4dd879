using Engine.Assets;
using Game.Crafting.Configs;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Maps;
using Game.Quests.Tasks;
using Game.Tags;

namespace Game.Quests;

/// <summary>
/// Finds quests and lessons that ask for things which only the map of another place has, for more of them than there are, or for
/// something that nobody there makes.
/// </summary>
public sealed class MapsHaveWhatIsAskedFor : IContentRule
{
    public void Check(ContentCheck content)
    {
        var places = QuestPlace.FindAll(content).ToDictionary(place => place, place => MapLife.Of(place.Assets));
        foreach (var (place, things) in places)
        {
            foreach (var (selector, where) in place.FindAsked<ITagSelector>().Where(asked => !Has(things, asked.Value)))
            {
                if (places.Values.Any(others => Has(others, selector)))
                {
                    content.Fail(where, $"no thing of {place.Id} has the tags {string.Join(", ", selector.AnyOf ?? [])}");
                }
            }

            CheckCounts(content, place, things);
            CheckKinds(content, place, MapLife.KindsOf(place.Assets));
        }
    }

    private static bool Has(List<MapLife> things, ITagSelector selector) => things.Exists(thing => thing.Count(selector) > 0);

    private static void CheckCounts(ContentCheck content, QuestPlace place, List<MapLife> things)
    {
        var tasks = place.FindAsked<EntityTaskConfig>().Select(task => (task.Value.Count, Most: things.Count(thing => thing.Count(task.Value.Selector) > 0), task.Place))
            .Concat(place.FindAsked<EntityDestroyedTaskConfig>().Select(task => (task.Value.Count, Most: CountGoing(things, task.Value.Selector), task.Place)));
        foreach (var (count, most, where) in tasks.Where(task => task.Most > 0 && task.Count > task.Most))
        {
            content.Fail(where, $"{place.Id} has {most} of these things at most, not {count}");
        }
    }

    private static int CountGoing(List<MapLife> things, ITagSelector? selector) =>
        things.Exists(thing => thing.IsEndless && thing.Count(selector) > 0) ? int.MaxValue : things.Sum(thing => thing.Count(selector));

    private static void CheckKinds(ContentCheck content, QuestPlace place, HashSet<EntityConfig> kinds)
    {
        foreach (var (kind, where) in place.FindAsked<EntityConfig>().Where(asked => !kinds.Contains(asked.Value)))
        {
            content.Fail(where, $"the map of {place.Id} never has {kind.AssetName}");
        }

        var made = kinds.SelectMany(kind => kind.TryGetComponent<CraftStation>(out var station) ? station.Recipes : []).ToHashSet();
        foreach (var (recipe, where) in place.FindAsked<CraftRecipe>().Where(asked => !made.Contains(asked.Value)))
        {
            content.Fail(where, $"nobody on {place.Id} makes {recipe.Id}");
        }
    }
}
