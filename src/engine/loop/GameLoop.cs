using System.Collections.Concurrent;
using Engine.Flows;
using Engine.Injection;
using Engine.Input;
using Engine.Motion;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Loop;

/// <summary>The one frame that everything happens in, and what it is made of.</summary>
public sealed class GameLoop
{
    private readonly ConcurrentQueue<Action> _posted = [];

    /// <summary>The loop of the running game.</summary>
    public static GameLoop Current { get; set; } = new();

    /// <summary>Makes a loop with nothing in it yet.</summary>
    public GameLoop()
    {
        Canvases = new Canvases(Scenes);
        PointerEvents = new PointerEvents(Canvases);
        Layouts = new Layouts(Scenes);
    }

    /// <summary>The loaded scenes.</summary>
    public LoadedScenes Scenes { get; } = new();

    /// <summary>Services that work in every frame, before the components' updates.</summary>
    public CallList<ITick> Ticks { get; } = new();

    /// <summary>Services that work in every frame, before the components' late updates.</summary>
    public CallList<ILateTick> LateTicks { get; } = new();

    /// <summary>The canvases that are shown.</summary>
    public Canvases Canvases { get; }

    /// <summary>What the pointer does to elements of the canvas.</summary>
    public PointerEvents PointerEvents { get; }

    /// <summary>The layouts of the canvas.</summary>
    public Layouts Layouts { get; }

    /// <summary>Values on their way.</summary>
    public RunningTweens Tweens { get; } = new();

    /// <summary>Flows that wait for the next frame, a time or a condition.</summary>
    public WaitList Waits { get; } = new();

    /// <summary>Flows that wait for the end of the frame.</summary>
    public WaitList EndOfFrameWaits { get; } = new();

    /// <summary>Draws the frame; set by whoever owns a surface. Without it nothing is drawn.</summary>
    public Action? Draw { get; set; }

    /// <summary>Runs one frame.</summary>
    public void RunFrame()
    {
        Clock.Current.BeginFrame();
        InputState.Current.BeginFrame();
        PointerEvents.Update();
        Scenes.StartNew();
        Ticks.Each(static service => service.Tick());
        Scenes.Update();
        Tweens.Update();
        ResumePosted();
        Waits.Resume();
        LateTicks.Each(static service => service.LateTick());
        Scenes.LateUpdate();
        Layouts.Rebuild();
        Scenes.BeforeDraw();
        Layouts.Rebuild();
        Draw?.Invoke();
        EndOfFrameWaits.Resume();
    }

    /// <summary>Resumes a method in the next frame. Any thread may call this.</summary>
    internal void Post(Action continuation) => _posted.Enqueue(continuation);

    // Those that post again at once wait for another frame.
    private void ResumePosted()
    {
        for (var count = _posted.Count; count > 0 && _posted.TryDequeue(out var continuation); count--)
        {
            continuation();
        }
    }
}
