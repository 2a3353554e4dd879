using Core.UI;
using Core.UI.Components.Window;

namespace Dialogs;

/// <summary>Lets people talk.</summary>
public sealed class DialogManager
{
    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private DialogConfig Config { get; set; } = null!;

    /// <summary>Opens the dialog. Its <see cref="IUILifecycle.HideCompletion"/> ends when it is over.</summary>
    public IUILifecycle Show(Dialog dialog)
    {
        var preferences = dialog.Preferences ?? Config.Preferences;
        Log.Info($"[DialogManager] show dialog {dialog.AssetName}");
        var view = preferences.ViewAsset ?? Config.Preferences.ViewAsset ?? DialogWindow.Address;
        return WindowManager.Show(new DialogModel(view, dialog, preferences));
    }

    /// <summary>Ends the newest dialog, if there is one.</summary>
    public void Hide() => WindowManager.Hide<DialogWindow>();
}
