/*
 * Follows one home lesson from its first talk through the second to the hand that leads to the
 * kitchen, and on to the end of its quest. Most tests play until the hand is there, then change
 * one thing, such as a restart, an open window or a concluded quest, and check the hand and
 * whether the lesson counts as passed. Seeing the hand and passing the lesson are separate: the
 * hand may go while the lesson remains open.
 */
using Core.Events;
using Core.UI;
using Engine.Ui;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Quests;

/// <summary>Two talks about the lens that the kitchen is to bake, and the hand that leads there after them.</summary>
public sealed class OldLensTests() : HomeFixture("M_001ML_Quest12", OldLens)
{
    private const string OldLens = "QuestScenarioTutorial";

    private bool IsAskedForTin => Host.Shows("Where is the cake tin?");

    private static bool IsHandShown => Get<AdvisorController>().IsActive<TutorialHandEntityModel>();

    [Fact]
    public void Between_the_talks_no_buttons_come_and_whoever_comes_back_hears_only_the_second_one()
    {
        PlayUntil(() => Host.Shows("Slowly. In the cake tin."));
        Host.Tap("DialogWindow/Skip");
        // Steps frame by frame, since buttons that flashed up for a single frame would slip
        // through a longer wait. The second talk has to come within about 300 frames.
        for (var frame = 0; !IsAskedForTin; frame++)
        {
            Assert.InRange(frame, 0, 300);
            Assert.False(Get<IHudController>().IsHudVisible);
            Host.Frames(1);
        }

        Host.Seconds(2.5);
        Restart();
        Host.Until(() => Host.TryFind("Stage/Box/Text") is not null);
        Host.Until(() => IsAskedForTin);
        PlayUntil(() => IsHandShown);
    }

    [Fact]
    public void A_hand_leads_to_the_kitchen_in_each_visit_until_the_quest_is_over()
    {
        PlayUntil(() => IsHandShown);
        Restart();
        PlayUntil(() => IsHandShown);
        // Sends the tap straight to the entity, so neither the camera nor anything lying above the
        // kitchen matters.
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, Find("M_001ML_Kitchen_02")!));
        Host.Seconds(1);
        Host.Tap("ProductionBuildingPopup/Body/Close");
        Host.Seconds(1);
        Assert.False(IsHandShown);
        // Opening the kitchen takes the hand away for this visit, but only the end of the quest
        // passes the lesson.
        Assert.False(IsPassed(OldLens));

        Get<QuestManager>().Quests.Single().Task!.Complete();
        PlayUntil(() => IsPassed(OldLens));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void The_hand_is_not_seen_below_a_window()
    {
        PlayUntil(() => IsHandShown);
        Host.Tap("Settings");
        Host.Seconds(1);
        // The hand still exists below the window and is merely transparent, so its alpha is
        // checked and not its presence.
        Assert.Equal(0, Host.Find("TutorialHandEntity").Get<CanvasGroup>()!.Alpha);
        Host.Tap("SettingsWindow/Body/Close");
        Host.Until(() => Host.Find("TutorialHandEntity").Get<CanvasGroup>()!.Alpha == 1);
    }

    [Fact]
    public void What_was_over_when_the_player_left_is_passed_when_they_come_back()
    {
        PlayUntil(() => IsHandShown);
        var quest = Get<QuestManager>().Quests.Single().Reference;
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(quest).Status = QuestStatus.Concluded;
        Host.Seconds(2.5);
        Restart();
        // Checked directly after the restart, with no further play: a lesson whose quest is
        // already concluded has to be settled by then.
        Assert.True(IsPassed(OldLens));
        Assert.Empty(Leftovers.Find());
    }
}
