using Driver;
using Engine.Drawing;
using Engine.Files;
using Engine.Scenes;
using Game.Meta.UI;
using Newtonsoft.Json.Linq;
using SkiaSharp;

/// <summary>
/// What a reader of the README sees first: home, as somebody has it who has played to the end of the story. With "docs" as
/// the folder it takes the place of the one there.
/// </summary>
internal static class Cover
{
    private const string Home = "LocationProfile._locations.M_001ML.";

    // What would lie over the picture, and what would keep fields and people waiting.
    private static readonly string[] s_leftOut =
        ["RewardsProfile", "DailyTasksRecord", "CameraProfile", Home + "HarvestableRecord", Home + "EntityCraftRecord", Home + "ExternalProcesses"];

    public static void Save(string folder)
    {
        var profile = JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "EndOfStory.json")));
        foreach (var path in s_leftOut)
        {
            profile["Records"]!.SelectToken(path)!.Parent!.Remove();
        }

        var data = Directory.CreateTempSubdirectory("cover-").FullName;
        SafeFile.Write(Path.Combine(data, "Profile.json"), profile.ToString());
        using (var game = new HeadlessHost(Start, data, width: 1280, height: 720))
        {
            game.Until(() => LoadedScenes.Current.Find<MetaHUD>() is not null);
            game.Seconds(4.5);
            using var picture = Snapshot.Take();
            using var file = File.Create(Path.Combine(folder, "cover.jpg"));
            picture.Encode(SKEncodedImageFormat.Jpeg, quality: 90).SaveTo(file);
        }

        Directory.Delete(data, recursive: true);
    }

    private static void Start()
    {
        Preferences.Current.Set("TutorialManager.active", 0);
        Story.StartWithout();
    }
}
