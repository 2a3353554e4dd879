/*
 * Plays the part of an obedient player by looking for the hint that is showing and doing what it
 * asks, one action per call. A spoken line comes first, then a drag, a tap on the interface and a
 * tap on the map. The caller repeats Obey for as long as it returns true.
 */
using System.Numerics;
using Core.Common;
using Core.UI.Components;
using Driver;
using Engine.Drawing;
using Engine.Input;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Location;

/// <summary>A player who knows nothing, and does what the hands show.</summary>
internal sealed class Pupil(HeadlessHost game)
{
    private static AdvisorController Advisor => ContainerContext.Instance.Container!.Get<AdvisorController>();

    /// <summary>Does the next thing that somebody shows, and waits a little. False when nobody shows anything.</summary>
    public bool Obey()
    {
        // Only the last branch, where no hint was found, takes this back.
        var isShown = true;
        if (game.TryFind("Stage/Box/Text") is not null)
        {
            game.Press(Key.Escape);
        }
        else if (Advisor.GetLifecycle<TutorialUIMoveHandModel>() is { } drag)
        {
            game.Drag(ToScreen(drag.Points[0]), ToScreen(drag.Points[1]));
        }
        else if (Advisor.GetLifecycle<TutorialUiHandModel>() is { } tap
            && AnchorManager.TryGetAnchor(tap.Anchor, out IAnchorTransform? anchor))
        {
            // A hand whose anchor can't be found doesn't get here, and the hand on the map is
            // tried next.
            game.Tap(ToScreen(anchor.GetCenter()));
        }
        else if (Advisor.GetLifecycle<TutorialHandEntityModel>() is { Key: IEntity entity })
        {
            game.Tap(ToScreen(entity.GetPivot(PivotType.Middle).WorldPosition));
        }
        else
        {
            isShown = false;
        }

        // Waits even if nothing was shown, so a caller that keeps asking lets the game move on.
        game.Seconds(1);
        return isShown;
    }

    /// <summary>
    /// Drops the depth and needs a main camera, whose view turns world points into pixels.
    /// </summary>
    private static Vector2 ToScreen(Vector3 point) => Vector2.Transform(new Vector2(point.X, point.Y), Camera.Main!.View.ToPixels);
}
