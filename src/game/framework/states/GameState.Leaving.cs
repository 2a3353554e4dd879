/*
 * Takes the old state down and loads the scene of the new one. Exit ends the action queue and
 * hides the HUD before it empties the containers, the shared context, tweens and assets. LoadScene
 * is the first thing Enter awaits, because the context is read from the container afterwards.
 */
using Core.Common;
using Engine.Assets;
using Engine.Motion;

namespace Core.GameState;

public abstract partial class GameState<TContext, THUD>
{
    [Inject]
    private SceneLoader SceneLoader { get; set; } = null!;

    public virtual async Flow Exit()
    {
        Log.Info($"[GameState] {GetType().Name}: Exit");
        if (Executor is not null)
        {
            await Executor.Terminate();
        }

        if (_hud.IsAlive())
        {
            await _hud.Hide();
        }

        HudController.Instance = null;
        _hud = null;
        // The services are found through the shared context, so this runs before the context is
        // cleared. Without a container there is nothing to go through.
        foreach (var container in ContainerContext.Instance.Container?.GetAll<IGameStateContainer>() ?? [])
        {
            container.Clear();
        }

        ContainerContext.Instance.Clear();
        RunningTweens.Current.KillAll();
        AssetStore.Current.UnloadUnused();
    }

    private async Flow LoadScene()
    {
        await SceneLoader.Load(Scene);
        if (Constants.Debug)
        {
            await CheckForLeak();
        }
    }

    /// <summary>Finds out whether somebody still holds the last state's container, and with it the whole scene.</summary>
    private async Flow CheckForLeak()
    {
        var warning = $"[GameState] {GetType().Name}: Scene container is NOT destroyed!";

        // What the frame of the change still holds is gone with the next one.
        await Flow.NextFrame();
        // A first hit only warns; the error needs a second one after the delay.
        if (!IsStillHeld())
        {
            return;
        }

        Log.Warning(warning);
        await Flow.DelayUnscaled(1);
        if (IsStillHeld())
        {
            Log.Error(warning + " Look for what holds it with a memory profiler.");
        }

        static bool IsStillHeld()
        {
            // Garbage that merely awaits collection must not count as held.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            return ContainerContext.Instance.IsDirty;
        }
    }
}
