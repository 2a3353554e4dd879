using Core.GameState;

namespace Game.UI.Transition;

/// <summary>Brings the first loading screen up and leaves it there for the <see cref="LoadingTransition"/>.</summary>
public sealed class InitialTransition : GameStateTransition<InitialLoadingScreen>
{
    protected override string LoadingScreenAddress => InitialLoadingScreen.Address;

    protected override Flow HideScreen() => Flow.Completed;
}

/// <summary>Leads into the game behind the first loading screen, which is still there when the game has just begun.</summary>
public sealed class LoadingTransition : GameStateTransition<InitialLoadingScreen>
{
    protected override string LoadingScreenAddress => InitialLoadingScreen.Address;
}

/// <summary>Closes the view of one place like an eye, and opens it on the next.</summary>
public sealed class DefaultTransition : GameStateTransition<DefaultLoadingScreen>
{
    protected override string LoadingScreenAddress => DefaultLoadingScreen.Address;
}
