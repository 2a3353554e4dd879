namespace Engine.Files;

/// <summary>
/// The folder that holds everything a game keeps on this device. Until the program opens one, it is an empty folder
/// that ends with the process, so that tests and tools never touch a player's own.
/// </summary>
public static class DataFolder
{
    private static string? s_path;

    /// <summary>The full path of the open folder.</summary>
    public static string Path => s_path ??= MakeTemporary();

    /// <summary>How many bytes the disk still takes.</summary>
    public static long FreeRoom
    {
        get
        {
            try
            {
                return new DriveInfo(OperatingSystem.IsWindows() ? System.IO.Path.GetPathRoot(Path)! : Path).AvailableFreeSpace;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
            {
                // Some drives don't say.
                return long.MaxValue;
            }
        }
    }

    /// <summary>From now on everything is kept here. The folder is made if need be.</summary>
    public static void Open(string path)
    {
        var full = System.IO.Path.GetFullPath(path);
        Directory.CreateDirectory(full);
        s_path = full;
    }

    /// <summary>Where the operating system wants a program of this name to keep the player's data.</summary>
    public static string OfPlayer(string programName) => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        programName);

    /// <summary>The full path of a file in the folder.</summary>
    public static string File(string name) => System.IO.Path.Combine(Path, name);

    private static string MakeTemporary()
    {
        var folder = Directory.CreateTempSubdirectory("game-data-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (IOException)
            {
                // Somebody still reads in it; the system clears its temporary folder by itself.
            }
        };
        return folder;
    }
}
