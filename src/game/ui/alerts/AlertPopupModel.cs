using Core.Localization;
using Core.UI.Components.Window;
using Core.UI.ModuleInjection;

namespace Core.AlertPopup;

/// <summary>What went wrong, in the player's words. A text without a key isn't shown.</summary>
public sealed class AlertPopupModel(
    string? titleKey,
    IEnumerable<object?>? titleParameters,
    string? descriptionKey,
    IEnumerable<object?>? descriptionParameters,
    string? buttonLabelKey,
    IEnumerable<object?>? buttonLabelParameters,
    UIModuleInjection? injection) : WindowModel(AlertPopup.Address)
{
    public LocalizationText Title { get; } = new(titleKey, titleParameters ?? []);

    public LocalizationText Description { get; } = new(descriptionKey, descriptionParameters ?? []);

    public LocalizationText ButtonLabel { get; } = new(buttonLabelKey, buttonLabelParameters ?? []);

    /// <summary>The picture, if there is one.</summary>
    public UIModuleInjection? Injection { get; } = injection;
}
