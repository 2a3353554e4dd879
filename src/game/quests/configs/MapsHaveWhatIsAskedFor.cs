/*
 * Checks what the quests and lessons of each location ask of its map. MapLife.Of turns the assets
 * of a place into its things, each with one or more forms that can match a tag selector, and
 * MapLife.KindsOf gives the kinds of entity there. Check builds the things for all places first,
 * as one place is compared with the others, then tests tags, counts, and finally kinds and
 * recipes. Failures are reported where the demand is written, and the checks go on after them.
 */
using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Maps;
using Game.Quests.Tasks;
using Game.Tags;

namespace Game.Quests;

/// <summary>
/// Finds quests and lessons that ask for things which only the map of another place has, for more of them than there are, for
/// something to go that stays, or for something that nobody there makes.
/// </summary>
public sealed class MapsHaveWhatIsAskedFor : IContentRule
{
    public void Check(ContentCheck content)
    {
        var places = QuestPlace.FindAll(content).ToDictionary(place => place, place => MapLife.Of(place.Assets));
        foreach (var (place, things) in places)
        {
            foreach (var (selector, where) in place.FindAsked<ITagSelector>())
            {
                // Tags that no place has pass here; QuestsCanBePlayed reports those once for all
                // maps.
                if (!Has(things, selector) && places.Values.Any(others => Has(others, selector)))
                {
                    content.Fail(where, $"no thing of {place.Id} has the tags {string.Join(", ", selector.AnyOf ?? [])}");
                }
            }

            CheckCounts(content, place, things);
            CheckKinds(content, place, MapLife.KindsOf(place.Assets));
        }
    }

    private static bool Has(List<MapLife> things, ITagSelector selector) => things.Exists(thing => thing.Matches(selector));

    private static void CheckCounts(ContentCheck content, QuestPlace place, List<MapLife> things)
    {
        foreach (var (task, where) in place.FindAsked<EntityDestroyedTaskConfig>())
        {
            // Things to be destroyed are counted by their forms that can go, unlike the tasks
            // below, where a matching thing counts once however many forms it has.
            CheckCount(where, task.Count, CountGoing(things, task.Selector));
        }

        foreach (var (task, where) in place.FindAsked<EntityTaskConfig>())
        {
            CheckCount(where, task.Count, things.Count(thing => thing.Matches(task.Selector)));
        }

        foreach (var (task, where) in place.FindAsked<EntityNotExistTaskConfig>())
        {
            // Looks at single forms: one matching form that stays is enough for a failure, even if
            // the thing has others that go.
            var staying = things.SelectMany(thing => thing.Forms).Where(form => form.Kind.Stays());
            foreach (var form in staying.Where(form => form.Matches(task.Selector)))
            {
                content.Fail(where, $"{form.Kind.AssetName} is to go, but stays however often it is used");
            }

            var all = things.Count(thing => thing.Matches(task.Selector));
            // The two numbers must add up to what the map has. With 10 matching things and a Count
            // of 7, a MayStay of 3 passes, while 2 gives 9 and is reported. A MayStay of 0 skips
            // this.
            if (task.MayStay > 0 && task.Count + task.MayStay != all)
            {
                content.Fail(where, $"{place.Id} has {all} of these things: {task.Count} are to go, so {all - task.Count} may stay, not {task.MayStay}");
            }
        }

        void CheckCount(string where, int count, int most)
        {
            // A most of 0 is passed over, so things that are missing altogether aren't reported as
            // a wrong count. With a most of 3, a count of 3 passes and 4 fails.
            if (most > 0 && count > most)
            {
                content.Fail(where, $"{place.Id} has {most} of these things at most, not {count}");
            }
        }
    }

    /// <summary>
    /// Adds up forms, not things: one thing with two matching forms that both go counts as 2. A
    /// single endless thing with such a form lifts the result to int.MaxValue, which no count can
    /// exceed.
    /// </summary>
    private static int CountGoing(List<MapLife> things, ITagSelector? selector)
    {
        var going = things.ConvertAll(thing => (thing.IsEndless, Count: thing.Forms.Count(IsMeant)));
        return going.Exists(thing => thing is { IsEndless: true, Count: > 0 }) ? int.MaxValue : going.Sum(thing => thing.Count);

        bool IsMeant(MapForm form) => !form.Kind.Stays() && form.Matches(selector);
    }

    private static void CheckKinds(ContentCheck content, QuestPlace place, HashSet<EntityConfig> kinds)
    {
        // Unlike tags, a kind is reported even if no other map has it either.
        foreach (var (kind, where) in place.FindAsked<EntityConfig>().Where(asked => !kinds.Contains(asked.Value)))
        {
            content.Fail(where, $"the map of {place.Id} never has {kind.AssetName}");
        }

        // Kinds without a CraftStation add no recipes.
        var made = kinds.SelectMany(kind => kind.GetAny<CraftStation>()?.Recipes ?? []).ToHashSet();
        foreach (var (task, where) in place.FindAsked<RecipeCraftedTaskConfig>())
        {
            if (!made.Contains(task.Recipe))
            {
                content.Fail(where, $"no workshop of {place.Id} makes {task.Recipe?.Id}");
            }
        }
    }
}
