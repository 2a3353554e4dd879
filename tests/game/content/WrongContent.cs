using System.Diagnostics;
using Core.JsonCore;
using Engine.Assets;
using Engine.Files;

/// <summary>
/// The game's content with everything in it that <see cref="WrongContentTests"/> lists, and what the check says of it. Pictures
/// are read once in the life of a program, so the check has a process of its own.
/// </summary>
public sealed class WrongContent : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("wrong-content-").FullName;

    public WrongContent()
    {
        foreach (var folder in new[] { "content", "fonts" })
        {
            Copy(Path.Combine(AppContext.BaseDirectory, folder), Path.Combine(_home, folder));
        }

        foreach (var row in WrongContentTests.Rows)
        {
            Write(file: (string)row[0], right: (string)row[1], wrong: (string)row[2]);
        }

        Faults = Check();
    }

    /// <summary>The lines that the check prints, in their order.</summary>
    public IReadOnlyList<string> Faults { get; }

    /// <summary>What the process does: it checks the content of a program that lies in this folder.</summary>
    public static int Report(string home)
    {
        AppContext.SetData("APP_CONTEXT_BASE_DIRECTORY", home);
        return ContentCheck.Report(Console.Out, typeof(Json).Assembly);
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    private void Write(string file, string right, string wrong)
    {
        var path = Path.Combine(_home, "content", file);
        var text = right.Length == 0 ? "" : File.ReadAllText(path);
        var place = text.IndexOf(right, StringComparison.Ordinal);
        Assert.True(place >= 0, $"{file} has no {right}");
        SafeFile.Write(path, text.Remove(place, right.Length).Insert(place, wrong));
    }

    private string[] Check()
    {
        var start = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { "exec", typeof(Program).Assembly.Location, Program.CheckContent, _home },
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        var faults = process.StandardOutput.ReadToEnd().Split('\n');
        process.WaitForExit();
        return faults;
    }
}
