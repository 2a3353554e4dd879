using Engine.Flows;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Loop;

/// <summary>The one frame that everything happens in, and what it is made of.</summary>
public sealed class GameLoop
{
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

    /// <summary>The canvases that are shown.</summary>
    public Canvases Canvases { get; }

    /// <summary>What the pointer does to elements of the canvas.</summary>
    public PointerEvents PointerEvents { get; }

    /// <summary>The layouts of the canvas.</summary>
    public Layouts Layouts { get; }

    /// <summary>Flows that wait for the next frame, a time or a condition.</summary>
    public WaitList Waits { get; } = new();

    /// <summary>Flows that wait for the end of the frame.</summary>
    public WaitList EndOfFrameWaits { get; } = new();

    /// <summary>Runs one frame.</summary>
    public void RunFrame()
    {
        Clock.Current.BeginFrame();
        InputState.Current.BeginFrame();
        PointerEvents.Update();
        Scenes.StartNew();
        Scenes.Update();
        Waits.Resume();
        Scenes.LateUpdate();
        Scenes.DestroyDoomed();
        Layouts.Rebuild();
        Scenes.BeforeDraw();
        Layouts.Rebuild();
        EndOfFrameWaits.Resume();
    }
}
