namespace Engine.Assets;

/// <summary>
/// The files that the build has put into a content folder, by the list that it left there. Others can't be lost: some systems
/// write files of their own beside them. In a folder without a list, which the build has not made, all files count.
/// </summary>
internal sealed class ContentList
{
    private const string FileName = "files.txt";

    /// <summary>The list itself is its own last line.</summary>
    private const string LastLine = "0 " + FileName;

    private readonly string _folder;
    private readonly Dictionary<string, long>? _sizes;

    public ContentList(string folder)
    {
        _folder = folder;
        if (Read(Path.Combine(folder, FileName)) is [.., var last] lines && (last == LastLine || !IsOfProgram))
        {
            _sizes = [];
            foreach (var line in lines)
            {
                var (file, size) = line.Split(' ', 2) is [var bytes, var name] && long.TryParse(bytes, out var length) ? (name, length) : (line, 0);
                _sizes[file] = size;
            }
        }
    }

    private bool IsOfProgram => _folder == ContentFolder.Path;

    /// <summary>Whether the build has put this file there.</summary>
    public bool Has(string file) => _sizes?.ContainsKey(file) ?? true;

    /// <summary>Whether it would be noticed if only a part of this file were left.</summary>
    public bool KnowsSizeOf(string file) => _sizes?.GetValueOrDefault(file) > 0;

    /// <summary>The files that are gone or cut short. The program's own folder must have a whole list.</summary>
    public IEnumerable<string> FindLost() =>
        _sizes?.Where(IsLost).Select(file => file.Key) ?? (IsOfProgram ? [FileName] : []);

    private bool IsLost(KeyValuePair<string, long> file) =>
        new FileInfo(Path.Combine(_folder, file.Key)) is not { Exists: true, Length: var length } || length < file.Value;

    private static string[] Read(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllLines(path) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }
}
