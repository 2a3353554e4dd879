/*
 * Lists what a lesson can leave behind: locks, hands, arrows, veils, bubbles and lifted parts of
 * the interface. Find looks at the game as it is now and names each thing it sees, so an empty
 * result means that none of these holds the player. FindBetweenLessons first reads the game's log
 * to tell whether a lesson is still running, and only then trusts Find.
 */
using Core.Common;
using Core.UI.Components;
using Core.UI.Components.Window;
using Driver;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.HardHints;
using Game.Module.Tutorial.Triggers;
using Game.Scenario;
using Game.Tutorial;
using Game.UI;

/// <summary>What only a lesson takes or shows, and is still there.</summary>
internal static class Leftovers
{
    /// <summary>The same when no lesson runs; nothing while one does.</summary>
    public static IEnumerable<string> FindBetweenLessons(HeadlessHost game)
    {
        // Also ends here when there is no container or no scenario manager yet, not only while a
        // scenario runs.
        if (ContainerContext.Instance.Container?.Find<ScenarioManager>() is not { IsRunning: false })
        {
            return [];
        }

        // Replays the whole log: a start adds a lesson, its completion removes it, and leaving a
        // game state clears them all. Splitting at commas too frees the name from one that follows
        // it: "Running tutorial A, x" gives A.
        var running = new HashSet<string>();
        foreach (var words in game.Log.Select(line => line.Text.Split(' ', ',')))
        {
            switch (words)
            {
                case ["[GameState]", _, "Exit"]:
                    running.Clear();
                    break;
                case ["Running", "tutorial", var lesson, ..]:
                    running.Add(lesson);
                    break;
                case ["[Tutorial]", "Complete", var lesson]:
                    running.Remove(lesson);
                    break;
            }
        }

        // These two wait for their moment without a word, and the second then leaves the player free.
        running.Remove("BonusItemTutorial");
        // Remove also tells whether the lesson was running; if so, its arrow and hand are allowed,
        // but nothing else is.
        var isSoft = running.Remove("UpgradeBuildingSoftTutorial");
        return running.Count > 0 ? [] : Find().Where(left => !isSoft || left is not ("an arrow" or "a hand"));
    }

    public static IEnumerable<string> Find()
    {
        // Without a container or lock manager there is nothing to ask, as while the game starts.
        if (ContainerContext.Instance.Container is not { } container || container.Find<TutorialLockManager>() is not { } locks)
        {
            yield break;
        }

        if (locks.Locks != TutorialLockFlags.None)
        {
            yield return $"locks of {locks.Locks}";
        }

        var (advisor, locker) = (container.Get<AdvisorController>(), container.Get<UITutorialLocker>());
        if (advisor.IsActive<TutorialUiHandModel>() || advisor.IsActive<TutorialUIMoveHandModel>() || advisor.IsActive<TutorialHandEntityModel>())
        {
            yield return "a hand";
        }

        // Only a hard arrow at a thing on the map counts; other arrows are let through.
        if (advisor.GetLifecycle<MapArrowModel>() is { Hard: true, Key: IEntity })
        {
            yield return "an arrow";
        }

        if (Enum.GetValues<UITutorialLockTargetType>().Any(locker.IsLocked))
        {
            yield return "a locked button";
        }

        if (container.Get<WindowManager>().IsActive<FullVeilWindowModel>())
        {
            yield return "a veil";
        }

        if (container.Get<IHardHintsManager>().IsShowing)
        {
            yield return "a bubble";
        }

        // Names just the first one found, which is enough to make a check for none fail.
        if (LoadedScenes.Current.FindAll<Canvas>().Find(IsLifted) is { } lifted)
        {
            yield return "a lifted " + lifted.SceneObject.Name;
        }
    }

    // Hands and messages lie there, too, but by themselves.
    private static bool IsLifted(Canvas canvas) =>
        canvas is { OverridesSorting: true, SceneObject.IsActive: true }
        && canvas.SortingKey.Layer == SortingLayer.UIOverlay
        && canvas.SceneObject.Get<Anchor>() is not null;
}
