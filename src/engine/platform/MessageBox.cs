/*
 * Copies a message's texts into unmanaged memory, hands SDL a description that points to them, and
 * frees the copies once the box is closed or has failed.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The system's own message box, which needs no window of ours.</summary>
internal static unsafe class MessageBox
{
    private const int ClosedWithoutButton = -1;

    /// <summary>Shows a message, waits, and returns the index of the button that was pressed, or -1.</summary>
    public static int Show(string title, string message, IReadOnlyList<string> buttons)
    {
        var texts = new List<nint>();
        try
        {
            var items = stackalloc SDL_MessageBoxButtonData[buttons.Count];
            for (var i = 0; i < buttons.Count; i++)
            {
                // The id is the button's index, so what SDL reports is already the result: with
                // "Yes" and "No", pressing "No" gives 1.
                items[i] = new SDL_MessageBoxButtonData { buttonID = i, text = Utf8(buttons[i]) };
            }

            var box = new SDL_MessageBoxData
            {
                flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION | SDL_MessageBoxFlags.SDL_MESSAGEBOX_BUTTONS_LEFT_TO_RIGHT,
                title = Utf8(title),
                message = Utf8(message),
                numbuttons = buttons.Count,
                buttons = items,
            };
            int pressed;
            if (SDL_ShowMessageBox(&box, &pressed))
            {
                return pressed;
            }

            Log.Warning($"The message '{title}' can't be shown: {SDL_GetError()}");
            // The caller can't tell this from a box closed without a button; only the warning in
            // the log differs.
            return ClosedWithoutButton;
        }
        finally
        {
            // SDL reads the texts while the box is open, so they are freed only here, also after
            // an exception.
            texts.ForEach(Marshal.FreeCoTaskMem);
        }

        byte* Utf8(string text)
        {
            // Noted in the list at once, because only listed copies are freed.
            texts.Add(Marshal.StringToCoTaskMemUTF8(text));
            return (byte*)texts[^1];
        }
    }
}
