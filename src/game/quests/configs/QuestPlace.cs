using Engine.Assets;
using Game.Expedition;
using Game.Merge.Configs;

namespace Game.Quests;

/// <summary>A location, and whatever asks something of the player there: its quests and its lessons.</summary>
internal sealed class QuestPlace(ContentCheck content, MergeExpeditionConfig location, ExpeditionAssetsConfig assets)
{
    public string Id => location.ID;

    public MergeExpeditionConfig Location => location;

    public ExpeditionAssetsConfig Assets => assets;

    /// <summary>The quests, and the config that says when each begins and what is taught.</summary>
    public IReadOnlyList<ConfigAsset> Askers { get; } =
        [assets, .. content.Find<QuestConfig>().Select(found => found.Value).Where(quest => assets.Quests.Any(listed => listed.Reference.Equals(quest.Reference)))];

    public static List<QuestPlace> FindAll(ContentCheck content) =>
    [
        .. from location in content.Find<MergeExpeditionConfig>().Select(found => found.Value).ToList()
           where location.Map is not null
           let assets = AssetStore.Current.LoadNow<ExpeditionAssetsConfig>(location.Map!)
           where assets is not null
           select new QuestPlace(content, location, assets),
    ];

    /// <summary>Every T that a quest or a lesson names.</summary>
    public IEnumerable<(T Value, string Place)> FindAsked<T>() => Askers.SelectMany(content.FindWithin<T>);
}
