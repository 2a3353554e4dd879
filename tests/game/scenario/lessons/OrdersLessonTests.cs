/*
 * Checks when the hand at the order board comes, when it goes, and who never sees it. The usual
 * path plays until the chest quest's task is done, then lets time pass and closes only windows, so
 * that the hand can come without the player running ahead. Other tests prepare the state directly,
 * by giving experience or oil or by writing quest records, and then look for the hand, an arrow or
 * a free way to the map.
 */
using Core.UI.Components.Window;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Merge;
using Game.OrderBoard.UI;
using Game.Profile;
using Game.Quests;
using Game.TamselECS;

/// <summary>Whoever has done all else at home and only lacks oil for the voyage is led to those who pay with it.</summary>
public sealed class OrdersLessonTests : HomeFixture
{
    /// <summary>
    /// Runs after the base constructor, when the first order entity can already be found, and marks
    /// its interaction as verified.
    /// </summary>
    public OrdersLessonTests()
        : base("M_001ML_Quest05", "FarmContent18Tutorial") =>
        Get<IEcsController>().GetEntity(Find("M_001ML_Orders_01")!.InstanceId).Add<InteractionVerified>();

    private static QuestReference Chest => FindQuest("M_001ML_Quest06");

    private static QuestReference Oil => FindQuest("M_001ML_QuestS1");

    /// <summary>
    /// A hand elsewhere does not count: its key must be the very same object as the second order
    /// entity.
    /// </summary>
    private static bool HasHand =>
        Get<AdvisorController>().GetLifecycle<TutorialHandEntityModel>() is { Key: var thing } && ReferenceEquals(thing, Find("M_001ML_Orders_02"));

    private static bool IsNewLevelShown => Get<WindowManager>().IsActive<LevelUpWindowModel>();

    private static QuestReference FindQuest(string name) => StoryQuests.All.Single(quest => quest.AssetName == name);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hand_stays_at_the_order_board_until_the_player_has_seen_what_is_ordered(bool isMerging)
    {
        TakeChestAndRestUntil(() => HasHand);
        Host.Seconds(2.5);
        Restart();
        Host.Until(() => HasHand);
        // Two ways of seeing the orders, through the merge board or by a tap on the order board in
        // the location. Either must end the lesson, also across a restart.
        if (isMerging)
        {
            OpenBoard();
        }
        else
        {
            Host.Tap(Host.PointOf(Find("M_001ML_Orders_02")!.SceneObject));
            Host.Until(() => Get<WindowManager>().IsActive<OrderBoardViewModel>());
        }

        Host.Seconds(2.5);
        Assert.False(HasHand);
        Restart();
        Host.Seconds(5);
        Assert.False(HasHand);
    }

    [Fact]
    public void A_new_level_that_the_chest_brings_comes_first()
    {
        var level = Get<PlayerController>();
        // Leaves the player 26 points short of the next level. If that level needs 100 and they
        // have 40, they get 34 and stand at 74, so the chest has to bring at least 26.
        Give($"{Get<LevelBalanceConfig>().GetNextLevelExperience(level.PlayerRecord.Level) - level.Experience - 26} Experience");
        // Stops at whichever comes first, so the next assertion shows that the window preceded the
        // hand.
        TakeChestAndRestUntil(() => HasHand || IsNewLevelShown);
        Assert.True(IsNewLevelShown);
        PlayUntil(() => !IsNewLevelShown);
        Host.Until(() => HasHand);
    }

    [Fact]
    public void Who_has_the_oil_already_is_not_sent_for_it()
    {
        // The chest brings the rest.
        Give("22 MetaEnergy");
        PlayUntil(() =>
        {
            // The condition is also the check: it fails as soon as a hand is seen on the way, not
            // only at the end.
            Assert.False(HasHand);
            return Host.CanTap("Ways/Open/Map");
        });
    }

    [Fact]
    public void The_card_that_asks_for_oil_leads_to_the_order_board()
    {
        HearPeopleOut();
        Host.Seconds(1);
        ((IQuestObjectiveSearch)Get<QuestManager>().GetQuest(Oil)!.Task!).Search();
        Host.Seconds(0.5);
        Assert.Equal(Find("M_001ML_Orders_02")!.GetPivot(PivotType.Top), Get<AdvisorController>().GetLifecycle<MapArrowModel>()?.Pivot);
    }

    [Fact]
    public void Who_was_sent_to_the_marsh_before_that_needed_oil_may_go()
    {
        var quests = Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile;
        foreach (var over in new[] { "M_001ML_Quest05", "M_001ML_Quest06" })
        {
            // Writes a state in which the voyage's quest has begun while the oil quest is still
            // open.
            quests.Get(FindQuest(over)).Status = QuestStatus.Concluded;
        }

        quests.Get(FindQuest("M_001ML_Quest07")).Status = QuestStatus.Initiated;
        Host.Seconds(2.5);
        Restart();
        HearPeopleOut();
        Host.Until(() => Host.CanTap("Ways/Open/Map"));
        // Shows that the way is open although the oil quest is not done.
        Assert.False(StoryQuests.IsConcluded(Oil));
    }

    /// <summary>Then the player only closes what opens by itself.</summary>
    private void TakeChestAndRestUntil(Func<bool> condition)
    {
        PlayUntil(() => Get<QuestManager>().IsTaskDone(Chest));
        for (var rests = 0; !condition(); rests++)
        {
            // Gives up after about 30 seconds: 60 rests of half a second each.
            Assert.InRange(rests, 0, 60);
            Host.Seconds(0.5);
            // Asks again because the rest may have fulfilled the condition, and one more act could
            // close the very window the caller waits for.
            if (Get<WindowManager>().HasActive && !condition())
            {
                Player.Act();
            }
        }
    }
}
