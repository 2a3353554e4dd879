using System.Globalization;
using System.Text;
using Engine.Files;

namespace Core.Common;

/// <summary>
/// The game's files, by their path in the data folder. Whoever writes always learns of a failure; of failed reads the
/// first of each kind is thrown and later ones read as nothing. The log tells each kind once. May be called from any
/// thread; each file has one writer at a time.
/// </summary>
public static class Persistence
{
    private static readonly Dictionary<Type, int> EXCEPTIONS = [];

    public static string PATH => DataFolder.Path;

    public static bool Exists(string path) => File.Exists(Full(path));

    /// <summary>When the file was written, by the clock on the wall.</summary>
    public static DateTime GetTime(string path) => TimeZoneInfo.ConvertTimeFromUtc(File.GetLastWriteTimeUtc(Full(path)), Clock.Current.Zone);

    /// <summary>Puts a text in the place of the file. A missing permission is thrown as it comes.</summary>
    public static void Save(string path, string text)
    {
        try
        {
            SafeFile.Write(Full(path), text, Encoding.UTF8);
        }
        catch (IOException error)
        {
            throw Report(error, out _);
        }
    }

    public static void Save(string path, ReadOnlyMemory<byte> bytes) =>
        Write(() => SafeFile.Write(Full(path), bytes.Span));

    /// <summary>
    /// Gives a file another name. A missing source is no error; a target that may not be replaced stays.
    /// </summary>
    public static void Move(string source, string target, bool @override) => Write(() =>
    {
        if (Exists(source) && (@override || !Exists(target)))
        {
            SafeFile.Move(Full(source), Full(target));
        }
    });

    /// <summary>The text of a file, or null when there is none. Every failure is thrown as it comes.</summary>
    public static string? LoadUnsafe(string path) => SafeFile.ReadText(Full(path));

    public static string? LoadSafe(string path) => Read(() => LoadUnsafe(path));

    public static byte[]? LoadBytes(string path) => Read(() => SafeFile.ReadBytes(Full(path)));

    /// <summary>Deletes a file, or a folder with everything in it. What is missing is no error.</summary>
    public static void Delete(string path, bool directory = false) => Write(() =>
    {
        if (!directory)
        {
            SafeFile.Delete(Full(path));
        }
        else if (Directory.Exists(Full(path)))
        {
            Directory.Delete(Full(path), recursive: true);
        }
    });

    /// <summary>Puts a copy of one file in the place of another.</summary>
    // Written like any other file: a copy that breaks off must not replace a whole one.
    public static void Copy(string source, string target) => Write(() => SafeFile.Write(
        Full(target),
        SafeFile.ReadBytes(Full(source)) ?? throw new FileNotFoundException($"There is no {source} to copy")));

    /// <summary>A name beside the file's that no other file has yet.</summary>
    public static string FindFreeName(string path)
    {
        var now = Clock.Current.Now.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture);
        var name = $"{path}_{now}";
        for (var number = 2; Exists(name); number++)
        {
            name = $"{path}_{now}_{number}";
        }

        return name;
    }

    /// <summary>Keeps a copy of the file beside it, in a numbered slot or in the one without a number.</summary>
    public static void MakeSnapshot(string path, int? slot = null)
    {
        Copy(path, Snapshot(path, slot));
        Log.Info("[Persistence] Snapshot created");
    }

    public static void RestoreSnapshot(string path, int? slot = null)
    {
        if (!Exists(Snapshot(path, slot)))
        {
            Log.Error("[Persistence] Snapshot doesn't not exist");
            return;
        }

        Copy(Snapshot(path, slot), path);
        Log.Info("[Persistence] Snapshot restored");
    }

    /// <summary>
    /// Empties a folder. What can't be deleted stays, the rest goes, and the first failure is thrown.
    /// </summary>
    public static void DeleteDirectoryContent(string path)
    {
        if (!Directory.Exists(Full(path)))
        {
            return;
        }

        var failures = new List<Exception>();
        string[] folders = Directory.GetDirectories(Full(path));
        foreach (var entry in folders.Order().Concat(Directory.GetFiles(Full(path)).Order()))
        {
            try
            {
                Delete(entry, directory: folders.Contains(entry));
            }
            catch (Exception error)
            {
                failures.Add(error);
            }
        }

        if (failures.Count > 0)
        {
            throw failures[0];
        }
    }

    private static string Full(string path) => Path.Combine(PATH, path);

    private static string Snapshot(string path, int? slot) => $"{path}_snapshot{slot}";

    private static void Write(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            throw Report(error, out _);
        }
    }

    private static T? Read<T>(Func<T?> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (Exception error)
        {
            var report = Report(error, out var isFirst);
            return isFirst ? throw report : null;
        }
    }

    private static Exception Report(Exception error, out bool isFirst)
    {
        var type = error.GetType();
        lock (EXCEPTIONS)
        {
            EXCEPTIONS[type] = EXCEPTIONS.GetValueOrDefault(type) + 1;
            isFirst = EXCEPTIONS[type] == 1;
        }

        if (isFirst)
        {
            Log.Info($"[Persistent] Exception ({type.FullName}) - {error}");
        }

        return new Exception($"[Persistent] Exception ({type.FullName}) - {error.Message}", error);
    }
}
