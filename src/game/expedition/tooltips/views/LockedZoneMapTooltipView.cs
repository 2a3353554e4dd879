/*
 * Builds a square bubble with a padlock, whose tap shows a notification. The paper's click goes to
 * OnButtonClicked, so it neither closes the bubble nor runs the model's TapCallback, as
 * OnTooltipTap of the base class does.
 */
using Core.Localization;
using Engine.Assets;
using Game.UI.Notifications;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A lock over a part of the map. It says what opens it.</summary>
[Template(LockedZoneTooltipModel.Address)]
public sealed class LockedZoneMapTooltipView : MapTooltipBase<LockedZoneTooltipModel>
{
    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    /// <summary>
    /// The text is put together at each tap from the model's description and value.
    /// </summary>
    public void OnButtonClicked() =>
        NotificationController.Show(new LocalizationText(Model.Description, Model.Value)).SafeForget();

    private static SceneObject Build()
    {
        const float Size = Bubbles.Height;
        var paper = Bubbles.Create<LockedZoneMapTooltipView>(
            "LockedZoneTooltip", Size, Size, static view => view.OnButtonClicked(), out var view);
        paper.Child("Lock").Anchor(0.5f, 0.53f).Size(Size * 0.66f, Size * 0.66f).Icon("items/padlock").Untouchable();
        return view.SceneObject;
    }
}
