/*
 * Drives a running game through scripted taps, key presses and waits, and saves a picture at each
 * stage of interest. One run is a single continuous story, where each step relies on the items,
 * open windows and elapsed time left by those before it, so steps cannot be reordered or dropped
 * alone. The other run puts five recipes on one workshop and pictures two kinds of window for it.
 * Both start their own game at home and look buildings up on the current map by blueprint id.
 */
using System.Numerics;
using Core.Items;
using Core.Localization;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Game.Crafting.Configs;
using Game.Crafting.UI;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;

/// <summary>The kitchen at home, from its thaw to the toast, and the workshop behind the fog.</summary>
internal static class Workshops
{
    public static void Save(string folder, int width, int height, Locale locale)
    {
        using var game = NewGame.AtHome(locale, width, height);
        // Items are granted before the first picture because the later taps spend from this stock;
        // each string pairs a count with an item id, as in "3 Bakes2".
        Get<ItemManager>().Apply(new Transaction(
            [.. new[] { "1 Pots3", "2 Pots2", "3 Bakes2", "1 Bakes3", "2 Garden2", "1 Pots3" }.Select(ConsumablePack.Parse)], TransactionSource.ADMIN));
        Save("cold");

        Open("M_001ML_Kitchen_00");
        game.Tap("ComplexInteractionTooltip/Paper/Items/Pots3");
        game.Seconds(0.5);
        Save("thaw");
        game.Tap("ComplexInteractionTooltip/Paper/Items/Pots2");
        game.Seconds(5);
        Save("drying");
        game.Seconds(30);
        Save("warm");
        Open("M_001ML_Kitchen_02");
        Save("window");
        game.Tap("Buttons/Main");
        game.Seconds(0.5);
        Save("working");
        game.Tap("ProductionBuildingPopup/Body/Close");
        game.Seconds(1);
        Save("working_map");
        // With the 0.5 and 1 second waits above, about 23.5 seconds pass after the start button is
        // tapped; a longer recipe would still be running in the next picture.
        game.Seconds(22);
        Save("ready_map");
        Open("M_001ML_Kitchen_02");
        Save("ready");
        game.Tap("Buttons/Main");
        game.Seconds(0.4);
        Save("taken");
        game.Seconds(1);
        game.Tap("Buttons/Main");
        game.Seconds(0.6);
        Save("lacking");
        game.Seconds(5);
        game.Tap("Ingredient/Search");
        game.Seconds(0.8);
        Save("search");
        game.Press(Key.Escape);
        game.Seconds(1);
        // The window is shown directly through the manager, so this step does not depend on where
        // the shed stands on screen.
        Get<WindowManager>().Show(new LootboxBuildingPopupModel(Find("M_001ML_Shed")));
        game.Seconds(1);
        Save("barrel");
        game.Tap("Buttons/Main");
        game.Seconds(0.6);
        Save("barrel_working");
        game.Seconds(25);
        game.Tap("Buttons/Main");
        game.Seconds(0.4);
        Save("barrel_taken");
        game.Tap("LootboxBuildingPopup/Body/Close");
        game.Seconds(1);
        Open("M_001ML_Kitchen_02");
        // The last tab is chosen by position, so adding or reordering tabs changes which one is
        // tapped.
        game.Tap(game.PointOf(game.Find("ProductionBuildingPopup/Tabs").Transform.Children[^1].SceneObject));
        game.Tap("Buttons/Main");
        game.Seconds(0.6);
        Save("paid");

        void Open(string blueprint)
        {
            var place = Find(blueprint).WorldPosition;
            // Aims 0.8 world units above the entity's position, so (3, 2) becomes (3, 2.8) before
            // conversion to pixels. The camera is read on each call, so earlier camera movement is
            // accounted for.
            game.Tap(Vector2.Transform(new Vector2(place.X, place.Y + 0.8f), Camera.Main!.View.ToPixels));
            game.Seconds(1);
        }

        void Save(string name) => game.SavePicture(Path.Combine(folder, $"workshop_{name}_{width}x{height}_{locale}.png"));
    }

    /// <summary>Workshops that know more than has room in their windows.</summary>
    public static void SaveCrowded(string folder, int width, int height, Locale locale)
    {
        using var game = NewGame.AtHome(locale, width, height);
        var workshop = Find("M_001ML_Shed");
        var recipes = new[] { "ReefLens", "Toast", "Picnic", "Pancakes", "Barrel" }
            .Select(static recipe => AssetStore.Current.LoadNow<CraftRecipe>("Crafting/Recipes/" + recipe)!).ToList();
        // Reflection replaces the list on the entity's config, before either window model is built
        // from the workshop.
        typeof(CraftStation).GetProperty(nameof(CraftStation.Recipes))!.SetValue(workshop.EntityConfig.GetComponent<CraftStation>(), recipes);
        Show("window", new ProductionBuildingModel(workshop));
        Show("barrel", new LootboxBuildingPopupModel(workshop));

        void Show<T>(string name, T model)
            where T : WindowModel
        {
            Get<WindowManager>().Show(model);
            game.Seconds(1);
            game.SavePicture(Path.Combine(folder, $"workshop_crowded_{name}_{width}x{height}_{locale}.png"));
            // Escape and the wait clear this window before the next is shown.
            game.Press(Key.Escape);
            game.Seconds(1);
        }
    }

    /// <summary>
    /// Throws if no entity has this id; if several do, the first is used.
    /// </summary>
    private static IEntity Find(string blueprint) =>
        Get<IExpeditionContext>().Model!.Map!.Entities.First(entity => entity.EntityConfig.Id == blueprint);
}
