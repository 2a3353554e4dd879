using Core.Common;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.HardHints;
using Game.Module.Tutorial.Triggers;
using Game.Tutorial;
using Game.UI;

/// <summary>What only a lesson takes or shows, and is still there.</summary>
internal static class Leftovers
{
    public static IEnumerable<string> Find()
    {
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

        if (advisor.GetLifecycle<MapArrowModel>() is { Hard: true })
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

        if (LoadedScenes.Current.FindAll<Canvas>().Find(IsLifted) is { } lifted)
        {
            yield return "a lifted " + lifted.SceneObject.Name;
        }
    }

    private static bool IsLifted(Canvas canvas) =>
        canvas is { OverridesSorting: true, SceneObject.IsActive: true }
        && canvas.SortingKey.Layer == SortingLayer.UIOverlay
        && canvas.SceneObject.Get<Anchor>() is not null;
}
