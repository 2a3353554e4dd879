/*
 * Plays the first lessons at home in their order: trade at the clay pit, merge clay on the board,
 * bring the pieces to the kitchen. Most tests let the player follow the hands up to a named step,
 * then do something unexpected, such as a restart, another tap or the loss of a piece, and check
 * that the lesson still ends. Progress is read from the saved step, the items and the map. A test
 * that restarts in order to go on from a step first waits until that step is saved, unless the
 * restart itself is what it tries. The helpers at the end find pieces on the screen, skip the
 * welcome and make the detour over the board.
 */
using System.Numerics;
using Core.Events;
using Core.Items;
using Core.Localization;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;
using Game.Boosters.Events;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Profile;
using Game.Tutorial;
using ItemConfig = Game.Items.ItemConfig;

/// <summary>The clay pit, the merge board and the cold kitchen: what a player learns first on Lantern Isle.</summary>
public sealed class FirstLessonsAtHomeTests : HomeFixture
{
    private const string ClayPit = "FarmContent11Tutorial";
    private const string MergeBoard = "FarmContent12Tutorial";
    /// <summary>
    /// Serves as the goal for the unruly player, who thereby has to get beyond the cold kitchen.
    /// </summary>
    private const string OilCounter = "FarmContent17Tutorial";
    private const string ColdKitchen = "FarmContent13Tutorial";

    /// <summary>
    /// The item is taken from the configuration, so the tests follow when another item serves as
    /// oil.
    /// </summary>
    private static int Oil => Get<ItemManager>().Get<ConsumablePack>(Get<ItemConfig>().MetaEnergy).Amount;

    /// <summary>
    /// The kitchen is known to be warm by the entity that stands on the map, not by the lesson's
    /// state. The expedition must be loaded, or there is no map to ask.
    /// </summary>
    private static bool IsKitchenWarm =>
        Get<IExpeditionContext>().Model!.Map!.Entities.Any(thing => thing.EntityConfig.AssetName == "M_001ML_Kitchen_02");

