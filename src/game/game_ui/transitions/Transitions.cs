using Core.GameState;

namespace Game.UI.Transition;

/// <summary>Brings the first loading screen up and leaves it there for the <see cref="LoadingTransition"/>.</summary>
public sealed class InitialTransition : GameStateTransition<InitialLoadingScreen>
{
    protected override string LoadingScreenAddress => InitialLoadingScreen.Address;

    protected override async Flow ShowScreen()
    {
        await base.ShowScreen();

        // It is seen whole from the first frame on. After that, what comes onto the stage waits for its pictures.
        await Flow.EndOfFrame();
    }

    protected override Flow HideScreen() => Flow.Completed;
}

/// <summary>Leads from the first loading screen, which is already there, into the game.</summary>
public sealed class LoadingTransition : GameStateTransition<InitialLoadingScreen>
{
    protected override string LoadingScreenAddress => InitialLoadingScreen.Address;

    protected override async Flow ShowScreen()
    {
        if (UIManager is not null)
        {
            Screen = await UIManager.CreateUI<InitialLoadingScreen>(LoadingScreenAddress);
        }
    }
}

/// <summary>Closes the view of one place like an eye, and opens it on the next.</summary>
public sealed class DefaultTransition : GameStateTransition<DefaultLoadingScreen>
{
    protected override string LoadingScreenAddress => DefaultLoadingScreen.Address;
}
