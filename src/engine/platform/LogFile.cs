using System.Globalization;

namespace Engine.Platform;

/// <summary>
/// Writes the log to a file. When that grows too long it becomes the old one, in the place of the last old one, so that
/// the disk never fills up.
/// </summary>
public sealed class LogFile : IDisposable
{
    private readonly Lock _lock = new();
    private readonly string _path;
    private readonly long _longest;
    private StreamWriter? _writer;

    /// <summary>Begins to write.</summary>
    public LogFile(string path, long longest = 1_000_000)
    {
        _path = path;
        _longest = longest;
        _writer = Open();
        Log.Written += Write;
    }

    /// <summary>Where the lines before those of the file itself are kept.</summary>
    public static string OldPath(string path) => Path.ChangeExtension(path, ".old" + Path.GetExtension(path));

    /// <summary>Ends writing.</summary>
    public void Dispose()
    {
        Log.Written -= Write;
        lock (_lock)
        {
            try
            {
                _writer?.Dispose();
            }
            catch (IOException)
            {
                // The last lines found no room on the disk.
            }
        }
    }

    // Without a log the game can still be played.
    private StreamWriter? Open()
    {
        try
        {
            return new(new FileStream(_path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"There is no log: {error.Message}");
            return null;
        }
    }

    private void Write(LogLine line)
    {
        var time = Clock.Current.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        var trace = line.Exception is null ? "" : Environment.NewLine + line.Exception;
        lock (_lock)
        {
            if (_writer is null)
            {
                return;
            }

            try
            {
                if (_writer.BaseStream.Length > _longest)
                {
                    _writer.Dispose();
                    File.Move(_path, OldPath(_path), overwrite: true);
                    _writer = Open();
                }

                _writer?.WriteLine($"{time} {line.Level,-9} {line.Text}{trace}");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ObjectDisposedException)
            {
                // A full disk must not stop the game, and there is no other log to tell it to.
            }
        }
    }
}
