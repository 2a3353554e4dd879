/*
 * Puts one localized text into a tooltip. The injection carries the text and falls back to this
 * template's Address when its key is null; unlike the pack content, its caller chooses the
 * instance ID. Initialize hands the text to the localization module that Build stored.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Core.UI.Tooltips;

/// <summary>A text in a tooltip.</summary>
public sealed class TooltipContentTextInjection(LocalizationText text, object? key, string instanceID, int order)
    : UIModuleInjection(key ?? TooltipContentText.Address, Tooltip.Slot, instanceID, order)
{
    public LocalizationText Text { get; } = text;
}

[Template(Address)]
public sealed class TooltipContentText : UIModule<TooltipContentTextInjection>
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/TextContent";

    private LocalizationModule _text = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        await base.Initialize(injection);
        _text.UpdateKey(Injection.Text);
    }

    private static SceneObject Build()
    {
        var text = Ui.New("Text").Body().AlignText(Engine.Text.TextAlign.Center);
        // Get only looks the module up, so the text element must already carry it here.
        text.Add<TooltipContentText>()._text = text.Get<LocalizationModule>();
        return text;
    }
}
