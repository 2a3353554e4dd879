/*
 * Builds a round HUD button and, on a tap, opens the merge screen unless a tutorial has locked it.
 * AddTo puts the component and its two anchors on one object, so what looks for either anchor
 * finds the button's place.
 */
using Core.UI.Components;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;
using Game.Merge;
using Game.UI;
using Game.UI.Notifications;

namespace Game.Meta.UI;

/// <summary>Leads from the map to the merge board. Items for the board fly here.</summary>
public sealed class MergeButton : Component
{
    private const float Diameter = 132 * Sizes.Unit;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>Puts the button into the lower right corner.</summary>
    public static void AddTo(Ui hud)
    {
        var button = hud.Child("Merge board").Anchor(1, 0).Pivot(1, 0).At(-Sizes.ScreenMargin, Sizes.ScreenMargin);
        button.RoundButton(Paint.Green, "items/storage", button.Add<MergeButton>().OnClick, Diameter);
        button.Add<MergeItemsAnchor>();
        button.Add<Anchor>().SetId("MergeButtonCenter");
    }

    private void OnClick()
    {
        // A locked tap does nothing at all: notifications and flights go on.
        if (!UITutorialLocker.IsLocked(UITutorialLockTargetType.HUDMergeButton))
        {
            NotificationController.Hide();
            // Flights end before the board is shown; this happens even if there is no MergeScreen
            // to open.
            FlySystem.TerminateAll();
            Context.MergeScreen?.Show().SafeForget();
        }
    }
}
