/*
 * Lists the screens as one long walk through a single game, from the loading screen to the lantern
 * oil window. Each entry closes what the one before left open, opens its own screen by taps or by
 * calling the game's managers, and lets time pass until it can be pictured. The keys after the way
 * are the texts that Screen.Open then looks for; an entry without keys isn't checked. Progress
 * such as the level and the finished location carries over to later entries. Whoever adds, moves
 * or removes an entry must therefore mend the start of the next one.
 */
using Core.AlertPopup;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Core.UI.Tooltips;
using Dialogs;
using Engine.Assets;
using Engine.Input;
using Engine.Scenes;
using Game.Location;
using Game.Map.ExpeditionComplete;
using Game.Map.MapSelection;
using Game.Meta.UI;
using Game.Profile;
using Game.Quests.UI;
using Game.Rewards;
using Game.Tutorial;
using Game.UI;
using Game.UI.Notifications;

/// <summary>The screens of the game, each with the way there from the one before it.</summary>
internal static class Screens
{
    /// <summary>
    /// The order is the order of play; a caller can't open an entry without having opened those
    /// before it.
    /// </summary>
    public static IReadOnlyList<Screen> All { get; } =
    [
        new("loading", game => game.Frames(5)),
        new("question", game =>
        {
            game.Until(() => game.Services.Question is not null);
            var question = game.Services.Question!;
            // The host holds the question in its services, so a card with the same title, message
            // and buttons is put up to have it on the picture.
            MessageCard.Ask(question.Title, question.Message, question.Buttons);
            game.Until(() => game.Shows(question.Title), seconds: 1);
            game.Seconds(1);
        }),
        new("expedition", game =>
        {
            // Escape is meant for the card of the step before; the game's own question is still
            // open and gets its answer on the next line.
            game.Press(Key.Escape);
            game.Services.Answer(0);
            game.Until(() => game.TryFind("InitialLoadingScreen") is null);
            game.Seconds(1);
        }, "hud.to_home", "hud.merge"),
        new("bubbles", MapBubbles.Open),
        new("settings", game =>
        {
            // Undoes the step before, so that the bubbles are gone when Settings is tapped.
            MapBubbles.Close(game);
            game.Tap("Settings");
            game.Seconds(1);
        }, "settings.title"),
        new("alert", game =>
        {
            game.Tap("Page/Copy");
            game.Seconds(2);
        }, "settings.id.copied"),
        new("level_up", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(2);
            // Brings up the level window without playing for it. Its Continue button is what the
            // next entry taps.
            Get<PlayerController>().ProvideLevel(2);
            game.Seconds(2);
        }, "level.up.title", "level.up.unlocks"),
        new("tooltip", game =>
        {
            game.Tap("Continue");
            game.Seconds(2);
            // The tooltip hangs on the Travel button, which must be on the screen by now.
            Get<TooltipController>().Show(TooltipModel.CreateTextTooltip(game.Find("Travel").Transform, "loading.hint.energy"));
            game.Seconds(0.6);
        }, "loading.hint.energy"),
        new("tooltip_items", game =>
        {
            var items = Get<Game.Items.ItemConfig>();
            // Made up here just to fill the tooltip with two kinds of items.
            IPack[] gifts = [new ConsumablePack(items.Coin, 250), new ConsumablePack(items.Energy, 20)];
            Get<TooltipController>().Show(
                TooltipModel.CreatePackTooltip(game.Find("Settings").Transform, "level.up.gifts", gifts, TooltipPosition.Auto));
            game.Seconds(0.6);
        }, "level.up.gifts"),
        new("notification", game =>
        {
            game.Seconds(4);
            Get<NotificationController>().Show("tutor.lock.hint");
            game.Seconds(0.5);
        }, "tutor.lock.hint"),
        new("popup", game =>
        {
            Get<WindowManager>().Show(new AlertPopupModel(
                "no_internet_title", null, "no_internet_text", null, "no_internet_btn", null, new NoConnectionAlertIcon()));
            game.Seconds(3);
        }, "no_internet_text"),
        new("chest", game =>
        {
            game.Press(Key.Escape);
            game.Seconds(1);
            Get<WindowManager>().Show(new RewardChestPopupModel([ConsumablePack.Parse("20 Coin")], isMeta: false, showBubbles: true));
            game.Seconds(1);
        }, "chest.open", "chest.away.closed"),
        new("dialog", game =>
        {
            // The chest of the step before has to be opened and emptied first, with a pause after
            // each tap, before the dialog is shown.
            game.Tap("RewardChestPopup/Body/Open");
            game.Seconds(2);
            game.Tap("RewardChestPopup/Body/Take");
            game.Seconds(2);
            Get<DialogManager>().Show(AssetStore.Current.LoadNow<Dialog>("Admin/Dialogs/Test_Dialog")!);
            game.Seconds(3);
        }),
        new("dialog_answer", game =>
        {
            // Continues the dialog of the step before: Escape moves it on, and a second and a half
            // later the picture is due.
            game.Press(Key.Escape);
            game.Seconds(1.5);
        }),
        new("world_map_first", game =>
        {
            game.Tap("Skip");
            game.Seconds(2);
            // Shows the map window directly, before any location is finished; the next entry opens
            // it from the button instead.
            Get<WindowManager>().Show(new MapSelectionModel());
            game.Seconds(1);
        }, "location.pearl_reef"),
        new("world_map", game =>
        {
            game.Tap("Buttons/Close");
            game.Seconds(1);
            // The tutorial mark and the finished location are set while the map is closed, so that
            // it opens with both in place. The check then expects the name of the next location,
            // and the entry after this taps P_002MM on it.
            Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.M001MLQuest07Map);
            Get<LocationManager>().FinishLocation("P_001PE");
            game.Tap("Ways/Open/Map");
            game.Seconds(3);
        }, "map.title", "location.moonmoth_marsh"),
        new("world_map_countdown", game =>
        {
            // The next entry answers this countdown with Stay, so little time may pass between the
            // two.
            game.Tap("P_002MM");
            game.Seconds(1);
        }, "map.countdown.stay"),
        new("island_complete", game =>
        {
            game.Tap("Page/Stay");
            game.Seconds(1);
            game.Tap("Buttons/Close");
            game.Seconds(1);
            // Shown by hand, because FinishLocation was called directly some entries earlier and
            // the map has been closed since.
            Get<WindowManager>().Show(new ExpeditionCompleteModel("P_001PE") { LeadsHome = true });
            game.Seconds(1);
        }, "map.complete.text"),
        new("story_end", game =>
        {
            game.Tap("Page/Continue");
            game.Seconds(2);
            Get<WindowManager>().Show(new StoryEndModel());
            game.Seconds(3);
        }, "story.end.text"),
        new("merge_board", game =>
        {
            game.Tap("Page/Continue");
            game.Seconds(2);
            game.Tap("Merge board");
            game.Seconds(1);
        }, "ui.merge.item.info.none"),
        new("merge_item", game =>
        {
            BoardScreens.Look(game, "Shells1");
            game.Tap("Info/Info");
            game.Seconds(0.5);
        }, "item.shells.1"),
        new("merge_closet", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(0.5);
            BoardScreens.Look(game, "Closet", new Game.Merge.Data.InventoryItemComponent());
            // The tap needs the closet that the line before has dealt with, and its tip is the
            // text checked.
            BoardScreens.TapCell(game, 3, 2);
            game.Seconds(0.5);
        }, "ui.merge.inventory.tip"),
        new("journal", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(0.5);
            // The merge item windows leave the board open, so the way to the journal leads off the
            // board first.
            game.Tap("Home");
            game.Seconds(1);
            game.Tap("Journal/Button");
            game.Seconds(0.5);
        }, "ui.journal.title", "chain.shells"),
        new("home", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(0.5);
            game.Tap("Travel");
            // Waits for the MetaHUD itself to be among the loaded scenes, not for a fixed time, so
            // a slower trip does no harm. The house screens that follow start from here.
            game.Until(() => LoadedScenes.Current.Find<MetaHUD>() is not null);
            game.Seconds(2);
        }, "hud.to_expedition"),
        ..HouseScreens.All,
        ..BoardScreens.All,
        new("lantern_oil", game =>
        {
            game.Seconds(1);
            // The board screens stand right before this entry, so it returns home before it taps
            // the energy.
            game.Tap("Home");
            game.Seconds(1);
            game.Tap("MetaEnergy");
            game.Seconds(1);
        }, "meta_energy.text"),
    ];
}
