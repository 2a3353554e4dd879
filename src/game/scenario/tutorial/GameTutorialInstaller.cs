/*
 * Registers the classes that tutorials work with in the container, each under its own type, and
 * runs no tutorial logic itself.
 */
using Dialogs;
using Game.Scenario.ScenarioSteps;
using Game.Tutorial.Utils;
using Game.UI;

namespace Game.Tutorial;

/// <summary>What the tutorials of a place do their work with.</summary>
public sealed class GameTutorialInstaller : Installer
{
    public override void Install()
    {
        Container.Add<UITutorialLocker>();
        // Alone in this list it is marked Eager, so that it needn't wait for somebody to ask for
        // it.
        Container.Add<GameTutorialChecker>().Eager();
        Container.Add<TutorialLockManager>();
        Container.Add<TutorialAwaiter>();
        Container.Add<TutorialLocationController>();
        Container.Add<Spotlight>();
        Container.Add<WayToBoard>();
        Container.Add<WayToMap>();
        Container.Add<GuidedMerge>();
        Container.Add<BoardBubble>();
        Container.Add<GuidedDeed>();
        Container.Add<FreeScreen>();
        Container.Add<Intermission>();
    }
}
