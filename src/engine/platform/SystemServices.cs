using Engine.Flows;

namespace Engine.Platform;

/// <summary>What the game asks of the operating system.</summary>
public abstract class SystemServices
{
    /// <summary>The running game's own. Without a window, and in tests, they are <see cref="ScriptedServices"/>.</summary>
    public static SystemServices Current { get; set; } = new ScriptedServices();

    /// <summary>The text that the player copied last; empty when there is none.</summary>
    public abstract string Clipboard { get; set; }

    /// <summary>The player's language as a short code such as "en" or "pt-BR".</summary>
    public abstract string Language { get; }

    /// <summary>False when the device surely has no way to the network.</summary>
    public abstract bool IsNetworkReachable { get; }

    /// <summary>What kind of device this is.</summary>
    public abstract DeviceFacts Device { get; }

    /// <summary>Whether the screen stays on while nobody touches anything.</summary>
    public abstract void KeepAwake(bool awake);

    /// <summary>
    /// Shows messages in the game's own window and look, if the game brings such. The system's box, for which the whole
    /// game stands still, is used otherwise.
    /// </summary>
    public Func<string, string, IReadOnlyList<string>, Flow<int>>? AskInWindow { get; set; }

    /// <summary>
    /// Shows a message with buttons in this order and ends with the index of the one that was pressed, or with -1 when
    /// the player closed the message without any.
    /// </summary>
    public abstract Flow<int> Ask(string title, string message, params IReadOnlyList<string> buttons);

    /// <summary>
    /// Shows a message and waits until the player has closed it. The whole game stands still meanwhile: this is for the
    /// end, when no frame will follow.
    /// </summary>
    public abstract void Tell(string title, string message, string button);

    /// <summary>
    /// Opens a page in the player's browser. Only http and https are opened, whatever the address says and whoever wrote it.
    /// </summary>
    public bool OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps))
        {
            return Open(uri);
        }

        Log.Warning($"'{address}' is no web address and isn't opened.");
        return false;
    }

    /// <summary>Hands a web address to the browser.</summary>
    protected abstract bool Open(Uri address);
}
