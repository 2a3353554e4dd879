using Engine.Assets;
using Engine.Files;
using Game;
using Game.Expedition;
using Game.Merge.Configs;
using Game.Quests;
using Game.Requirements;

/// <summary>Lets a test play without the game's own quests, as one who knows all buttons, and give the player other quests.</summary>
internal static class Story
{
    private static readonly string[] s_places = ["P_001PE", "M_001ML", "P_002MM"];

    // Held, so that the game finds the same objects.
    private static readonly List<QuestConfig> s_quests = [];
    private static List<IQuestsDatabase> s_databases = [];
    private static ViewRequirements? s_requirements;

    public static void StartWithout()
    {
        Forget();
        GameProgram.Start();
    }

    /// <summary>Takes all quests out of the places, until the next game begins.</summary>
    public static void Forget()
    {
        s_quests.Clear();
        s_databases = [.. s_places.Select(place => AssetStore.Current.LoadNow<ExpeditionAssetsConfig>($"Locations/{place}_Assets")!)];
        foreach (var database in s_databases)
        {
            foreach (var quest in database.Quests.ToArray())
            {
                database.RemoveQuest(quest);
            }
        }

        s_requirements = AssetStore.Current.LoadNow<ViewRequirements>("Common/Configs/ViewRequirements")!;
        foreach (var requirement in typeof(ViewRequirements).GetProperties().Where(property => property.PropertyType == typeof(IRequirement)))
        {
            requirement.SetValue(s_requirements, null);
        }
    }

    /// <summary>Adds a quest to every place. The JSON says what stands in its config.</summary>
    public static QuestReference Add(string name, string config)
    {
        var folder = Directory.CreateTempSubdirectory("quest-test-").FullName;
        SafeFile.Write(Path.Combine(folder, $"Test/{name}.json"), $$"""{ "$type": "QuestConfig", {{config}} }""");
        AssetStore.Current.AddFolder(folder);
        var quest = AssetStore.Current.LoadNow<QuestConfig>("Test/" + name)!;
        s_quests.Add(quest);
        Directory.Delete(folder, recursive: true);
        Add(quest.Reference);
        return quest.Reference;
    }

    public static void Add(QuestReference quest) => s_databases.ForEach(database => database.AddQuest(new QuestSettings(quest)));
}
