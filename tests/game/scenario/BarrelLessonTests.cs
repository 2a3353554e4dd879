/*
 * Plays the barrel lesson from the merge board, by following its hands, by putting the barrel
 * away, or by leaving early. The constructor enters a map, changes to the meta state, launches the
 * tutorials and hands out a lootbox, so each test begins with the lesson waiting at the board's
 * button. Whether the lesson is over is read from a key in the tutorial record.
 */
using System.Numerics;
using Core.Common;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Input;
using Game.Expedition.Advisor;
using Game.Merge;
using Game.Merge.Data;
using Game.Meta;
using Game.Tutorial;
using Game.UI.Transition;

/// <summary>The lesson about the first barrel, which begins on the board.</summary>
public sealed class BarrelLessonTests : MapFixture
{
    public BarrelLessonTests()
    {
        Enter("ssss", "ssZs", "ssss");
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        // The result of Enter is dropped, so the test waits until the container's merge context is
        // that of the new state.
        Host.Until(() => ContainerContext.Instance.Container?.Find<IMergeContext>() is MetaStateContext);
        Host.Seconds(2);
        // Registering comes before Launch, which needs the lessons to be known.
        Get<TutorialManager>().Register(AssetStore.Current.LoadNow<TutorialConfig>("Expeditions/M_001ML/Tutorials/All"));
        Get<TutorialManager>().Launch(produce: false);
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("Lootbox"), 1), "test"));
        Get<Core.Events.EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, "HUD MergeButton"));
        Host.Frames(2);
    }

    private static bool IsPassed => Get<IProfileManager>().Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.LootboxSoftHint);

    [Fact]
    public void Who_follows_the_hands_gets_a_pot_out_of_the_barrel()
    {
        Host.Tap("Merge board");
        Host.Seconds(1.5);
        // Taps the spot where the hand is, so that whatever lies there gets the tap, as it would
        // from a player.
        Host.Tap(Host.PointOf(Host.Find("TutorialUiHand (1)")));
        Host.Seconds(1.5);
        Assert.False(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        var barrel = Get<IMergeContext>().Record.Board.Values.Single(item => item.Reference.Equals(Item("Lootbox")));
        var place = PointOf(barrel);
        for (var taps = 0; taps < 2; taps++)
        {
            // Checked before both taps: the first tap alone must not end the lesson, the second
            // must.
            Assert.False(IsPassed);
            Host.Tap(place);
            Host.Seconds(0.5);
        }

        Assert.True(IsPassed);
        Assert.Equal(1, Get<ItemManager>().Get<ConsumablePack>(Item("Pots2")).Amount);
    }

    [Fact]
    public void The_finger_taps_on_the_barrel_only_while_that_lies_on_the_board()
    {
        Host.Tap("Merge board");
        Host.Seconds(1.5);
        Host.Tap(Host.PointOf(Host.Find("TutorialUiHand (1)")));
        var board = Get<IMergeContext>().Record.Board.Values;
        var barrel = board.Single(item => item.Reference.Equals(Item("Lootbox")));
        Host.Until(IsTapped);
        var closet = PointOf(board.Single(item => item.HasComponent<InventoryItemComponent>()));
        // Puts the barrel into the item that serves as inventory. For 20 seconds afterwards the
        // finger must not turn up at the barrel's place.
        Host.Drag(PointOf(barrel), closet);
        for (var seconds = 0; seconds < 20; seconds++)
        {
            Host.Seconds(1);
            Assert.False(IsTapped());
        }

        // The taps bring up the closet's slots, and the first slot gives the barrel back to the
        // board, where the finger has to find it again.
        Host.Tap(closet);
        Host.Tap(closet);
        Host.Seconds(0.5);
        Host.Tap("Slot 0");
        Host.Press(Key.Escape);
        Host.Until(IsTapped, seconds: 20);

        // Looks for the finger first, so the barrel's cell isn't asked for when there is no
        // finger, as may be the case while the barrel is put away. Closer than 50 to the cell's
        // point counts as tapping on it.
        bool IsTapped() => Host.TryFind("Board/Tap hint") is { } finger
            && Vector2.Distance(Host.PointOf(finger), Host.PointOf(Get<IMergeContext>().MergeScreen!.Grid.GetCell(barrel)!.SceneObject)) < 50;
    }

    [Fact]
    public void Who_leaves_the_board_instead_is_free()
    {
        Host.Tap("Merge board");
        Host.Seconds(1.5);
        Host.Tap("Page/Home");
        Host.Seconds(1.5);
        // Going home counts as passed, and neither the hand nor the lesson's step may stay active.
        Assert.True(IsPassed);
        Assert.False(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Assert.False(Get<TutorialManager>().IsActive(AssetStore.Current!.LoadNow<TutorialStepConfig>("Expeditions/M_001ML/Tutorials/Barrel")!.Reference));
    }

    private Vector2 PointOf(MergeItemRecord item) => Host.PointOf(Get<MergeBoardManager>().GetItemCell(item)!.SceneObject);

    private static ItemReference Item(string name) => AssetStore.Current!.LoadNow<Item>("Common/Items/" + name)!.Reference;
}
