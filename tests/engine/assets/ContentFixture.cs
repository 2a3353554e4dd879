/*
 * Gives each test an empty temporary folder, an asset store over it and a list of the log's lines.
 * Log and AssetStore.Current are shared by the whole process, so Dispose has to undo both before
 * it deletes the folder.
 */
using Engine.Assets;

/// <summary>A content folder of its own, and what the log says while the test reads it.</summary>
public abstract class ContentFixture : LoopFixture, IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content-test-").FullName;
    private readonly Action<LogLine> _listen;
    private AssetStore? _assets;

    protected ContentFixture()
    {
        // Kept in a field so that Dispose removes the same delegate.
        _listen = line => Errors.Add(line.Text);
        Log.Written += _listen;
    }

    protected List<string> Errors { get; } = [];

    protected string Folder => _folder;

    /// <summary>
    /// Created on first use and made the current store; the assembly is that of the derived test
    /// class.
    /// </summary>
    protected AssetStore Assets => _assets ??= AssetStore.Current = new AssetStore(_folder, GetType().Assembly);

    public virtual void Dispose()
    {
        Log.Written -= _listen;
        AssetStore.Current = null;
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Write(string name, string text)
    {
        var path = Path.Combine(_folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, System.Text.Encoding.UTF8.GetBytes(text));
    }
}
