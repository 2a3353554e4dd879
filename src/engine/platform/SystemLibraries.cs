using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Libraries that don't come with the game, and that a bare Linux may lack. Without them it would end in the midst of
/// something, with a message that helps nobody, or with none.
/// </summary>
internal static class SystemLibraries
{
    // The packages as Debian and Ubuntu call them, and the files of which one must be there.
    private static readonly (string Package, string[] Files)[] s_needed =
    [
        ("libfontconfig1", ["libfontconfig.so.1"]),
        ("libssl3", ["libssl.so.3", "libssl.so.1.1"]),
    ];

    /// <summary>Throws a <see cref="PlatformException"/> that names what is missing.</summary>
    public static void Demand(string title)
    {
        if (OperatingSystem.IsLinux()
            && s_needed.Where(library => !library.Files.Any(IsThere)).Select(library => library.Package).ToList() is { Count: > 0 } missing)
        {
            throw new PlatformException($"{title} needs what this system lacks. Please install: {string.Join(", ", missing)}");
        }
    }

    private static bool IsThere(string file) => NativeLibrary.TryLoad(file, out _);
}
