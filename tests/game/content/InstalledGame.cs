using System.Diagnostics;

/// <summary>
/// The files that a player has installed, which a test may damage. Pictures are read once in the life of a program, so whatever
/// uses these files has a process of its own.
/// </summary>
internal sealed class InstalledGame : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("installed-game-").FullName;

    public InstalledGame()
    {
        foreach (var folder in new[] { "content", "fonts" })
        {
            Copy(Path.Combine(AppContext.BaseDirectory, folder), Path.Combine(_home, folder));
        }
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    /// <summary>The path of a file of the content.</summary>
    public string Find(string file) => Path.Combine(_home, "content", file);

    /// <summary>Starts <see cref="Program"/> to do something with these files, and returns what it writes.</summary>
    public string Run(string purpose, params IEnumerable<string> arguments)
    {
        var start = Program.Prepare([purpose, _home, .. arguments]);

        // The tests themselves do without, since they run for long. Such a short life is over sooner with it.
        start.Environment["DOTNET_TieredCompilation"] = "1";
        using var process = Process.Start(start)!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output;
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
