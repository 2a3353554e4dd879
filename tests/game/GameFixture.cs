using Core.Common;
using Engine.Files;
using Engine.Input;
using Engine.Loop;
using Engine.Platform;
using Engine.Text;

/// <summary>A fresh loop with a clock that the test moves by hand, an empty data folder, and the lines of the log.</summary>
public abstract class GameFixture : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("game-test-").FullName;

    private readonly List<LogLine> _log = [];
    private readonly List<string> _expected = [];
    private bool _looksAtLog;

    protected GameFixture()
    {
        Clock = new HandClock();
        Engine.Clock.Current = Clock;
        GameLoop.Current = new GameLoop();
        InputState.Current = new InputState();
        Application.Current = new Application();
        TimeMachine.Timelapse = 0;
        Fonts.ReadsRightToLeft = false;
        SetTimeTexts("{0} d", "{0} h", "{0} m", "{0} s");
        DataFolder.Open(_folder);
        Engine.Log.Written += Listen;
    }

    protected HandClock Clock { get; }

    /// <summary>All lines so far. A test that looks at them judges errors itself; any other fails at one it doesn't expect.</summary>
    protected List<LogLine> Log
    {
        get
        {
            _looksAtLog = true;
            return _log;
        }
    }

    protected IEnumerable<string> Errors => ErrorsOf(Log);

    public virtual void Dispose()
    {
        Engine.Log.Written -= Listen;
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
        if (!_looksAtLog && ErrorsOf(_log).FirstOrDefault(error => !_expected.Exists(error.Contains)) is { } error)
        {
            throw new InvalidOperationException($"The game logged an error: {error}");
        }
    }

    /// <summary>From now on, errors whose text contains this are part of the test.</summary>
    protected void ExpectError(string part) => _expected.Add(part);

    protected void Frames(int count, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < count; i++)
        {
            Clock.Advance(seconds);
            GameLoop.Current.RunFrame();
        }
    }

    private static IEnumerable<string> ErrorsOf(List<LogLine> lines) =>
        lines.Where(line => line.Level is LogLevel.Error or LogLevel.Exception).Select(line => line.Text);

    private static void SetTimeTexts(params string[] texts)
    {
        foreach (var (interval, text) in Enum.GetValues<TimeInterval>().Zip(texts))
        {
            Time.SetLiteral(interval, text);
        }
    }

    // The profile's writer has a thread of its own.
    private void Listen(LogLine line)
    {
        lock (_log)
        {
            _log.Add(line);
        }
    }
}
