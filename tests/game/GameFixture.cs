using Engine.Input;
using Engine.Loop;

/// <summary>A fresh loop with a clock that the test moves by hand, and the lines of the log.</summary>
public abstract class GameFixture : IDisposable
{
    protected GameFixture()
    {
        Clock = new HandClock();
        Engine.Clock.Current = Clock;
        GameLoop.Current = new GameLoop();
        InputState.Current = new InputState();
        Engine.Log.Written += Log.Add;
    }

    protected HandClock Clock { get; }

    protected List<LogLine> Log { get; } = [];

    protected IEnumerable<string> Errors =>
        Log.Where(line => line.Level is LogLevel.Error or LogLevel.Exception).Select(line => line.Text);

    public virtual void Dispose()
    {
        Engine.Log.Written -= Log.Add;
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
}
