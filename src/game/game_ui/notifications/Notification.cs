/*
 * Shows a text for about two and a half seconds and then hides itself. The text is set and made
 * invisible before showing; the fades run after it.
 */
using Core.Localization;
using Core.UI;
using Core.UI.Components;
using Engine.Motion;

namespace Game.UI.Notifications;

public sealed class NotificationModel(LocalizationText text) : UIModel(Notification.Address)
{
    public LocalizationText Text { get; } = text;
}

/// <summary>A text that fades in, can be read, and fades out.</summary>
public sealed partial class Notification : UIComponent<NotificationModel>
{
    private LocalizationModule _text = null!;

    protected override Flow ShowInitiation()
    {
        _text.UpdateKey(Model.Text);
        CanvasGroup.Alpha = 0;
        return Flow.Completed;
    }

    protected override Flow ShowCompletion()
    {
        // Not awaited, so that whoever shows the notification isn't held until it has been read.
        ShowContent(Model.CancellationToken).SafeForget();
        return Flow.Completed;
    }

    private async Flow ShowContent(CancellationToken token)
    {
        // Cancelling the token leaves the method at the current await, so the later steps, Hide
        // among them, don't run.
        await CanvasGroup.FadeTo(1, 0.25f).ToFlow(token, TweenCancelBehaviour.KillAndCancelAwait);
        await Flow.Delay(1.25f, token);
        await CanvasGroup.FadeTo(0, 1).ToFlow(token, TweenCancelBehaviour.KillAndCancelAwait);
        Hide().SafeForget();
    }
}
