/*
 * Looks for dead ends across all quests and locations. Check first reports quests that no location
 * lists, then CheckOrder plays through the requirements of each location's quests. CheckTags,
 * CheckPlaces and CheckIslands then compare what is asked for with the things on the maps, the
 * known locations and the steps that unlock or complete a location. The checks share no state and
 * only report, so their order affects nothing but the order of the failures.
 */
using Engine.Assets;
using Game.Common;
using Game.Expedition;
using Game.Expedition.Maps;
using Game.Expedition.Quests;
using Game.Location;
using Game.Merge.Extensions;
using Game.Quests.Tasks;
using Game.Requirements;
using Game.Tags;

namespace Game.Quests;

/// <summary>
/// Finds quests that would never begin or end: nobody lists them, or they wait for what never comes. Lessons, too, may
/// only ask for things that there are.
/// </summary>
public sealed class QuestsCanBePlayed : IContentRule
{
    public void Check(ContentCheck content)
    {
        var places = content.Find<ExpeditionAssetsConfig>().ToList();
        var listed = places.SelectMany(found => found.Value.Quests).Select(quest => quest.Reference).ToHashSet();
        foreach (var (quest, place) in content.Find<QuestConfig>().Where(found => !listed.Contains(found.Value.Reference)))
        {
            content.Fail(place, $"no location has the quest {quest.AssetName}");
        }

        foreach (var (assets, place) in places)
        {
            CheckOrder(content, assets, place);
        }

        CheckTags(content, places.Select(found => found.Value));
        CheckPlaces(content);
        CheckIslands(content);
    }

    /// <summary>Each quest must come into reach when those before it are over.</summary>
    private static void CheckOrder(ContentCheck content, ExpeditionAssetsConfig assets, string place)
    {
        // A copy, because the loop below takes quests out of it until only those out of reach are
        // left.
        var waiting = assets.Quests.ToList();
        var over = new HashSet<QuestReference>();
        // Each pass removes the quests whose requirements are met and, through over.Add, counts
        // them as over for those further down. If C needs B and B needs A, listed as C, B, A, the
        // passes remove A, then B, then C, and a fourth removes nothing and ends the loop. Quests
        // that wait for each other stay. So does a second entry for the same quest, since Add
        // returns false for it.
        while (waiting.RemoveAll(quest => quest.Requirements.All(CanBeMet) && over.Add(quest.Reference)) > 0)
        {
        }

        foreach (var quest in waiting)
        {
            content.Fail(place, $"the quest {quest.Reference.AssetName} can never begin");
        }

        // Only a RequirementQuest with a Value of true can hold a quest back here; any other
        // requirement is taken as one that can be met.
        bool CanBeMet(IRequirement requirement) =>
            requirement is not RequirementQuest { Value: true } before || over.Contains(before.Reference);
    }

    private static void CheckTags(ContentCheck content, IEnumerable<ExpeditionAssetsConfig> places)
    {
        // The things of all maps are pooled: a selector passes if any map has a match, even one
        // far from the quest. MapsHaveWhatIsAskedFor compares place by place.
        var things = places.SelectMany(MapLife.Of).ToList();
        foreach (var (selector, place) in content.Find<ITagSelector>().Where(found => !things.Exists(thing => thing.Matches(found.Value))))
        {
            content.Fail(place, $"no thing of any map has the tags {string.Join(", ", selector.AnyOf ?? [])}");
        }
    }

    private static void CheckPlaces(ContentCheck content)
    {
        var known = content.Find<LocationConfigMap>().SelectMany(found => found.Value.GetAllLocations()).OfType<LocationConfig>()
            .Select(location => location.ID).ToHashSet();
        // Tasks and steps name a location by its ID, so a mistyped one shows up only by this
        // comparison.
        var asked = content.Find<LocationCompleteTaskConfig>().Select(found => (found.Value.Location, found.Place))
            .Concat(content.Find<LocationUnlockStepConfig>().Select(found => (found.Value.Location, found.Place)));
        foreach (var (location, place) in asked.Where(asked => !known.Contains(asked.Location)))
        {
            content.Fail(place, $"there is no location '{location}' in the LocationConfigMap");
        }
    }

    /// <summary>An island that is to be finished must come out of the fog, and have an end.</summary>
    private static void CheckIslands(ContentCheck content)
    {
        // The first location on the sea map of each LocationConfigMap counts as open without a
        // step; the others need a LocationUnlockStepConfig that names them.
        var open = content.Find<LocationConfigMap>().SelectMany(found => found.Value.Locations.OnSeaMap().Take(1)).Select(first => first.ID)
            .Concat(content.Find<LocationUnlockStepConfig>().Select(found => found.Value.Location)).ToHashSet();
        // FindAll leaves out locations without a map or without loadable assets, so those aren't
        // judged here.
        foreach (var island in QuestPlace.FindAll(content))
        {
            foreach (var (_, place) in content.Find<LocationCompleteTaskConfig>().Where(found => found.Value.Location == island.Id))
            {
                // An island that isn't shown in the map selection needs no unlocking, but must
                // still have an end.
                if (island.Location.IsShowInMapSelection && !open.Contains(island.Id))
                {
                    content.Fail(place, $"{island.Id} can stay in the fog: no quest has a LocationUnlockStepConfig for it");
                }

                if (!island.FindAsked<LocationCompleteStepConfig>().Any())
                {
                    content.Fail(place, $"{island.Id} never ends: its last quest needs a LocationCompleteStepConfig");
                }
            }
        }
    }
}
