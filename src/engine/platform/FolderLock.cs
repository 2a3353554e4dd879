using System.Diagnostics;

namespace Engine.Platform;

/// <summary>Keeps a second copy of the game off a folder. The system lifts it when the process ends, however it ends.</summary>
public sealed class FolderLock : IDisposable
{
    // "In use by another process", as Linux, macOS and Windows number it.
    private static readonly int[] s_inUse = [11, 35, unchecked((int)0x80070020)];

    private const int PauseMilliseconds = 50;

    private readonly FileStream _file;

    private FolderLock(FileStream file) => _file = file;

    /// <summary>Takes the folder as soon as it is free, or returns null when somebody else keeps it for longer than this.</summary>
    public static FolderLock? Take(string folder, TimeSpan patience)
    {
        var start = Stopwatch.GetTimestamp();
        FolderLock? taken;
        while ((taken = Take(folder)) is null && Stopwatch.GetElapsedTime(start) < patience)
        {
            Thread.Sleep(PauseMilliseconds);
        }

        return taken;
    }

    /// <summary>Takes the folder, which is made if need be, or returns null when somebody else has it.</summary>
    public static FolderLock? Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new FolderLock(new FileStream(
                Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (s_inUse.Contains(error.HResult))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new PlatformException($"Nothing can be kept in the folder {folder}: {error.Message}");
        }
    }

    /// <summary>Gives the folder free.</summary>
    public void Dispose() => _file.Dispose();
}
