using System.Runtime.CompilerServices;
using Engine;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Loop;
using Engine.Net;
using Engine.Platform;
using Engine.Scenes;
using Engine.Text;

namespace Driver;

/// <summary>
/// Plays the real game without a window, as fast as the machine can. Everything that the process shares begins anew with
/// each host, so there is one at a time. An error in the log that no test expects fails the test at that frame.
/// </summary>
public sealed partial class HeadlessHost : IDisposable
{
    private const double FrameSeconds = 1 / 60.0;

    private readonly string? _temporaryFolder;
    private readonly LogWatch _log = new();
    private readonly RealMouse? _mouse;

    /// <summary>
    /// Starts a game. Its data lies in a new folder that ends with the host, or in one given here, so that a second
    /// start finds what the first one left.
    /// </summary>
    public HeadlessHost(Action? start = null, string? folder = null, int width = 1600, int height = 900)
    {
        _temporaryFolder = folder is null ? Directory.CreateTempSubdirectory("headless-").FullName : null;
        DataFolder.Open(folder ?? _temporaryFolder!);
        Engine.Clock.Current = Clock;
        Rng.Seed(1);
        GameLoop.Current = new GameLoop();
        InputState.Current = new InputState();
        Stage.Current = new Stage();
        Screen.Resize(width, height);
        Application.Current = new Application();
        SystemServices.Current = Services;
        Http.Current = new ScriptedHttp(request => new HttpResponse(request.Url, HttpResult.ConnectionError, Error: "No network in tests"));
        Mixer.Current = null;
        AssetStore.Current = null;
        Fonts.ReadsRightToLeft = false;
        _mouse = Environment.GetEnvironmentVariable("MOUSE") is null ? null : new RealMouse(width, height);
        start?.Invoke();
        _log.ThrowIfUnexpected();
    }

    /// <summary>The clock, which only the host moves.</summary>
    public HandClock Clock { get; } = new();

    /// <summary>What the game asks of the operating system, and the player's answers to it.</summary>
    public ScriptedServices Services { get; } = new();

    /// <summary>All lines of the log so far.</summary>
    public IReadOnlyList<LogLine> Log => _log.Lines;

    /// <summary>From now on, errors whose text contains this are part of the test. At least one must come.</summary>
    public void ExpectError(string part) => _log.Expect(part);

    /// <summary>Lets a number of frames pass.</summary>
    public void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Clock.Advance(FrameSeconds);
            GameLoop.Current.RunFrame();
            _log.ThrowIfUnexpected();
        }
    }

    /// <summary>Lets time pass in the game.</summary>
    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>Lets frames pass until something holds; fails after so many seconds of the game's time.</summary>
    public void Until(Func<bool> condition, double seconds = 10, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var last = Clock.RealTime + seconds;
        for (var frame = 0; !condition(); frame++)
        {
            if (Clock.RealTime > last)
            {
                throw new TimeoutException($"After {seconds} seconds this still doesn't hold: {what}\n{Tree()}");
            }

            Frames(1);
            if (frame > 60)
            {
                // Files and other threads don't know the game's clock: give them a moment of their own.
                Thread.Sleep(1);
            }
        }
    }

    /// <summary>Ends the game as a player does who closes its window.</summary>
    public void Dispose()
    {
        try
        {
            Application.Current.End();
            LoadedScenes.Current.End();
            _log.ThrowIfUnexpected();
            _log.ThrowIfMissing();
        }
        finally
        {
            _mouse?.Dispose();
            _log.Dispose();
            if (_temporaryFolder is not null)
            {
                Directory.Delete(_temporaryFolder, recursive: true);
            }
        }
    }
}
