using Engine.Assets;
using Engine.Drawing;

namespace Game.Location;

/// <summary>The files of the game that are missing or damaged, but for those without which one can play.</summary>
internal static class LostFiles
{
    // What only developers use, and sounds. What only these show isn't needed either.
    private static readonly string[] s_dispensable = ["Admin/", "Demo/", "sounds/"];

    // Every map is drawn with these, and chests open everywhere, though only some places name them.
    private static readonly string[] s_shared = ["pictures/effects/", "pictures/map/fog/", "pictures/map/objects/chest_open."];

    private static readonly EnumerationOptions s_everywhere = new() { RecurseSubdirectories = true };

    /// <summary>Another number whenever one more file proves to be damaged.</summary>
    public static int Version => AssetStore.Current.Catalogue.LostFiles.Count + PictureStore.DamagedFiles.Count;

    /// <summary>Their paths in the content.</summary>
    public static IEnumerable<string> All => AssetStore.Current.Catalogue.LostFiles.Concat(PictureStore.DamagedFiles).Where(IsNeeded);

    /// <summary>
    /// The configs that need a file: one needs itself, all others are needed by those that name them. Without any, the code does.
    /// </summary>
    public static IReadOnlyList<string> FindUsers(string file)
    {
        if (file.EndsWith(".json"))
        {
            return [file];
        }

        if (s_shared.Any(file.StartsWith))
        {
            return [];
        }

        return [.. FindNaming(file).Where(config => !IsDispensable(config))];
    }

    // In the place of a translation, the English texts serve.
    private static bool IsNeeded(string file) =>
        !IsDispensable(file)
        && (!file.StartsWith("texts/") || file.EndsWith("/en.txt"))
        && (file.EndsWith(".json") || s_shared.Any(file.StartsWith) || !IsOnlyInDispensables(file));

    private static bool IsOnlyInDispensables(string file) => FindNaming(file) is [_, ..] users && users.All(IsDispensable);

    private static bool IsDispensable(string file) => s_dispensable.Any(file.StartsWith);

    private static List<string> FindNaming(string file)
    {
        var name = Path.ChangeExtension(file, null).Replace("pictures/", "").Replace("models/", "");
        return [.. from path in Directory.EnumerateFiles(ContentFolder.Path, "*.json", s_everywhere)
            let config = ContentFolder.KeyOf(path, ContentFolder.Path)
            where !config.StartsWith("pictures/") && Names(Read(path), name)
            select config];
    }

    private static string Read(string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is lost, too.
            return "";
        }
    }

    // A "#" leads to a part of a picture.
    private static bool Names(string config, string asset) => config.Contains($"\"{asset}\"") || config.Contains($"\"{asset}#");
}
