using Core.Common.Components;
using Core.UI;
using Engine.Assets;
using Engine.Drawing;

namespace Core.GameState;

/// <summary>Covers a change of state with a loading screen.</summary>
public abstract class GameStateTransition<TLoadingScreen> : IGameStateTransition
    where TLoadingScreen : UIComponent
{
    [Inject(Optional = true)]
    protected IUIManager? UIManager { get; private set; }

    /// <summary>None until it is shown.</summary>
    protected TLoadingScreen? Screen { get; set; }

    /// <summary>The address of the loading screen's template.</summary>
    protected abstract string LoadingScreenAddress { get; }

    public virtual async Flow Show()
    {
        using var block = EventSystemContainer.Block(this);
        await ShowScreen();
        Stage.Current.Cover();
    }

    public virtual async Flow Hide()
    {
        using var block = EventSystemContainer.Block(this);
        await Stage.Current.Uncover();

        // The system gets back what loading has left behind. That takes a few frames, which nobody sees here.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        await HideScreen();
    }

    protected virtual async Flow ShowScreen()
    {
        if (UIManager is not null)
        {
            Screen = await UIManager.CreateUI<TLoadingScreen>(LoadingScreenAddress);
        }

        // One that the last transition has left there goes on as it is.
        if (Screen is { IsOpen: false })
        {
            await Screen.Show();
        }
    }

    protected virtual async Flow HideScreen()
    {
        if (Screen.IsAlive())
        {
            await Screen.Hide();
            AssetStore.Current.ReleaseInstance(Screen.SceneObject);
        }
    }
}
