using Engine.Assets;
using Game.Expedition;
using Game.Merge.Configs;

namespace Game.Quests;

/// <summary>A location, and whatever asks something of the player there: its quests and its lessons.</summary>
internal sealed class QuestPlace(ContentCheck content, MergeExpeditionConfig location, ExpeditionAssetsConfig assets, ILookup<QuestReference, QuestConfig> quests)
{
    public string Id => location.ID;

    public MergeBoardConfig? Board => location.MergeBoard;

    public ExpeditionAssetsConfig Assets => assets;

    public static List<QuestPlace> FindAll(ContentCheck content)
    {
        var quests = content.Find<QuestConfig>().ToLookup(found => found.Value.Reference, found => found.Value);
        return
        [
            .. from location in content.Find<MergeExpeditionConfig>().Select(found => found.Value).Where(location => location.Map is not null).ToList()
               let assets = AssetStore.Current.LoadNow<ExpeditionAssetsConfig>(location.Map!)
               where assets is not null
               select new QuestPlace(content, location, assets, quests),
        ];
    }

    /// <summary>Every T that a quest or a lesson names.</summary>
    public IEnumerable<(T Value, string Place)> FindAsked<T>()
    {
        IEnumerable<ConfigAsset?> lessons = [(assets as MergeExpeditionAssetsConfig)?.TutorialConfig];
        return assets.Quests.SelectMany(quest => quests[quest.Reference]).Concat(lessons.OfType<ConfigAsset>()).SelectMany(content.FindWithin<T>);
    }
}
