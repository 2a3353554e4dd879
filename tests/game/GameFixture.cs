using Core.Common;
using Engine.Files;
using Engine.Input;
using Engine.Loop;
using Engine.Platform;

/// <summary>A fresh loop with a clock that the test moves by hand, an empty data folder, and the lines of the log.</summary>
public abstract class GameFixture : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("game-test-").FullName;

    protected GameFixture()
    {
        Clock = new HandClock();
        Engine.Clock.Current = Clock;
        GameLoop.Current = new GameLoop();
        InputState.Current = new InputState();
        Application.Current = new Application();
        TimeMachine.Timelapse = 0;
        SetTimeTexts("{0} d", "{0} h", "{0} m", "{0} s");
        DataFolder.Open(_folder);
        Engine.Log.Written += Listen;
    }

    protected HandClock Clock { get; }

    protected List<LogLine> Log { get; } = [];

    protected IEnumerable<string> Errors =>
        Log.Where(line => line.Level is LogLevel.Error or LogLevel.Exception).Select(line => line.Text);

    public virtual void Dispose()
    {
        Engine.Log.Written -= Listen;
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Frames(int count, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < count; i++)
        {
            Clock.Advance(seconds);
            GameLoop.Current.RunFrame();
        }
    }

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
        lock (Log)
        {
            Log.Add(line);
        }
    }
}
