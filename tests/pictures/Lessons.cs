/*
 * Brings about the lessons of the merge boards one by one and photographs them, in a single
 * session that goes from the reef to the home and on to P_002MM. A lesson is called up by making
 * its conditions true: a quest is added or concluded, a level is set, an item is given or taken
 * away. Then the board is opened and Show waits and takes the picture. What one lesson changes
 * stays for the next, so the order counts.
 */
using Core.Events;
using Core.GameState;
using Core.Items;
using Core.Localization;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Input;
using Game;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Meta;
using Game.Profile;
using Game.Profile.Events;
using Game.Quests;
using Game.Tutorial;
using Game.UI.Transition;
using Shared.TaskUtils;

/// <summary>What lessons say on the merge boards of the reef and of the home.</summary>
internal static class Lessons
{
    public static void Save(string folder, int width, int height, Locale locale)
    {
        using var game = NewGame.AtReef(locale, width, height);
        OpenBoard();
        var basket = Get<IMergeContext>().Record.Board.Values.First(item => item.Reference.AssetName == "TwigBasket");
        // Sends the hint event by hand with the basket as its item, so the lesson comes without
        // waiting for the game to prepare the hint.
        Get<EventDispatcher>().Dispatch(new MergeHintEvent(MergeHintEvent.HINT_PREPARED, new MergeHintData(MergeHintType.StoreTap, basket)));
        Show("storage", 1);
        // Nothing is tapped in between, so this picture is taken 6.1 seconds after the event.
        Show("storage_tap", 5.1);
        BoardScreens.TapCell(game, basket.Position.X, basket.Position.Y);
        Show("storage_used", 0.5);
        // Empties the basket directly, so the next tap on its cell meets an empty storage without
        // many taps to use it up.
        basket.GetComponent<StorageItemComponent>()!.SetAmount(0);
        BoardScreens.TapCell(game, basket.Position.X, basket.Position.Y);
        Show("storage_empty", 1);
        game.Tap("Storage/Search");
        Show("storage_found", 1.5);

        // Both quests are added before home is entered, so they are there when its state starts.
        Story.Add(AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/M_001ML_Quest04")!.Reference);
        Story.Add(AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/M_001ML_Quest09")!.Reference);
        Get<IGameStateManager>().Enter<MetaState, DefaultTransition>().SafeForget();
        Listen();
        // Must be set before the merge below, which is to bring the bonus.
        Get<IProfileManager>().Get<GameFeaturesRecord>().BonusItemsUnlocked = true;
        OpenBoard();
        BoardScreens.Merge(game, "Pots1");
        Show("bonus", 0.3);
        Show("bonus_there", 1);
        game.Tap("Page/Home");
        game.Seconds(1);

        var passed = AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/M_001ML_Quest03")!.Reference;
        // Concludes the quest in the record, with no play, before the board opens and shows the
        // lesson about the goal.
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(passed).Status = QuestStatus.Concluded;
        OpenBoard();
        Show("item_goal", 2);
        game.Tap(game.PointOf(game.Find("Goal/Tray")));
        Show("item_window", 5);
        game.Press(Key.Escape);
        game.Seconds(1);
        game.Press(Key.Escape);
        game.Seconds(1);

        Get<IProfileManager>().Get<PlayerRecord>().Level = 5;
        var before = AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/FarmContent18Tutorial")!.Reference;
        // The earlier lesson is marked as completed and the level written before the event goes
        // out, so that whoever hears the event finds both in place.
        Get<IProfileManager>().Get<TutorialProfile>().CompleteTutorial(before);
        Get<EventDispatcher>().Dispatch(new LevelOfProfileEvent(0, 5));
        Show("kiln_way", 1);
        OpenBoard();
        Show("kiln", 2);
        // Finds the kiln by its component and not by name; First throws if the board holds no such
        // item.
        var kiln = Get<IMergeContext>().Record.Board.Values.First(item => item.HasComponent<FactoryItemComponent>());
        BoardScreens.TapCell(game, kiln.Position.X, kiln.Position.Y);
        Show("kiln_info", 1);

        Get<LocationManager>().Unlock("P_002MM");
        Get<GameStarter>().Enter("P_002MM").SafeForget();
        Listen();
        OpenBoard();
        BoardScreens.Look(game, "Reeds3");
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("1 Scissors"), TransactionSource.ADMIN));
        Show("scissors", 1);
        game.Tap("Scissors/Button");
        Show("scissors_drag", 2);
        game.Tap("Page/Home");
        game.Seconds(1);
        // A negative count takes the item away again, so the same button now leads to the purchase
        // window.
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("-1 Scissors"), TransactionSource.ADMIN));
        OpenBoard();
        game.Tap("Scissors/Button");
        Show("scissors_sold", 1);
        game.Tap("BoosterPurchasePopup/Buy");
        Show("scissors_bought", 0.5);

        // The quest begins in every place, but people only speak of what is there.
        void Listen()
        {
            game.Seconds(4);
            // The tap is guarded because a talk does not begin in every place.
            if (game.CanTap("DialogWindow/Skip"))
            {
                game.Tap("DialogWindow/Skip");
                game.Seconds(1);
            }
        }

        void OpenBoard()
        {
            game.Tap("Merge board");
            game.Seconds(1);
        }

        void Show(string name, double seconds)
        {
            game.Seconds(seconds);
            game.SavePicture(Path.Combine(folder, $"lesson_{name}_{width}x{height}_{locale}.png"));
        }
    }
}
