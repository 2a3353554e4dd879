namespace Engine.Assets;

/// <summary>The folder of everything that designers author. The build puts it beside the program.</summary>
public static class ContentFolder
{
    private static readonly EnumerationOptions s_everywhere = new() { RecurseSubdirectories = true, AttributesToSkip = default };

    /// <summary>Where the folder is.</summary>
    public static string Path { get; } = System.IO.Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>
    /// The path of a file below a folder, without its ending and with "/" on every system: "items/coin".
    /// </summary>
    public static string KeyOf(string file, string folder) =>
        System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    /// <summary>
    /// The files below a folder that have one of these endings, by their path without it. Of several that differ only in their
    /// ending, the one that is named first counts.
    /// </summary>
    internal static Dictionary<string, string> FindFiles(string folder, params string[] endings)
    {
        var files = new Dictionary<string, string>();
        foreach (var file in endings.SelectMany(ending => Enumerate(folder, ending)))
        {
            var name = KeyOf(file, folder);
            if (!files.TryAdd(name, file))
            {
                Log.Error($"{System.IO.Path.GetRelativePath(folder, file)} is left out, since {System.IO.Path.GetFileName(files[name])} has the same name.");
            }
        }

        return files;
    }

    /// <summary>
    /// The files with this ending, in the same order on every disk, but for those in folders that may not be read; none when there is
    /// no such folder. What begins with a point was written by some system for itself.
    /// </summary>
    internal static IEnumerable<string> Enumerate(string folder, string ending) => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*" + ending, s_everywhere).Where(path => System.IO.Path.GetFileName(path)[0] != '.').Order(StringComparer.Ordinal)
        : [];
}
