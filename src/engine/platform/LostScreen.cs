using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// X ends every program whose screen is gone, as when the player's session ends or the graphics break down, without
/// asking it. This ends the game in good order first.
/// </summary>
internal static unsafe class LostScreen
{
    private const string Library = "libX11.so.6";

    public static void Watch()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad(Library, out var library)
            && NativeLibrary.TryGetExport(library, "XSetIOErrorHandler", out var setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)setHandler)(&End);
        }
    }

    // Called within whatever the game was asking of the screen. The process ends when it returns.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int End(nint display)
    {
        Log.Error("The screen is gone, and the game ends.");
        Application.Current.End();
        return 0;
    }
}
