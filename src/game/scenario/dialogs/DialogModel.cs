/*
 * Carries a dialog to its window; without preferences it is neither cinematic nor skippable, and
 * only a cinematic one can be skipped.
 */
using Core.UI.Components.Window;

namespace Dialogs;

public sealed class DialogModel(string view, Dialog dialog, IDialogPreferences? preferences) : WindowModel(view)
{
    public Dialog Dialog { get; } = dialog;

    public bool Cinematic => preferences?.Cinematic ?? false;

    public bool Skippable => Cinematic && (preferences?.Skippable ?? true);
}
