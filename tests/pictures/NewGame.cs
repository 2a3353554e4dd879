/*
 * Starts a headless game without the story and hands it over once it can be played, on the reef or
 * at home. AtReef waits for the first question, the core state and the end of the loading screen,
 * in that order; AtHome builds on it and changes state afterwards. The caller gets a running host
 * and has to dispose of it.
 */
using Core.GameState;
using Core.Localization;
using Driver;
using Engine.Platform;
using Game.Meta;
using Game.UI.Transition;
using Shared.TaskUtils;

/// <summary>Games without a story, as far as pictures need them.</summary>
internal static class NewGame
{
    /// <summary>The player has just come to the reef.</summary>
    public static HeadlessHost AtReef(Locale locale = Locale.EN, int width = 1600, int height = 900, Action? addContent = null)
    {
        var game = new HeadlessHost(
            () =>
            {
                // Language and extra content go in first, so both are there when
                // Story.StartWithout runs.
                Language.Set(locale);
                addContent?.Invoke();
                Story.StartWithout();
            },
            width: width,
            height: height);
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState");
        game.Until(() => game.TryFind("InitialLoadingScreen") is null);
        game.Seconds(1);
        return game;
    }

    /// <summary>The player has just come home.</summary>
    public static HeadlessHost AtHome(Locale locale = Locale.EN, int width = 1600, int height = 900)
    {
        var game = AtReef(locale, width, height);
        GoHome(game);
        return game;
    }

    public static void GoHome(HeadlessHost game)
    {
        Get<IGameStateManager>().Enter<MetaState, DefaultTransition>().SafeForget();
        // Enter isn't awaited, so these four seconds of game time let the transition play out
        // before the caller goes on.
        game.Seconds(4);
    }
}
