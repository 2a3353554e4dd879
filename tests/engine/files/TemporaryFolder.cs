/// <summary>A folder that ends with the test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    /// <summary>
    /// The system picks an unused name, so tests running side by side do not meet.
    /// </summary>
    private readonly string _path = Directory.CreateTempSubdirectory("engine-test-").FullName;

    public string this[string name] => Path.Combine(_path, name);

    /// <summary>
    /// Sorted, because the file system promises no order.
    /// </summary>
    public string[] Names => [.. Directory.GetFileSystemEntries(_path).Select(entry => Path.GetFileName(entry)!).Order()];

    public void Dispose() => Directory.Delete(_path, recursive: true);
}
