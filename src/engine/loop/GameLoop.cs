using Engine.Flows;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;

namespace Engine.Loop;

/// <summary>The one frame that everything happens in, and what it is made of.</summary>
public sealed class GameLoop
{
    /// <summary>The loop of the running game.</summary>
    public static GameLoop Current { get; set; } = new();

    /// <summary>The loaded scenes.</summary>
    public LoadedScenes Scenes { get; } = new();

    /// <summary>Services that work in every frame, before the components' updates.</summary>
    public CallList<ITick> Ticks { get; } = new();

    /// <summary>Services that work in every frame, before the components' late updates.</summary>
    public CallList<ILateTick> LateTicks { get; } = new();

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
        Scenes.StartNew();
        Ticks.Each(static service => service.Tick());
        Scenes.Update();
        Waits.Resume();
        LateTicks.Each(static service => service.LateTick());
        Scenes.LateUpdate();
        Scenes.DestroyDoomed();
        Draw?.Invoke();
        EndOfFrameWaits.Resume();
    }
}
