using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Bitmaps come and go as the player looks about. Left to itself, the C library of Linux keeps their memory for later, and
/// soon has twice as much as it needs.
/// </summary>
internal static unsafe class BitmapMemory
{
    private const int LargeBlock = -3;
    private const int LargeBlockBytes = 128 << 10;

    /// <summary>From now on, whatever is large goes back to the system at once.</summary>
    public static void GiveBack()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "mallopt", out var set))
        {
            _ = ((delegate* unmanaged[Cdecl]<int, int, int>)set)(LargeBlock, LargeBlockBytes);
        }
    }
}
