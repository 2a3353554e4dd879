using Engine.Drawing;
using Game.FlyItems;
using Game.Kovra;
using Game.Merge;
using Game.UI;
using Game.UI.Notifications;

namespace Game.Meta.UI;

/// <summary>Opens the merge board. While that covers the map, the map isn't drawn.</summary>
public sealed partial class MergeButton : Component
{
    private const Layer MapLayer = Layer.Default;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject(Id = "CoreCamera")]
    private Camera CoreCamera { get; set; } = null!;

    private void OnClick()
    {
        if (UITutorialLocker.IsLocked(UITutorialLockTargetType.HUDMergeButton))
        {
            return;
        }

        NotificationController.Hide();
        FlySystem.TerminateAll();
        Context.MergeScreen?.Show().SafeForget();
        CoreCamera.Layers &= ~MapLayer;
    }

    [EventHandler(MergeScreenEvent.HIDE)]
    private void OnMergeScreenHide() => CoreCamera.Layers |= MapLayer;
}
