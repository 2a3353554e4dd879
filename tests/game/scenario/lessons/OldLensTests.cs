using Core.Events;
using Engine.Ui;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Quests;

/// <summary>The talk about the old lens, and the hand that leads to the kitchen after it.</summary>
public sealed class OldLensTests() : HomeFixture("M_001ML_Quest12", OldLens)
{
    private const string OldLens = "QuestScenarioTutorial";

    private static bool IsHandShown => Get<AdvisorController>().IsActive<TutorialHandEntityModel>();

    [Fact]
    public void A_hand_leads_to_the_kitchen_in_each_visit_until_the_quest_is_over()
    {
        PlayUntil(() => IsHandShown);
        Restart();
        PlayUntil(() => IsHandShown);
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, Find("M_001ML_Kitchen_02")!));
        Host.Seconds(1);
        Host.Tap("ProductionBuildingPopup/Body/Close");
        Host.Seconds(1);
        Assert.False(IsHandShown);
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
        Assert.True(IsPassed(OldLens));
        Assert.Empty(Leftovers.Find());
    }
}
