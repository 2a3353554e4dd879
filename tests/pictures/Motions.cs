/*
 * Holds a list of motions, each with a name, the part of the window to film, a number of pictures
 * and an action that sets it going. An action first waits or prepares, and its last step starts
 * the motion, so that filming can begin when it returns. The list is meant to be played in order
 * in one game, because an action relies on what those before it left behind. Hands and arrows
 * shown through Point stay until PutPointerAway takes them down.
 */
using System.Numerics;
using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.HUD;
using Core.UI.Tooltips;
using Dialogs;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.FlyItems;
using Game.HardHints;
using Game.Location;
using Game.Location.CameraControl;
using Game.Meta.UI;
using Game.Quests;
using Game.Tutorial;
using Game.UI;
using SkiaSharp;

/// <summary>Motions that must feel good: where one sees them, how long they take, and the way there from the one before.</summary>
internal static class Motions
{
    /// <summary>
    /// A bare object, useful to the hand model for its identity alone.
    /// </summary>
    private static readonly object s_pointers = new();

    /// <summary>
    /// The handle of the hand or arrow on show, or null when there is none.
    /// </summary>
    private static IDisposable? s_pointer;

    /// <summary>
    /// Order is part of the data. For example, motion_window_closes shuts the window that
    /// motion_window opened, motion_merge needs the item dropped in motion_drop, and motion_journey
    /// leaves the board that was opened there.
    /// </summary>
    public static IReadOnlyList<(string Name, SKRectI Part, int Pictures, Action<HeadlessHost> Start)> All { get; } =
    [
        ("motion_rewards", new SKRectI(300, 0, 1300, 700), 20, game =>
        {
            // The first entry also carries the start of the game: it answers the opening question
            // and waits for the loading screen to go, which the later ones take for granted.
            game.Until(() => game.Services.Question is not null);
            game.Services.Answer(0);
            game.Until(() => game.TryFind("InitialLoadingScreen") is null);
            game.Seconds(1);
            // A point of the window turned into a place on the map. The transaction carries it as
            // its location, so the coins have somewhere to come from.
            var chest = new Vector3(Camera.Main!.ScreenToWorld(new Vector2(1020, 520)), 0);
            var coins = new ConsumablePack(Get<Game.Items.ItemConfig>().Coin, 12);
            Get<ItemManager>().Apply(new Transaction(coins, "picture", new LocationTransactionContext(chest)));
        }),
        ("motion_bubble", new SKRectI(600, 400, 1000, 700), 10, game =>
        {
            game.Seconds(2);
            MapBubbles.Tap(game, 12);
        }),
        ("motion_bubble_moves_on", new SKRectI(600, 400, 1100, 700), 30, game => MapBubbles.Tap(game, 12)),
        ("motion_splash", new SKRectI(1170, 560, 1370, 760), 10, game => game.Tap(new Vector2(1270, 660))),
        ("motion_sand", new SKRectI(660, 310, 860, 510), 10, game => game.Tap(new Vector2(760, 410))),
        ("motion_grass", new SKRectI(630, 430, 830, 630), 10, game => game.Tap(new Vector2(730, 530))),
        ("motion_price", new SKRectI(800, 350, 1200, 650), 10, game => TapThing(game, "P_001PE_Driftwood")),
        ("motion_work", new SKRectI(500, 0, 1300, 750), 40, game => TapThing(game, "P_001PE_Driftwood")),
        ("motion_flick", new SKRectI(0, 0, 1600, 900), 15, game => game.Drag(new Vector2(900, 600), new Vector2(700, 560))),
        ("motion_hand", new SKRectI(1300, 600, 1600, 900), 12, game =>
        {
            game.Seconds(2);
            Point(new TutorialUiHandModel(s_pointers, MergeButton.CENTER_ANCHOR, 0, hard: true) { AutoClose = true, Clicks = 1 });
        }),
        ("motion_hand_on_map", new SKRectI(650, 420, 950, 720), 12, game =>
        {
            var thing = LookAt(game, "FirstWood");
            Point(new TutorialHandEntityModel(thing, thing.GetPivot(PivotType.Middle), hard: false));
        }),
        ("motion_hand_with_bubble", new SKRectI(600, 250, 1000, 650), 10, game =>
        {
            var thing = LookAt(game, "Wreck");
            Point(new TutorialHandWithBubbleModel(
                thing, thing.GetPivot(PivotType.Middle), thing.GetPivot(PivotType.Top), hard: false));
        }),
        ("motion_hand_drags", new SKRectI(500, 300, 1100, 700), 24, game =>
        {
            // The points are chosen in window pixels, but the model gets world positions. Select
            // is lazy, so they are converted when the array is spread below, with the camera as it
            // stands then.
            var points = new[] { new Vector2(640, 560), new Vector2(960, 460) }.Select(point => new Vector3(Camera.Main!.ScreenToWorld(point), 0));
            Point(
                new TutorialUIMoveHandModel("drag", hard: true, 0, [.. points]).SetHandMode(TutorialHandMode.Merge));
        }),
        ("motion_arrow", new SKRectI(1300, 500, 1600, 900), 10, game => Point(
            new UIArrowModel("arrow", MergeButton.ANCHOR, 0, duration: 2, hard: true, infinite: false))),
        ("motion_hint", new SKRectI(0, 0, 1600, 900), 6, game =>
        {
            // The arrow of the motion before has a duration of 2, so three seconds let it run out.
            game.Seconds(3);
            // Sends away a tutorial hand that may still be up, so the hint is seen alone.
            Get<EventDispatcher>().Dispatch(new TutorialHandEvent(TutorialHandEvent.HIDE));
            // The position is passed as a function, so the button is looked up when the hint asks
            // for it.
            Get<IHardHintsManager>().ShowHint(
                new CharacterBubbleHardHintModel("dialog.test.3", () => game.Find("Merge board").Transform.Position, 0));
        }),
        ("motion_window", new SKRectI(200, 0, 1600, 900), 10, game =>
        {
            // Closes the hint of the entry before and gives it two seconds to go, so that it does
            // not mix with the window.
            Get<IHardHintsManager>().CloseHint();
            game.Seconds(2);
            game.Tap("Settings");
        }),
        ("motion_window_closes", new SKRectI(200, 0, 1600, 900), 10, game => game.Tap("Body/Close")),
        ("motion_tooltip", new SKRectI(0, 560, 700, 900), 10, game =>
        {
            game.Seconds(1);
            Get<TooltipController>().Show(
                TooltipModel.CreateTextTooltip(game.Find("Travel").Transform, "loading.hint.energy"));
        }),
        ("motion_board", new SKRectI(0, 0, 1600, 900), 10, game =>
        {
            game.Seconds(1);
            game.Tap("Merge board");
        }),
        ("motion_board_closes", new SKRectI(0, 0, 1600, 900), 10, game =>
        {
            game.Seconds(1);
            game.Tap("Home");
        }),
        ("motion_hud", new SKRectI(0, 0, 1600, 900), 12, game =>
        {
            game.Seconds(1);
            Get<EventDispatcher>().Dispatch(new HUDEvent(HUDEvent.HIDE));
            // Hiding happens in this half second, before filming; the strip has the counters
            // coming back.
            game.Seconds(0.5);
            Get<EventDispatcher>().Dispatch(new HUDEvent(HUDEvent.SHOW));
        }),
        ("motion_drop", new SKRectI(540, 200, 840, 500), 10, game =>
        {
            game.Seconds(1);
            game.Tap("Merge board");
            game.Seconds(1);
            BoardScreens.Drop(game, "Driftwood1");
        }),
        ("motion_merge", new SKRectI(540, 200, 840, 500), 15, game =>
        {
            game.Seconds(1);
            // Needs the board still open and the item that the entry before dropped on it.
            BoardScreens.DropOnItsLike(game, "Driftwood1");
        }),
        ("motion_journey", new SKRectI(0, 0, 1600, 900), 20, game =>
        {
            // Leaves the board that motion_drop opened, since Travel is tapped from the map.
            game.Seconds(1);
            game.Tap("Home");
            game.Seconds(1);
            game.Tap("Travel");
        }),
        ("motion_arrow_over_bubble", new SKRectI(600, 150, 1000, 550), 10, game =>
        {
            game.Seconds(3);
            var thing = LookAt(game, "ClayPit");
            Point(
                new MapArrowModel(thing, thing.GetPivot(PivotType.Top), duration: 2, hard: true, rotation: 0));
        }),
        ("motion_talk", new SKRectI(0, 0, 500, 300), 20, game =>
        {
            Get<DialogManager>().Show(AssetStore.Current.LoadNow<Dialog>("Admin/Dialogs/Test_Dialog")!);
            // Show does not mean that the window is there yet; waiting for it keeps empty pictures
            // out of the strip.
            game.Until(() => game.TryFind("DialogWindow") is not null);
        }),
        ("motion_talk_ends", new SKRectI(0, 0, 500, 300), 20, game =>
        {
            game.Seconds(1);
            game.Tap("DialogWindow/Skip");
        }),
        ("motion_quest_reward", new SKRectI(0, 0, 1000, 420), 20, game =>
        {
            AddQuest(game, "Paid");
            // The quest asks for one MetaEnergy, so this single item completes it and starts the
            // reward.
            Give("1 MetaEnergy");
        }),
        ("motion_quest_ended_on_board", new SKRectI(0, 0, 1000, 420), 60, game =>
        {
            game.Seconds(4);
            AddQuest(game, "PaidLater");
            game.Tap("Merge board");
            game.Seconds(1);
            // Given while the board covers the map, so the quest is completed there, and the way
            // home a second later is what gets filmed. At 60 pictures this strip is the longest of
            // the list.
            Give("1 MetaEnergy");
            game.Seconds(1);
            game.Tap("Home");
        }),
        ("motion_new_isle", new SKRectI(250, 200, 750, 600), 30, game =>
        {
            game.Seconds(3);
            // The mark and the unlocked place come before the quest, so both are true when the
            // quest manager looks at it.
            Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.M001MLQuest07Map);
            Get<LocationManager>().Unlock("P_002MM");
            // A fragment of JSON, a single "task" property with no braces around it, as in
            // AddQuest.
            Story.Add("Overseas", """
                "task": { "$type": "LocationCompleteTaskConfig", "name": "ui.ok", "icon": "map/objects/willow", "location": "P_002MM" }
                """);
            Get<QuestManager>().SetDirty();
            game.Seconds(3);
            game.Tap("Ways/Open/Map");
            // The map opens in its own time; filming starts 0.3 seconds after the new isle exists
            // on it.
            game.Until(() => game.TryFind("P_002MM") is not null);
            game.Seconds(0.3);
        }),
    ];

    /// <summary>Takes away the hand or arrow of the motion before.</summary>
    public static void PutPointerAway()
    {
        s_pointer?.Dispose();
        // Cleared so that a second call, or a call after a motion without a pointer, does nothing.
        s_pointer = null;
    }

    /// <summary>
    /// Adds a quest that one MetaEnergy completes and that pays coins and experience. Two entries
    /// use it in the same game, which is why each passes a name of its own.
    /// </summary>
    private static void AddQuest(HeadlessHost game, string name)
    {
        Story.Add(name, """
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "Common/Items/MetaEnergy", "count": 1,
              "name": "ui.ok", "icon": "items/driftwood_2", "rewards": ["7 Coin", "5 Experience"]
            }
            """);
        // Makes the quest manager take notice of the added quest; the six seconds then let its
        // arrival pass, so that it does not run into the filmed reward.
        Get<QuestManager>().SetDirty();
        game.Seconds(6);
    }

    private static void Give(string pack) => Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse(pack), "picture"));

    /// <summary>
    /// Keeps the handle that HoldMarker returns, as disposing it is what removes the pointer. A new
    /// one replaces the old handle without disposing it, so PutPointerAway has to be called between
    /// two pointers.
    /// </summary>
    private static void Point<T>(T pointer)
        where T : AdvisorModel => s_pointer = Get<AdvisorController>().HoldMarker(pointer);

    /// <summary>Brings the first thing with a tag into the middle of the window.</summary>
    private static IEntity LookAt(HeadlessHost game, string tag)
    {
        var thing = Get<IExpeditionContext>().Model!.Map!.Entities.First(entity => entity.Tags.Contains(tag));
        // With a duration of 0 the camera need not travel, and the half second gives the view time
        // to settle before a pointer is placed.
        Get<CameraController>().ScrollToAsync(thing.GetPivot(PivotType.Middle).WorldPosition, duration: 0);
        game.Seconds(0.5);
        return thing;
    }

    /// <summary>Taps the first thing of a kind on the map.</summary>
    private static void TapThing(HeadlessHost game, string blueprint)
    {
        // Searches by the id of the configuration, where LookAt goes by tag. The camera is not
        // moved, so the thing must already be in view.
        var thing = Get<IExpeditionContext>().Model!.Map!.Entities.First(entity => entity.EntityConfig.Id == blueprint);
        var middle = thing.GetPivot(PivotType.Middle).WorldPosition;
        // A tap takes window pixels, so the middle of the thing is projected from the map through
        // the camera's present view.
        game.Tap(Vector2.Transform(new Vector2(middle.X, middle.Y), Camera.Main!.View.ToPixels));
    }
}
