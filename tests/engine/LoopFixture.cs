/*
 * Replaces the shared clock, loop, input and stage before each test, since xUnit constructs the
 * class anew for each one. Tests then move time only through Frames or the clock itself.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;

/// <summary>A fresh loop with a clock that the test moves by hand.</summary>
public abstract class LoopFixture
{
    protected LoopFixture()
    {
        Clock = new HandClock();
        Engine.Clock.Current = Clock;
        GameLoop.Current = new GameLoop();
        InputState.Current = new InputState();
        Stage.Current = new Stage();
        Screen.Resize(1600, 900);
    }

    protected HandClock Clock { get; }

    protected static GameLoop Loop => GameLoop.Current;

    protected void Frames(int count, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < count; i++)
        {
            // The clock moves first, so the frame already runs at the new time; 60 frames at the
            // default step make one second.
            Clock.Advance(seconds);
            Loop.RunFrame();
        }
    }
}
