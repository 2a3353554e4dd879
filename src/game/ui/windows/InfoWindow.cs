/*
 * Builds an explanatory window in code from a title and pairs of icon and text, with a button at
 * the bottom that hides it. Build adds the view before the button, because the button's handler
 * belongs to that very instance. The HUD is told to hide once the window is switched on, and to
 * show again once it is switched off.
 */
using Core.UI.Components.HUD;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Core.UI.Components.Window;

/// <summary>Explains something in a few lines, each with a picture. The HUD makes room for it.</summary>
public abstract class InfoWindow<TModel> : Window<TModel>
    where TModel : WindowModel
{
    private const float LineHeight = 90 * Sizes.Unit;
    private const float IconSize = 76 * Sizes.Unit;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Draws the window, which a button closes.</summary>
    protected static SceneObject Build<TView>(string title, params (string Icon, string Text)[] lines)
        where TView : InfoWindow<TModel>, new()
    {
        var window = Ui.New(typeof(TView).Name);
        var view = window.Add<TView>();
        var page = window.Window(title, 800 * Sizes.Unit, 520 * Sizes.Unit);
        // The bottom margin of one button height plus one gap keeps the lines clear of the button.
        var list = page.Child("Lines").Fill(bottom: Sizes.ButtonHeight + Sizes.Gap).Vertical(Sizes.SmallGap);
        foreach (var (icon, text) in lines)
        {
            AddLine(list, icon, text);
        }

        page.Child("Continue").Anchor(0.5f, 0).Pivot(0.5f, 0).GreenButton("alert.popup.ok", view.OnContinueClick);
        return window;
    }

    protected static void AddLine(Ui list, string icon, string text)
    {
        var line = list.Child("Line").Row();
        line.Child("Icon").Size(IconSize, IconSize).Icon(icon);
        line.Child("Text").Size(590 * Sizes.Unit, LineHeight).Body(text).AlignText(TextAlign.Start);
    }

    protected override async Flow ShowCompletion()
    {
        // Sent before the base call, which waits for the window's motion and may end in
        // cancellation.
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await base.ShowCompletion();
    }

    protected override Flow HideCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        return base.HideCompletion();
    }

    protected void OnContinueClick() => Hide().SafeForget();
}
