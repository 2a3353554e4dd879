using Core.Localization;

namespace Game.UI.Notifications;

/// <summary>Tells the player briefly why something can't be done, or what to do instead.</summary>
public sealed class NotificationController : OneAtATime<NotificationModel>
{
    public Flow Show(LocalizationText text) => Show(new NotificationModel(text));
}
