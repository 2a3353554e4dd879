using Core.Localization;

namespace Core.UI.Tooltips.Components;

/// <summary>Says a text beside the element whenever the code asks for it.</summary>
public sealed class TooltipPresenter : TooltipParametersProvider
{
    [Inject]
    private TooltipController TooltipController { get; set; } = null!;

    public void ShowTooltip(string key) => ShowTooltip(new LocalizationText(key));

    public void ShowTooltip(LocalizationText text) => TooltipController.Show(TooltipModel.CreateTextTooltip(this, text));
}
