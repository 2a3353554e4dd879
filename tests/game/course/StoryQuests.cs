using Core.Common;
using Engine.Assets;
using Game.Expedition;
using Game.Location;
using Game.Merge;
using Game.Quests;

/// <summary>The quests of all places, and which are over.</summary>
internal static class StoryQuests
{
    private const string LastQuest = "M_001ML_Quest14";

    private static readonly string[] s_places = ["P_001PE", "M_001ML", "P_002MM"];

    public static IEnumerable<QuestReference> All => s_places
        .SelectMany(place => AssetStore.Current.LoadNow<ExpeditionAssetsConfig>($"Locations/{place}_Assets")!.Quests)
        .Select(quest => quest.Reference);

    /// <summary>After this one, nobody wants anything more.</summary>
    public static QuestReference Last => All.Last(quest => quest.AssetName == LastQuest);

    /// <summary>Nothing before the game has begun.</summary>
    public static IEnumerable<QuestReference> Concluded => ContainerContext.Instance.Container is null ? [] : All.Where(IsConcluded);

    public static bool IsConcluded(QuestReference quest) => s_places.Any(place =>
        Get<LocationManager>().Get<IMergeExpeditionModel>(place)!.Record.QuestProfile.IsConcluded(quest));
}
