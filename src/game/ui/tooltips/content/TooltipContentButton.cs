/*
 * Offers a button as a piece of tooltip content. The injection carries the text and the callback,
 * while Build assembles the object with an empty label and no callback; Initialize later fills in
 * both from the injection.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Core.UI.Tooltips;

/// <summary>A button in a tooltip.</summary>
public sealed class TooltipContentButtonInjection(LocalizationText text, Action? callback, object? key, int order)
    : UIModuleInjection(key ?? TooltipContentButton.Address, Tooltip.Slot, "button", order)
{
    public LocalizationText Text { get; } = text;

    public Action? Callback { get; } = callback;
}

[Template(Address)]
public sealed class TooltipContentButton : UIModule<TooltipContentButtonInjection>
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/ButtonContent";

    private LocalizationModule _label = null!;
    private ClickHandler _clickHandler = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        await base.Initialize(injection);
        _label.UpdateKey(Injection.Text);
        _clickHandler.OnClick = Injection.Callback;
    }

    private static SceneObject Build()
    {
        var button = Ui.New("Button").GreenButton("", width: 230 * Sizes.Unit, height: 66 * Sizes.Unit);
        var view = button.Add<TooltipContentButton>();
        // Searched among inactive children too. The button must contain a localization module, or
        // Initialize fails when it sets the key.
        view._label = button.Element.GetInChildren<LocalizationModule>(includeInactive: true)!;
        view._clickHandler = button.Add<ClickHandler>();
        // The button is tied to the handler rather than to a callback, so Initialize only has to
        // set OnClick and can leave this wiring as it is.
        button.Get<Button>().Clicked = view._clickHandler.OnClickHandler;
        return button;
    }
}
