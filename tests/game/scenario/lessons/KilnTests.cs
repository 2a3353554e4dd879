/*
 * Plays the two lessons about the kiln, a board item that turns ingredients into something new
 * over time. The constructor prepares the orders, level and ingredients, then saves and restarts,
 * so that the lessons find all of it at the start. Kiln and Oven look the item up on the board at
 * each use, and the tests read its state to tell what a lesson has brought about. Time is skipped
 * by moving the clock on by what the work still needs.
 */
using System.Numerics;
using Core.PlayerProfile;
using Engine.Input;
using Game.Expedition.Features.Interaction;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.UI;
using Game.OrderBoard.Controller;
using Game.Profile;
using Game.TamselECS;

/// <summary>The lessons about the kiln on the board at home: how it is filled, and how it is emptied.</summary>
public sealed class KilnTests : HomeFixture
{
    private const string Filling = "MergeFactoryTutorial";
    private const string Emptying = "MergeFactoryTutorial2";

    public KilnTests()
        : base("M_001ML_Quest09", Filling)
    {
        // Has the same effect as if the player had paid for this thing on the map.
        Get<IEcsController>().GetEntity(Find("M_001ML_Orders_01")!.InstanceId).Add<InteractionVerified>();
        Get<IProfileManager>().Get<PlayerRecord>().Level = 5;
        Give("3 Pots1", "3 Garden1");
        Host.Seconds(5);
        Restart();
        Host.Seconds(1);
    }

    /// <summary>
    /// Looked up anew each time, because a restart replaces the game and its records. Single
    /// demands exactly one such item on the board.
    /// </summary>
    private static MergeItemRecord Kiln => Get<IMergeContext>().Record.Board.Values.Single(item => item.HasComponent<FactoryItemComponent>());

    private static FactoryItemComponent Oven => Kiln.GetComponent<FactoryItemComponent>()!;

    [Fact]
    public void Somebody_explains_the_kiln_until_the_first_flower_is_taken_out()
    {
        PlayUntil(() => IsPassed(Filling));
        Assert.True(Oven.IsCrafting);
        Assert.Empty(Leftovers.Find());
        Assert.Contains(Get<OrderBoardController>().Orders, order => order.ItemRequirements.Single().Reference.AssetName == "Garden3");

        // Moves on by just the time left, so the work is over and the second lesson can begin.
        Host.Clock.Advance(Oven.TimeLeft);
        Tap(Kiln);
        Host.Seconds(1);
        Assert.NotEmpty(Leftovers.Find());
        PlayUntil(() => IsPassed(Emptying));
        Assert.False(Oven.IsBusy);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_holds_the_kiln_while_its_work_ends_can_put_it_down_and_empty_it()
    {
        PlayUntil(() => IsPassed(Filling));
        var place = PointOf(Kiln);
        // Three touches without an end make a drag that is still going on: the finger goes down,
        // then moves 120 and 130 pixels to the side. The work ends while the kiln hangs on the
        // finger.
        Host.Touch(place, TouchPhase.Began);
        Host.Touch(place + new Vector2(120, 0), TouchPhase.Held);
        Host.Touch(place + new Vector2(130, 0), TouchPhase.Held);
        Host.Clock.Advance(Oven.TimeLeft);
        Host.Seconds(1);
        Assert.NotEmpty(Leftovers.Find());
        Assert.NotNull(Host.TryFind("Dragged item"));
        Host.Touch(place + new Vector2(130, 0), TouchPhase.Ended);
        Assert.Null(Host.TryFind("Dragged item"));
        Host.Seconds(1);
        // The kiln may lie elsewhere after the drop, so each tap asks for its place again.
        Tap(Kiln);
        Tap(Kiln);
        Assert.False(Oven.IsBusy);
    }

    [Fact]
    public void Who_leaves_the_board_is_free_and_hears_the_same_again_when_they_come_back()
    {
        for (var visits = 0; !IsPassed(Filling); visits++)
        {
            // Keeps a lesson that starts over at every visit from looping forever.
            Assert.True(visits < 10, "The lesson doesn't go on: " + Player.Thoughts);
            PlayUntil(() => Host.TryFind("CharacterBubble/Bubble") is not null);
            Host.Press(Key.Escape);
            Host.Seconds(1);

            // The first time, the yard comes out of its fog.
            Host.Until(() => !Leftovers.Find().Any());

            Host.Tap("Merge board");
            Host.Seconds(1);
            // One deed on the board, and then more only while the kiln's window is open. So each
            // visit brings the lesson a bit further before it is left again.
            Player.Act();
            while (Host.TryFind(nameof(MergeFactoryInfoPopup)) is not null)
            {
                Player.Act();
            }
        }

        Assert.True(Oven.IsCrafting);
    }

    [Fact]
    public void Who_ends_the_game_halfway_is_asked_for_what_is_missing()
    {
        PlayUntil(() => Oven.Ingredients.Count == 1);
        Host.Seconds(2.5);
        Restart();
        Host.Seconds(1);
        // What was put in must outlast the restart, so only the other ingredient is still to be
        // asked for.
        Assert.Equal("Pots1", Assert.Single(Oven.Ingredients).AssetName);
        PlayUntil(() => IsPassed(Filling));
        Assert.True(Oven.IsCrafting);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_has_no_clay_is_not_kept()
    {
        Take("Pots1");
        // Without clay the lesson must end by itself: it is passed though the kiln is empty and
        // not at work.
        PlayUntil(() => IsPassed(Filling));
        Assert.True(Oven.IsEmpty);
        Assert.False(Oven.IsBusy);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_has_it_all_in_storages_takes_it_out_and_hears_of_a_new_level_only_then()
    {
        // Takes back all that the constructor gave, so the ingredients must come out of storages.
        Give("-3 Pots1", "-3 Garden1");
        PlayUntil(() => Host.Shows("Clay first."));
        // The level rises from 5 to 6 in the middle of the lesson. Its window must wait, so by the
        // time it shows the lesson is passed and the kiln at work.
        Get<PlayerController>().ProvideLevel(6);
        PlayUntil(() => Host.TryFind("LevelUpWindow") is not null);
        Assert.True(IsPassed(Filling));
        Assert.True(Oven.IsCrafting);
    }

    private void Tap(MergeItemRecord item) => Host.Tap(PointOf(item));

    private Vector2 PointOf(MergeItemRecord item) => Host.PointOf(Get<MergeBoardManager>().GetItemCell(item)!.SceneObject);
}
