/*
 * Fills the window from its model when it is initialized: first the picture, then the title,
 * description and button label. Say hides the title or description when it has no valid text.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.ModuleInjection;

namespace Core.AlertPopup;

/// <summary>Tells the player that something went wrong.</summary>
public sealed partial class AlertPopup : Window<AlertPopupModel>
{
    private SceneObject _ribbon = null!;
    private LocalizationModule _title = null!;
    private LocalizationModule _description = null!;
    private LocalizationModule _buttonLabel = null!;
    private UIModuleInjector _injector = null!;

    protected override async Flow Initialize()
    {
        await base.Initialize();
        // Clears out earlier pictures before the new one goes in.
        _injector.RejectAll();
        await _injector.Inject(Model.Injection);
        Say(_title, Model.Title, _ribbon);
        Say(_description, Model.Description, _description.SceneObject);
        // The button stays visible and needs a label, so an invalid one falls back to
        // DefaultLabel.
        _buttonLabel.UpdateKey(Model.ButtonLabel.IsValid ? Model.ButtonLabel : DefaultLabel);
    }

    private static void Say(LocalizationModule label, LocalizationText text, SceneObject place)
    {
        place.SetActive(text.IsValid);
        label.UpdateKey(text);
    }
}
