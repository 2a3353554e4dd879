/*
 * Builds the tab on which a recipe is offered. The inner Build makes the shared parts around a
 * display that the caller supplies, which lets the lootbox tab pass its own subclass. It leaves
 * the display's Timer unset, so each caller adds one that suits its layout; the template's own
 * Build puts it on a pill at the bottom edge.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Core.UI.Tooltips.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Crafting.UI;

[Template(Address)]
public sealed partial class RecipeTab
{
    public const string Address = "Assets/GameAssets/Expeditions/Shared/UI/ProductionBuilding/RecipeTab";

    internal const float Width = 154 * Sizes.Unit;
    internal const float Height = 160 * Sizes.Unit;

    private const float NameHeight = 42 * Sizes.Unit;
    private const float Margin = 14 * Sizes.Unit;
    private const float Tray = 92 * Sizes.Unit;

    internal static RecipeTab Build(RecipeStateDisplay display, out Ui name, out Ui content)
    {
        var tab = Ui.New("RecipeTab").Size(Width, Height).States(SELECTED, NOT_SELECTED);
        var view = tab.Add<RecipeTab>();
        // The whole tab is the button. The parts laid over it are untouchable, so that they don't
        // catch its taps.
        tab.Button("ui/panel_card", view.OnClick).Clicks();
        tab.Child("Chosen").Fill().Image("ui/cell_highlight").Untouchable().ShownIn(SELECTED);
        // The bottom inset is 160 - 42 - 14 = 104 units, which leaves a strip 42 high for the name
        // beneath the top margin.
        name = tab.Child("Name").Fill(Margin, Margin, Margin, Height - NameHeight - Margin).CardTitle().Untouchable();
        content = tab.Child("State").Fill(top: NameHeight, bottom: Margin).Untouchable();
        content.Element.Add(display);
        view._dish = display.DrawDish(content, Tray, out view._gain).Get<Image>();
        view._tooltip = tab.Add<TooltipPresenter>();
        view._stateViewContainer = tab.Get<StateViewContainer>();
        view._state = display;
        view._name = name.Get<LocalizationModule>();
        return view;
    }

    private static SceneObject Build()
    {
        var display = new RecipeStateDisplay();
        var view = Build(display, out _, out var content);
        var time = content.Child("Time").Anchor(0.5f, 0).At(0, 14 * Sizes.Unit).Size(Width * 0.8f, 34 * Sizes.Unit).Image("ui/hud_pill").Untouchable();
        display.Timer = time.Add<Timer>();
        // The timer writes into this label, a child of the pill, rather than into the pill itself.
        display.Timer.Target = time.Child("Left").Fill(8 * Sizes.Unit, 0, 8 * Sizes.Unit, 0).Number(Sizes.Count).Get<Label>();
        return view.SceneObject;
    }
}
