using System.Text.RegularExpressions;
using Core.JsonCore;
using Engine.Assets;
using Engine.Files;

/// <summary>The game's content with everything in it that <see cref="WrongContentTests"/> lists, and what the check says of it.</summary>
public sealed class WrongContent : IDisposable
{
    private readonly InstalledGame _game = new();

    public WrongContent()
    {
        foreach (var row in WrongContentTests.Rows)
        {
            Write(file: (string)row[0], right: (string)row[1], wrong: (string)row[2]);
        }

        // What authors make shorter isn't cut short.
        var list = _game.Find("files.txt");
        SafeFile.Write(list, Regex.Replace(File.ReadAllText(list), "(?m)^[0-9]+", "0"));
        Faults = _game.Run(Program.CheckContent).Split('\n');
    }

    /// <summary>The lines that the check prints, in their order.</summary>
    public IReadOnlyList<string> Faults { get; }

    /// <summary>What the process does: it checks the content.</summary>
    public static int Report() => ContentCheck.Report(Console.Out, typeof(Json).Assembly);

    public void Dispose() => _game.Dispose();

    private void Write(string file, string right, string wrong)
    {
        var path = _game.Find(file);
        var text = right.Length == 0 ? "" : File.ReadAllText(path);
        var place = text.IndexOf(right, StringComparison.Ordinal);
        Assert.True(place >= 0, $"{file} has no {right}");
        SafeFile.Write(path, text.Remove(place, right.Length).Insert(place, wrong));
    }
}
