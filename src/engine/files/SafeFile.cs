using System.Text;

namespace Engine.Files;

/// <summary>
/// Reads and writes whole files. A reader always finds the old content or the new one, never half of it, whatever
/// happens to the process meanwhile. May be called from any thread; each file has one writer at a time.
/// </summary>
public static class SafeFile
{
    private const int Attempts = 5;
    private const int PauseMilliseconds = 40;

    /// <summary>UTF-8 without a byte-order mark, in which texts are written unless another encoding is given.</summary>
    public static Encoding Utf8 { get; } = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Called before each step that the disk could refuse. A test throws here and so plays a failing disk.</summary>
    public static Action? BeforeStep { get; set; }

    /// <summary>The file's text, or null when there is no such file.</summary>
    public static string? ReadText(string path) =>
        Find(() => File.ReadAllText(path, Utf8));

    /// <summary>The file's bytes, or null when there is no such file.</summary>
    public static byte[]? ReadBytes(string path) =>
        Find(() => File.ReadAllBytes(path));

    /// <summary>Puts a text in the place of the file, making its folder if need be. Throws if that fails.</summary>
    public static void Write(string path, string text, Encoding? encoding = null)
    {
        encoding ??= Utf8;
        Write(path, [.. encoding.GetPreamble(), .. encoding.GetBytes(text)]);
    }

    /// <summary>Puts bytes in the place of the file, making its folder if need be. Throws if that fails.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        MakeFolder(path);
        var temporary = path + ".tmp";
        try
        {
            BeforeStep?.Invoke();
            using (var stream = new FileStream(temporary, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                BeforeStep?.Invoke();
                stream.Write(bytes);
                BeforeStep?.Invoke();
                stream.Flush(flushToDisk: true);
            }

            Move(temporary, path);
        }
        catch
        {
            TryDelete(temporary);
            throw;
        }
    }

    /// <summary>Adds a text at the end of the file, making file and folder if need be.</summary>
    public static void Append(string path, string text)
    {
        MakeFolder(path);
        Persist(() => File.AppendAllText(path, text, Utf8));
    }

    /// <summary>Gives a file another name, in the place of whatever is there.</summary>
    public static void Move(string source, string target) =>
        Persist(() => File.Move(source, target, overwrite: true));

    /// <summary>Deletes the file, if there is one.</summary>
    public static void Delete(string path) =>
        Persist(() =>
        {
            if (File.Exists(path))
            {
                File.Delete(path);
            }
        });

    private static T? Find<T>(Func<T> read)
        where T : class
    {
        try
        {
            BeforeStep?.Invoke();
            return read();
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    // Virus scanners and backup programs hold a fresh file for a moment, and only then is another try worth it.
    private static void Persist(Action action)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                BeforeStep?.Invoke();
                action();
                return;
            }
            catch (Exception error) when (attempt < Attempts && IsHeldByOthers(error))
            {
                Thread.Sleep(PauseMilliseconds * attempt);
            }
        }
    }

    private static bool IsHeldByOthers(Exception error) =>
        OperatingSystem.IsWindows()
        && error is UnauthorizedAccessException or IOException and not (FileNotFoundException or DirectoryNotFoundException);

    private static void MakeFolder(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
        {
            BeforeStep?.Invoke();
            Directory.CreateDirectory(folder);
        }
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next write replaces it; what matters is the error that led here.
        }
    }
}
