namespace Engine.Text;

/// <summary>The fonts that all labels share. Every change shows in all of them from the next frame on.</summary>
public static class Fonts
{
    private static Font s_main = FontStore.Find("open_sans")!;
    private static IReadOnlyList<Font> s_fallbacks = [FontStore.Find("arabic")!];
    private static bool s_readsRightToLeft;

    /// <summary>The font in which everything is written, as far as it has the characters.</summary>
    public static Font Main
    {
        get => s_main;
        set => Change(ref s_main, value);
    }

    /// <summary>Where missing characters come from, in this order; what they lack too comes from the system.</summary>
    public static IReadOnlyList<Font> Fallbacks
    {
        get => s_fallbacks;
        set => Change(ref s_fallbacks, value);
    }

    /// <summary>Whether the language reads from right to left. Texts with letters of their own know it by themselves.</summary>
    public static bool ReadsRightToLeft
    {
        get => s_readsRightToLeft;
        set => Change(ref s_readsRightToLeft, value);
    }

    /// <summary>Another number after every change; labels lay themselves out anew when it differs.</summary>
    internal static int Version { get; private set; }

    private static void Change<T>(ref T field, T value)
    {
        if (!Equals(field, value))
        {
            field = value;
            Version++;
        }
    }
}
