namespace Engine.Assets;

/// <summary>The folder of everything that designers author. The build puts it beside the program.</summary>
public static class ContentFolder
{
    /// <summary>Where the folder is.</summary>
    public static string Path { get; } = System.IO.Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>
    /// The path of a file below a folder, without its ending and with "/" on every system: "items/coin".
    /// </summary>
    public static string KeyOf(string file, string folder) =>
        System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(folder, file), null).Replace('\\', '/');
}
