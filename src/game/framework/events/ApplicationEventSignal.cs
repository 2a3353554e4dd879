/*
 * Names the event types for the life of the application as a whole. A SignalEvent carries one of
 * them as its Type, and EventDispatcher looks up handlers by that exact string. So the values have
 * to differ from each other and be the same for sender and handler.
 */
namespace Core.Common;

/// <summary>What happens to the application as a whole, told as a <see cref="SignalEvent"/>.</summary>
public static class ApplicationEventSignal
{
    public const string INITIAL = "ApplicationEventSignal.INITIAL";
    public const string STARTUP = "ApplicationEventSignal.STARTUP";
    public const string SETUPED = "ApplicationEventSignal.SETUPED";
    public const string STARTED = "ApplicationEventSignal.STARTED";
    public const string PAUSE = "ApplicationEventSignal.PAUSE";
    public const string RESUME = "ApplicationEventSignal.RESUME";
    public const string FOCUS = "ApplicationEventSignal.FOCUS";
    public const string UNFOCUS = "ApplicationEventSignal.UNFOCUS";
    public const string QUIT = "ApplicationEventSignal.QUIT";
    public const string CLEANUP = "ApplicationEventSignal.CLEANUP";
    public const string RESTART = "ApplicationEventSignal.RESTART";
}
