using Core.Items;
using Engine.Assets;
using Game.Expedition;
using Game.Merge.Configs;
using Game.Quests;

namespace Game.Tutorial;

/// <summary>
/// Finds lessons that would never begin, or ask for what never comes: nobody lists them, they wait for one that can't be
/// passed, or for a quest or a piece that their place doesn't have.
/// </summary>
public sealed class LessonsCanBegin : IContentRule
{
    public void Check(ContentCheck content)
    {
        var lists = content.Find<MergeExpeditionAssetsConfig>().Select(found => found.Value.TutorialConfig).OfType<TutorialConfig>().ToList();
        CheckListed(content, lists.SelectMany(list => list.Tutorials));
        CheckListed(content, lists.SelectMany(list => list.TutorialScripts));
        CheckOrder(content, [.. lists.SelectMany(list => list.TutorialScripts).Distinct()]);
        foreach (var (location, _) in content.Find<MergeExpeditionConfig>().Where(found => found.Value.Map is not null).ToList())
        {
            CheckNeeds(content, location, AssetStore.Current.LoadNow<ExpeditionAssetsConfig>(location.Map!) as MergeExpeditionAssetsConfig);
        }
    }

    private static void CheckListed<T>(ContentCheck content, IEnumerable<T> listed)
        where T : ConfigAsset
    {
        var known = listed.ToHashSet();
        foreach (var (lesson, place) in content.Find<T>().Where(found => !known.Contains(found.Value)))
        {
            content.Fail(place, $"no location has the lesson {lesson.AssetName}");
        }
    }

    /// <summary>Each lesson must come into reach when those before it are passed.</summary>
    private static void CheckOrder(ContentCheck content, List<TutorialScriptDescriptor> waiting)
    {
        var passed = new HashSet<TutorialScriptReference>();
        while (waiting.RemoveAll(lesson => NamedBy<TutorialScriptReference>(lesson.Config).All(passed.Contains) && passed.Add(lesson.Reference)) > 0)
        {
        }

        foreach (var lesson in waiting)
        {
            content.Fail($"{lesson}", $"the lesson {lesson.AssetName} waits for one that nobody can pass");
        }
    }

    private static void CheckNeeds(ContentCheck content, MergeExpeditionConfig location, MergeExpeditionAssetsConfig? assets)
    {
        var lessons = assets?.TutorialConfig;
        var needs = (lessons?.TutorialScripts ?? []).Select(script => (Lesson: $"{script}", Config: (object?)script.Config))
            .Concat((lessons?.Tutorials ?? []).Select(tutorial => ($"{tutorial}", (object?)tutorial.Trigger)));
        foreach (var (lesson, config) in needs)
        {
            foreach (var quest in NamedBy<QuestReference>(config).Where(quest => !assets!.Quests.Any(listed => listed.Reference.Equals(quest))))
            {
                content.Fail(lesson, $"{location.ID} never has the quest {quest.AssetName}");
            }

            foreach (var piece in NamedBy<ItemReference>(config).Where(piece => location.MergeBoard?.HasMergeItem(piece) != true))
            {
                content.Fail(lesson, $"the board of {location.ID} never has {piece.AssetName}");
            }
        }
    }

    /// <summary>What designers have named in the config of a lesson or its trigger, alone or in a list.</summary>
    private static IEnumerable<T> NamedBy<T>(object? config) => config?.GetType().GetProperties()
        .Select(property => property.GetValue(config))
        .SelectMany(value => value is T one ? [one] : value as IEnumerable<T> ?? []) ?? [];
}
