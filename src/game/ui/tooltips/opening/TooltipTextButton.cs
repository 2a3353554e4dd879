using Core.Localization;

namespace Core.UI.Tooltips.Components;

/// <summary>Explains the element when it is tapped. Put it beside a button, which it listens to.</summary>
public sealed class TooltipTextButton : TooltipParametersProvider
{
    /// <summary>The key of what it says.</summary>
    public string Text { get; set; } = "";

    [Inject]
    private TooltipController TooltipController { get; set; } = null!;

    public void ShowTooltip() => TooltipController.Show(TooltipModel.CreateTextTooltip(this, new LocalizationText(Text)));

    protected override void OnCreate()
    {
        var button = SceneObject.Get<Engine.Ui.Button>()
            ?? throw new InvalidOperationException($"{SceneObject.Name} explains itself when tapped, so it needs a button.");
        button.Clicked += ShowTooltip;
    }
}
