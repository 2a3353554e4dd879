/*
 * Lays out the card of the chosen recipe: ingredients, an arrow, the product with its time, and
 * the buttons below. Build declares the states before it fetches their container, and hands the
 * ingredients' row back for the caller to fill. DrawProduct and DrawButtons fill the fields that
 * the rest of the class relies on, so a model may be set only after Build.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;

namespace Game.Crafting.UI;

public sealed partial class SelectedRecipeDisplay
{
    private const float Tray = 120 * Sizes.Unit;

    /// <summary>Makes the element a card with the way from the ingredients to the product. What is needed goes into a list.</summary>
    internal static SelectedRecipeDisplay Build(Ui card, out Ui ingredients)
    {
        card.Card().States(STATE_START, STATE_COLLECT, STATE_SPEED_UP);
        var display = card.Add<SelectedRecipeDisplay>();
        display._stateViewContainer = card.Get<StateViewContainer>();
        // The larger bottom inset keeps the row clear of the button, which stands at the lower
        // edge of the card.
        var way = card.Child("Way").Fill(Sizes.Gap, Sizes.Gap, Sizes.Gap, Sizes.ButtonHeight + Sizes.Gap).Row(Sizes.Gap);
        ingredients = way.Child("Ingredients").Row(Sizes.SmallGap);
        // The arrow sits 60 units below the top, half of a 120-unit tray, so it is level with the
        // middle of the ingredients and the product.
        way.Child("To").Size(48 * Sizes.Unit, IngredientSlotView.Height)
            .Child("Arrow").Anchor(0.5f, 1).At(0, -Tray / 2).Size(48 * Sizes.Unit, 48 * Sizes.Unit).OnwardArrow();
        display.DrawProduct(way.Child("Product").Size(Tray * 1.2f, IngredientSlotView.Height));
        display.DrawButtons(card);
        return display;
    }

    private void DrawProduct(Ui place)
    {
        var product = place.Child("State").Dock(Edge.Top, Tray);
        _recipeStateDisplay = product.Add<RecipeStateDisplay>();
        _recipeStateDisplay.Draw(product, Tray);
        // Without this the display would hide the timer whenever no process runs, and the recipe's
        // duration could not be shown before the start.
        _recipeStateDisplay.AllowIdleTimer = true;
        _anchor = product.Add<Anchor>();
        var time = place.Child("Time").Dock(Edge.Bottom, 34 * Sizes.Unit).Image("ui/hud_pill");
        time.Child("Clock").Anchor(0, 0.5f).At(10 * Sizes.Unit, 0).Size(42 * Sizes.Unit, 42 * Sizes.Unit).Icon("ui/icon_time");
        var left = time.Child("Left").Fill(left: 30 * Sizes.Unit, right: 8 * Sizes.Unit).Number(Sizes.Count).Say("craft.ready");
        _recipeStateDisplay.Timer = left.Add<Timer>();
        _recipeStateDisplay.Timer.Locale = left.Get<LocalizationModule>();
        _recipeStateDisplay.Timer.TimerComplete += OnTimerComplete;
    }

    private void DrawButtons(Ui card)
    {
        // The main and the free button share this place, which works because only one of them is
        // active at a time.
        var place = card.Child("Buttons").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, Sizes.Gap).Size(Sizes.ButtonWidth, Sizes.ButtonHeight);
        var main = place.Child("Main");
        Button = UniversalButton.Build(main, "craft.start", Sizes.ButtonWidth, Sizes.ButtonHeight);
        main.Add<Anchor>().SetId("RecipeMainCookButton");
        // The lambdas write to Button, so it has to be built before. The caption is "craft.take"
        // only in the Collect state and "craft.start" in the two others.
        place.When(STATE_COLLECT, _ => Button.Caption = "craft.take").Otherwise(_ => Button.Caption = "craft.start");
        var free = place.Child("Free").GreenButton("ui.speedup.free", OnFreeSpeedup);
        free.Add<Anchor>().SetId("RecipeMainFreeButton");
        _freeButton = free.Hidden();
    }
}
