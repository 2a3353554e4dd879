using System.Collections.Concurrent;

namespace Engine.Platform;

/// <summary>
/// The running program: whether the player sees and uses it, and how it ends. The host tells it what happens, the game
/// listens. Everything but <see cref="Quit"/> and the tags belongs to the frame's thread.
/// </summary>
public sealed class Application
{
    private readonly ConcurrentDictionary<string, string> _tags = new();
    private volatile bool _isQuitAsked;
    private bool _hasEnded;

    /// <summary>The running game's own.</summary>
    public static Application Current { get; set; } = new();

    /// <summary>The version that the player's copy was built as.</summary>
    public static string Version { get; } = typeof(Application).Assembly.GetName().Version?.ToString(3) ?? "0.0.0";

    /// <summary>Raised with true when the game stops being seen, and with false when it is back. In between no frame runs.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised with true when the player turns to the game, and with false when they turn to something else.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Raised when the device runs short of memory.</summary>
    public event Action? LowMemory;

    /// <summary>Raised once, at the very end. The process waits for every handler: write what must not be lost.</summary>
    public event Action? Quitting;

    /// <summary>True while nobody can see the game.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>True while the player's keys go to the game.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>True from the moment at which somebody asked the game to end.</summary>
    public bool IsQuitAsked => _isQuitAsked;

    /// <summary>True when the game should begin again once it has ended.</summary>
    public bool IsRestartAsked { get; private set; }

    /// <summary>What a crash report should say about the state of the game.</summary>
    public IReadOnlyDictionary<string, string> Tags => _tags;

    /// <summary>Remembers a fact for crash reports, in the place of the last one of that name. May be called from any thread.</summary>
    public void SetTag(string name, string value) => _tags[name] = value;

    /// <summary>Asks the game to end after this frame. May be called from any thread, and more than once.</summary>
    public void Quit() => _isQuitAsked = true;

    /// <summary>Ends the game after this frame as <see cref="Quit"/> does, and begins it again.</summary>
    public void Restart()
    {
        IsRestartAsked = true;
        Quit();
    }

    /// <summary>For the host: the game went out of sight, or came back.</summary>
    public void SetPaused(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            Tell(PauseChanged, paused);
        }
    }

    /// <summary>For the host: the player turned to the game, or away.</summary>
    public void SetFocus(bool focus)
    {
        if (HasFocus != focus)
        {
            HasFocus = focus;
            Tell(FocusChanged, focus);
        }
    }

    /// <summary>For the host: the device runs short of memory.</summary>
    public void TellLowMemory() => Tell(LowMemory);

    /// <summary>For the host: no frame will follow.</summary>
    public void End()
    {
        _isQuitAsked = true;
        if (!_hasEnded)
        {
            _hasEnded = true;
            Tell(Quitting);
        }
    }

    private static void Tell(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            Guard(handler);
        }
    }

    private static void Tell(Action<bool>? handlers, bool value)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            Guard(() => handler(value));
        }
    }

    // One handler's fault must not keep the others from saving.
    private static void Guard(Action handler)
    {
        try
        {
            handler();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
