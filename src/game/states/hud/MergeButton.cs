/*
 * Shows whether the merge board may be opened, and opens it on a click. Injection calls SetActive,
 * which picks the state from a requirement, and a tutorial event can force it to active. A click
 * clears notifications and flying items, then OpenBoard prepares the context's merge screen, shows
 * it and takes the map's layer from the camera. The screen's HIDE event gives the layer back, so
 * those two places must change together.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Drawing;
using Game.FlyItems;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Configs;
using Game.Requirements;
using Game.Tutorial;
using Game.UI;
using Game.UI.Notifications;

namespace Game.Meta.UI;

/// <summary>Opens the merge board. While that covers the map, the map isn't drawn.</summary>
public sealed partial class MergeButton : Component
{
    public const string ACT_STATE = "Active";
    public const string INACT_STATE = "Inactive";

    private const Layer MapLayer = Layer.Default;
    private StateViewContainer _container = null!;
    private Anchor _anchor = null!;

    [Inject]
    private ViewRequirements Requirements { get; set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject(Id = "CoreCamera")]
    private Camera CoreCamera { get; set; } = null!;

    /// <summary>
    /// Called by injection, once the fields are filled. The context must have its model by then, or
    /// reading Config throws.
    /// </summary>
    [Inject]
    private void SetActive()
    {
        // Home has a requirement of its own, told by the type of the config.
        var requirement = Context.Config is HomeLocationConfig ? Requirements.MergeButtonAtHome : Requirements.MergeButton;
        _container.State = Checker.Check(requirement) ? ACT_STATE : INACT_STATE;
    }

    [EventHandler(GameTutorialEvent.HARD_ACTIVATE_BUTTON)]
    private void OnHardActivateButton(string value)
    {
        // The event names one button by its anchor ID, and values meant for others are ignored.
        if (value == _anchor.Id)
        {
            _container.State = ACT_STATE;
        }
    }

    private void OnClick()
    {
        if (UITutorialLocker.IsLocked(UITutorialLockTargetType.HUDMergeButton))
        {
            return;
        }

        NotificationController.Hide();
        FlySystem.TerminateAll();
        OpenBoard().SafeForget();
    }

    private async Flow OpenBoard()
    {
        // Nobody begins to talk in the last moment.
        using var held = Attention.Hold(isLasting: true);
        // There is no screen before the HUD creates it or after the scene is left, and a click
        // then opens nothing.
        if (Context.MergeScreen is { } screen)
        {
            await screen.Prepare();
            // The button may be gone after the wait, and with it the handler that gives the layer
            // back, so the camera is left alone then.
            if (this.IsAlive())
            {
                screen.Show().SafeForget();
                // Clears this one bit and keeps the camera's other layers.
                CoreCamera.Layers &= ~MapLayer;
            }
        }
    }

    /// <summary>
    /// Setting a bit that is already set changes nothing, so a HIDE without an opening before it
    /// does no harm.
    /// </summary>
    [EventHandler(MergeScreenEvent.HIDE)]
    private void OnMergeScreenHide() => CoreCamera.Layers |= MapLayer;
}
