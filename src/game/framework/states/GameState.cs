using System.Diagnostics;
using System.Globalization;
using Core.ActionQueue;
using Core.Audio;
using Core.Common;
using Core.Common.Components;
using Core.UI;

namespace Core.GameState;

/// <summary>A state with a scene of its own. Concrete states name what belongs to them and fill the phases of entering.</summary>
public abstract partial class GameState<TContext, THUD> : IGameState
    where TContext : class
    where THUD : UIComponent, IHud
{
    private THUD? _hud;

    public Type? ContextType => typeof(TContext);

    [Inject(Optional = true)]
    protected IUIManager? UIManager { get; private set; }

    [Inject(Optional = true)]
    protected IAudioManager? AudioManager { get; private set; }

    [Inject(Optional = true)]
    protected IQueueActionExecutor? Executor { get; private set; }

    [Inject]
    protected IHudController HudController { get; private set; } = null!;

    /// <summary>What the state's scene offers; there from the moment the scene is loaded.</summary>
    protected TContext Context { get; private set; } = null!;

    /// <summary>The addresses of the audio configs that the state uses.</summary>
    protected abstract IReadOnlyList<string> AudioConfigs { get; }

    /// <summary>The address of the state's scene.</summary>
    protected abstract string Scene { get; }

    /// <summary>The address of the HUD's template.</summary>
    protected abstract string HUD { get; }

    public virtual async Flow Enter(Type? previousState)
    {
        var start = Stopwatch.GetTimestamp();
        LogTime("Enter loading time");
        await LoadScene();
        Executor?.Install();
        Context = ContainerContext.Instance.Container!.Get<TContext>();
        EventSystemContainer.ResetBlockers(this);
        using (EventSystemContainer.Block(this))
        {
            LogTime("Scene loading time");
            await LoadAudio();
            LogTime("Audio loading time");
            await LoadResources();
            LogTime("Asset loading time");
            await Initialize();
            LogTime("Total loading time");
            await ShowHUD();
            LogTime("Final display time");
        }

        if (Executor is not null)
        {
            await Executor.Prepare(previousState, GetType());
        }

        void LogTime(string phase)
        {
            var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds.ToString("F2", CultureInfo.InvariantCulture);
            Log.Info($"[GameState] {GetType().Name}: {phase} {seconds} sec.");
        }
    }

    public virtual Flow Start() => Executor?.Execute() ?? Flow.Completed;

    /// <summary>Loads what the state needs and its scene doesn't bring.</summary>
    protected virtual Flow LoadResources() => Flow.Completed;

    /// <summary>Builds the state's model, before the player sees anything.</summary>
    protected virtual Flow Initialize() => Flow.Completed;

    protected virtual async Flow ShowHUD()
    {
        if (UIManager is not null)
        {
            // Without its buttons nobody would get out of the place again.
            _hud = await UIManager.CreateUI<THUD>(HUD) ?? throw new InvalidOperationException($"{GetType().Name} has no HUD.");
        }

        if (_hud is not null)
        {
            HudController.Instance = _hud;
            await _hud.Show();
        }
    }

    private async Flow LoadAudio()
    {
        if (AudioManager is not null)
        {
            await AudioManager.LoadConfigs(AudioConfigs);
            AudioManager.StopMusic();
            await AudioManager.LoadAssets();
            AudioManager.PlayMusic();
        }
    }
}
