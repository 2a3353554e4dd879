using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>
/// Holds the game at 60 frames a second where the screen itself doesn't: on faster screens, and while nothing is shown.
/// </summary>
internal sealed class FramePacer
{
    private const ulong Frame = 1_000_000_000 / 60;

    // A screen of 60 Hz is never exactly that. Leave the pace to it and step in only when the game runs well ahead.
    private const ulong Slack = 2_000_000;

    private ulong _next = SDL_GetTicksNS();

    public void Wait()
    {
        _next += Frame;
        var now = SDL_GetTicksNS();
        if (_next > now + Slack)
        {
            SDL_DelayNS(_next - now);
        }
        else if (_next + Frame < now)
        {
            _next = now;
        }
    }
}
