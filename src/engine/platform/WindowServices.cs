/*
 * Answers the game's requests to the system through SDL, .NET and the message box. Most members
 * ask anew at each call, while the device facts are gathered once, on construction. Failures end
 * in a fallback value, a log entry or a plainer way of asking.
 */
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Engine.Flows;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The operating system's services for a game in a window.</summary>
internal sealed unsafe class WindowServices(string deviceId) : SystemServices
{
    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override string Language
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            if (locales is not { Count: > 0 })
            {
                return "en";
            }

            // Language and country are joined with a hyphen: "de" and "AT" give "de-AT", and "de"
            // without a country stays "de".
            var language = Marshal.PtrToStringUTF8((nint)locales[0].language) ?? "en";
            var country = Marshal.PtrToStringUTF8((nint)locales[0].country);
            return country is null ? language : $"{language}-{country}";
        }
    }

    public override bool IsNetworkReachable => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>
    /// The initializer runs once per instance, so the graphics values must be known to GlSurface
    /// before this object is made. A display scale of 1.5 gives 144 dots per inch; SDL returns 0 on
    /// failure, which the lower limit turns into 96.
    /// </summary>
    public override DeviceFacts Device { get; } = new()
    {
        Id = deviceId,
        Graphics = GlSurface.RendererName,
        GraphicsMemory = GlSurface.CardMemory,
        ShaderLevel = GlSurface.ShaderLevel,
        LargestTexture = GlSurface.LargestTexture,
        DotsPerInch = 96 * Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay())),
    };

    public override void KeepAwake(bool awake)
    {
        if (awake)
        {
            SDL_DisableScreenSaver();
        }
        else
        {
            SDL_EnableScreenSaver();
        }
    }

    public override Flow<int> Ask(string title, string message, params IReadOnlyList<string> buttons)
    {
        // Catches only what the call itself throws; a fault that arises later in the returned flow
        // doesn't lead to the message box.
        try
        {
            if (AskInWindow is { } ask)
            {
                return ask(title, message, buttons);
            }
        }
        catch (Exception error)
        {
            // The game may want to say that it lacks the very pictures which this takes.
            Log.Exception(error, $"The message '{title}' can't be shown in the window: {error.Message}");
        }

        return Flow.FromResult(MessageBox.Show(title, message, buttons));
    }

    public override void Tell(string title, string message, string button) => MessageBox.Show(title, message, [button]);

    protected override bool Open(Uri address)
    {
        if (SDL_OpenURL(address.AbsoluteUri))
        {
            return true;
        }

        Log.Warning($"The browser doesn't open: {SDL_GetError()}");
        return false;
    }
}