    [Fact]
    public void Hands_lead_from_the_clay_to_a_warm_kitchen()
    {
        PlayUntil(() => IsPassed(ColdKitchen));
        Host.Seconds(1);
        Assert.True(IsKitchenWarm);
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [InlineData("Step2", "TutorialUIMoveHand (1)/Hand")]
    [InlineData("Step4", "Tap hint")]
    public void Who_taps_something_else_on_the_board_hears_what_comes_first_and_sees_the_hand_at_once(string step, string hand)
    {
        PlayUntil(() => StepOf(MergeBoard) == step);
        Host.Seconds(1);
        // Any piece with an inventory component will do as the wrong target. First throws if the
        // board has none.
        var cell = Get<IMergeContext>().MergeScreen!.Grid.GetCell(Get<IMergeContext>().Record.Board.Values
            .First(piece => piece.HasComponent<InventoryItemComponent>()))!;
        Host.Tap(Host.PointOf(cell.SceneObject));
        // Short on purpose: the hint and the hand must both be there at once, not after the hand
        // has faded in again.
        Host.Seconds(0.3);
        Assert.True(Host.Shows(Get<ILocalizationManager>().Localize("tutor.lock.hint")));
        Assert.True(IsSeen(hand));
    }

    [Fact]
    public void A_level_that_the_kitchen_brings_comes_after_its_lesson_and_the_story_goes_on()
    {
        PlayUntil(() => IsPassed(MergeBoard));
        var levels = Get<PlayerController>();
        // Leaves the player one point short of the next level, so that the kitchen's reward brings
        // it. If the level needs 100 and the player has 30, 69 are given and 99 are reached.
        Give($"{Get<LevelBalanceConfig>().LevelConfigs[levels.PlayerRecord.Level].Experience - levels.Experience - 1} Experience");
        PlayUntil(() => Get<WindowManager>().IsActive<LevelUpWindowModel>());
        // The window may open only after the lesson is over, so this is checked as soon as the
        // window is there.
        Assert.True(IsPassed(ColdKitchen));
        PlayUntil(() => StepOf("FarmContent14Tutorial") is not null);
    }

    [Fact]
    public void Who_ends_the_game_in_each_step_goes_on_there()
    {
        var steps = new HashSet<string>();
        while (!IsPassed(MergeBoard))
        {
            // Add is true only for a step not seen before, so play stops once at every new step.
            // If a restart leads back to a known step, play runs on past it and the loop can't
            // hang there.
            PlayUntil(() => IsPassed(MergeBoard) || (StepOf(MergeBoard) is { } step && steps.Add(step)));
            Restart();
        }

        Assert.Equal(7, steps.Count);
        PlayUntil(() => IsKitchenWarm);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [InlineData("Step2", "4 Pots1")]
    [InlineData("Step3", "2 Pots1", "1 Pots2")] // Once the net came before the tub.
    [InlineData("Step4", "2 Pots1", "1 Pots3")]
    public void What_the_kitchen_wants_is_made_and_never_merged_away_wherever_the_player_goes_on(string step, params string[] pieces)
    {
        // The lesson has to run first, because its record is looked up below and must exist. The
        // clay is then replaced by the pieces that belong to the step under test.
        PlayUntil(() => StepOf(MergeBoard) == "Step2");
        Take("Pots1");
        Give(pieces);
        // The step is written straight into the record. After the wait for the save, the restart
        // makes the lesson begin from there.
        Get<IProfileManager>().Get<TutorialProfile>().ScriptsRecord
            .Find(AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/" + MergeBoard)!.Reference)!.Step = step;
        Host.Seconds(2.5);
        Restart();
        var (hasBowl, hasPot) = (false, false);
        PlayUntil(() =>
        {
            // Compares with the check before: a bowl or pot that was there once must still be
            // there. If a bowl is seen and then merged away with no other left, the next check
            // fails.
            Assert.True((!hasBowl || Has("Pots2")) && (!hasPot || Has("Pots3")));
            (hasBowl, hasPot) = (Has("Pots2"), Has("Pots3"));
            return IsPassed(MergeBoard);
        });
        // Without this, a run in which the pieces never turned up would pass too.
        Assert.True(hasBowl && hasPot);
    }

    [Fact]
    public void Any_two_pieces_of_a_kind_do_for_a_merge_that_a_hand_shows()
    {
        PlayUntil(() => StepOf(MergeBoard) == "Step2");
        Host.Seconds(1);
        var clay = FindPieces("Pots1");
        // The last two pieces in the list are dragged, whichever pair the hand shows. One merge
        // leads from Step2 to Step4.
        Host.Drag(clay[^2], clay[^1]);
        Host.Seconds(1);
        Assert.Equal("Step4", StepOf(MergeBoard));
    }

    [Fact]
    public void Clay_can_be_merged_while_a_finger_shows_the_tub_but_no_scissors_can_fill_the_board()
    {
        // The booster is unlocked before it is given, so that its button is there to be tapped.
        Get<EventDispatcher>().Dispatch(new BoostersEvent(BoostersEvent.UNLOCKED, Piece("Scissors")));
        Give("1 Scissors");
        PlayUntil(() => StepOf(MergeBoard) == "Step4");
        Host.Seconds(1);
        Host.Tap("Scissors/Button");
        Host.Seconds(1);
        // The tap must not have put scissors on the board.
        Assert.Empty(FindPieces("Scissors"));
        var clay = FindPieces("Pots1");
        Host.Drag(clay[0], clay[1]);
        Host.Seconds(1);
        // One bowl was there from the earlier merge, and this merge adds the second.
        Assert.Equal(2, FindPieces("Pots2").Count);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)] // One bowl is still wanted.
    public void Bowls_can_be_merged_while_a_finger_shows_the_tub(bool isNetted, bool isAllThere)
    {
        // With the gift there are two free bowls and one under a net. A free one dragged onto the
        // netted one makes a pot and leaves a free bowl, so all is there and Step7 follows. The
        // two free ones dragged together make a pot but leave no free bowl, so the lesson has to
        // go on until there is one.
        PlayUntil(() => StepOf(MergeBoard) == "Step4");
        Give("1 Pots2");
        Host.Seconds(1);
        var bowls = FindPieces("Pots2");
        Host.Drag(bowls[0], isNetted ? FindPieces("Pots2", isNetted).Single() : bowls[1]);
        Host.Seconds(1);
        Assert.Single(FindPieces("Pots3"));
        Assert.Equal(isAllThere, StepOf(MergeBoard) == "Step7");
        PlayUntil(() => IsPassed(MergeBoard));
        Assert.True(Has("Pots2") && Has("Pots3"));
    }

    [Fact]
    public void Who_drops_clay_onto_something_else_in_a_lesson_hears_what_comes_first()
    {
        PlayUntil(() => StepOf(MergeBoard) == "Step4");
        Host.Seconds(4);
        // Clay and a bowl are of different kinds and can't merge, so the drop has to bring the
        // hint.
        Host.Drag(FindPieces("Pots1")[0], FindPieces("Pots2")[0]);
        Host.Seconds(0.3);
        Assert.True(Host.Shows(Get<ILocalizationManager>().Localize("tutor.lock.hint")));
    }

    [Fact]
    public void The_bubble_to_which_the_quests_card_leads_stays_open_and_a_hand_is_there_for_each_piece()
    {
        PlayUntil(() => StepOf(MergeBoard) == "Step7" && Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        // A single deed, so that the test itself can watch what happens next.
        Player.Act();
        var kitchen = Find("M_001ML_Kitchen_00")!;
        Host.Until(() => Get<MapTooltipController>().IsTooltipOpened(kitchen));
        Host.Until(() => Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Camera));
        // Looks after every frame, as a bubble that closes and opens again would not be noticed at
        // the end.
        for (var frames = 0; frames < 120; frames++)
        {
            Host.Frames(1);
            Assert.True(Get<MapTooltipController>().IsTooltipOpened(kitchen));
        }

        for (var given = 0; given < 2; given++)
        {
            Host.Seconds(1);
            // Before the first tap nothing has been handed over, before the second one piece. A
            // tap that gave two, or none, would show here.
            Assert.Equal(given, Get<IExpeditionContext>().Model!.Record.GetCollectedItems(kitchen.InstanceId).Count());
            Assert.True(IsSeen("TutorialHandEntity (1)"));
            Host.Tap(Host.PointOf(Host.Find("TutorialHandEntity (1)")));
        }
    }

    [Fact]
    public void Who_ends_the_game_while_the_kitchen_dries_has_passed_its_lesson()
    {
        // The hand at this button means that the drying has begun. After the restart nobody acts,
        // so the lesson has to be passed already.
        PlayUntil(() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor == "EntityProcessInlay_FreeButton");
        Host.Seconds(2.5);
        Restart();
        Host.Seconds(5);
        Assert.True(IsPassed(ColdKitchen));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_opens_the_board_right_after_the_welcome_is_shown_the_clay_when_they_come_back()
    {
        SkipWelcome();
        LookAtBoardBefore(ClayPit);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Who_follows_a_quest_right_after_the_welcome_cannot_look_away_from_the_clay(double pause)
    {
        SkipWelcome();
        Host.Until(() => Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Camera));
        // The place is read before the pause, so the tap goes where the button was when the camera
        // was locked.
        var search = Host.PointOf(Host.Find("Tooltip (1)/Target (1)"));
        Host.Seconds(pause);
        Host.Tap(search);
        Host.Seconds(1);
        // The view must still have the clay pit in its middle, so the quest has not moved it.
        Assert.Equal(Find("M_001ML_ClayPit")!.GetPivot(PivotType.Middle).WorldPosition.X, Camera.Main!.View.Center.X, 0.01f);
    }

    [Fact]
    public void Who_opens_the_board_right_after_a_start_is_shown_the_clay_when_they_come_back()
    {
        PlayUntil(() => StepOf(ClayPit) is not null);
        Host.Seconds(2.5);
        // No rest after the start, so the board is opened before the lesson can show the clay.
        Restart(rest: 0);
        LookAtBoardBefore(ClayPit);
    }

    [Fact]
    public void Who_opens_the_board_again_at_once_is_shown_the_kitchen_when_they_come_back()
    {
        PlayUntil(() => StepOf(MergeBoard) == "Step7");
        Host.Tap("Page/Home");
        Host.Until(() => IsPassed(MergeBoard));

        // A button that has come to lie under the finger does nothing for a moment.
        Host.Seconds(0.45);
        LookAtBoardBefore(ColdKitchen);
    }

    [Fact]
    public void Who_leaves_the_board_before_a_hand_shows_the_way_has_found_it()
    {
        PlayUntil(() => StepOf(MergeBoard) == "Step7");
        Host.Seconds(2.5);
        Restart();
        // The key follows the tap without a pause, so no hand has time to come. Leaving the board
        // alone has to complete the lesson.
        Host.Tap("Merge board");
        Host.Press(Key.Escape);
        Host.Seconds(2);
        Assert.True(IsPassed(MergeBoard));
    }

    [Fact]
    public void Who_opens_a_window_although_a_hand_shows_a_button_can_close_it_with_a_key()
    {
        PlayUntil(() => StepOf(MergeBoard) == "Step7");
        LookIntoShop();
        // The second look comes while a hand shows the button in the kitchen, on the map and not
        // on the board.
        PlayUntil(() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor == "EntityProcessInlay_FreeButton");
        LookIntoShop();
        PlayUntil(() => IsPassed(ColdKitchen));

        // Opens the shop and closes it by key. The missing window at the end proves that the
        // lesson didn't swallow the key.
        void LookIntoShop()
        {
            Host.Tap("Energy/More");
            Host.Seconds(1);
            Host.Press(Key.Escape);
            Host.Seconds(1);
            Assert.Null(Host.TryFind("Bank"));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_trades_with_the_clay_pit_before_a_hand_asks_for_it_pays_once(bool isViewMoving)
    {
        SkipWelcome();
        // Two moments to be quicker than the hand: while the camera is locked for the lesson, or
        // as soon as the board's button can be tapped.
        Host.Until(() => isViewMoving ? Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Camera) : Host.CanTap("Merge board"));
        var oil = Oil;
        var place = Get<MapTooltipController>().FindPlaceToTap(Find("M_001ML_ClayPit")!)!.WorldPosition;
        // The place is known in the world and has to be turned into pixels with the present view,
        // which may be on the move.
        Host.Tap(Vector2.Transform(new Vector2(place.X, place.Y), Camera.Main!.View.ToPixels));
        PlayUntil(() => IsPassed(ClayPit));
        // The trade costs 2 oil. If the lesson made the player pay again, 4 would be gone.
        Assert.Equal(oil - 2, Oil);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_used_up_what_the_kitchen_wants_is_free_and_led_there_when_there_is_more(bool isLed)
    {
        PlayUntil(() => IsPassed(MergeBoard));
        // Without isLed the condition holds at once, and the pot is taken before the lesson has
        // hold of the camera. With it, the pot goes while the player is being led.
        Host.Until(() => !isLed || Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Camera));
        Take("Pots3");
        Host.Seconds(2);
        // The lesson has let go of the player but is not passed, so it can come back with a new
        // pot.
        Assert.Empty(Leftovers.Find());
        Assert.False(IsPassed(ColdKitchen));
        Give("1 Pots3");
        Host.Until(() => Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Camera));
        PlayUntil(() => IsPassed(ColdKitchen));
        Assert.True(IsKitchenWarm);
    }

    [Fact]
    public void Who_has_no_oil_left_is_not_kept_at_the_clay_pit()
    {
        PlayUntil(() => StepOf(ClayPit) is not null);
        // Without oil the trade can't be made, so the lesson has to end without it and the later
        // ones must still lead to a warm kitchen.
        Take("MetaEnergy");
        PlayUntil(() => IsPassed(ClayPit));
        PlayUntil(() => IsPassed(ColdKitchen));
        Assert.True(IsKitchenWarm);
    }

    [Theory]
    [MemberData(nameof(UnrulyPlayerTests.Seeds), MemberType = typeof(UnrulyPlayerTests))]
    public void Nobody_gets_stuck_who_does_something_else(int seed)
    {
        // The goal lies beyond these lessons and another may be about to begin, hence the check
        // for leftovers between lessons.
        MisbehaveUntil(() => IsPassed(OilCounter), new Random(seed));
        Host.Seconds(1);
        Assert.Empty(Leftovers.FindBetweenLessons(Host));
    }

    private static ItemReference Piece(string name) => AssetStore.Current.LoadNow<Item>("Common/Items/" + name)!.Reference;

    /// <summary>
    /// Something without a canvas group has no alpha and counts as seen. With one, the alpha must
    /// be 1, so a hand that is still fading is not seen yet.
    /// </summary>
    private bool IsSeen(string hand) => Host.TryFind(hand) is { IsActive: true } shown && shown.Get<CanvasGroup>()?.Alpha is null or 1;

    /// <summary>
    /// Asks for the amount the player owns and doesn't look at where the pieces lie.
    /// </summary>
    private static bool Has(string piece) => Get<ItemManager>().Get<ConsumablePack>(Piece(piece)).Amount > 0;

    /// <summary>Where those lie on the screen that are free, or those under nets.</summary>
    private List<Vector2> FindPieces(string name, bool isNetted = false) =>
    [
        .. Get<IMergeContext>().Record.Board.Values.Where(piece => piece.Reference.Equals(Piece(name)) && piece.IsVisible() && piece.IsLocked() == isNetted)
            .Select(piece => Host.PointOf(Get<MergeBoardManager>().GetItemCell(piece)!.SceneObject)),
    ];

    private void SkipWelcome()
    {
        // The text must have appeared first, or the loop would find none and end before the
        // welcome begins. It takes one press for each text, with two frames for the game to react.
        Host.Until(() => Host.TryFind("Stage/Box/Text") is not null);
        while (Host.TryFind("Stage/Box/Text") is not null)
        {
            Host.Press(Key.Escape);
            Host.Frames(2);
        }
    }

    /// <summary>
    /// Goes to the board before the lesson has shown its hand and comes back. Nothing of the lesson
    /// may be left over the board, and afterwards it must still lead to its end.
    /// </summary>
    private void LookAtBoardBefore(string lesson)
    {
        OpenBoard();
        Assert.Empty(Leftovers.Find());
        Host.Tap("Page/Home");
        PlayUntil(() => IsPassed(lesson));
    }
}
