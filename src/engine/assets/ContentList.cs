namespace Engine.Assets;

/// <summary>
/// The files that the build has put into a content folder, by the list that it left there. Others can't be lost: some systems
/// write files of their own beside them. In a folder without a list, which the build has not made, all files count.
/// </summary>
internal sealed class ContentList
{
    /// <summary>The list itself, which is its own last line.</summary>
    private const string FileName = "files.txt";

    private readonly string _folder;
    private readonly HashSet<string>? _files;

    public ContentList(string folder)
    {
        _folder = folder;
        if (Read(Path.Combine(folder, FileName)) is [.., var last] files && (last == FileName || !IsOfProgram))
        {
            _files = [.. files];
        }
    }

    private bool IsOfProgram => _folder == ContentFolder.Path;

    /// <summary>Whether the build has put this file there.</summary>
    public bool Has(string file) => _files?.Contains(file) ?? true;

    /// <summary>The files that are gone, or of which nothing is left. The program's own folder must have a whole list.</summary>
    public IEnumerable<string> FindMissing() =>
        _files?.Where(file => new FileInfo(Path.Combine(_folder, file)) is not { Exists: true, Length: > 0 })
        ?? (IsOfProgram ? [FileName] : []);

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
