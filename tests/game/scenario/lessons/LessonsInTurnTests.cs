using Core.PlayerProfile;
using Engine.Assets;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Quests;
using Game.Tutorial;

/// <summary>Two lessons whose time comes in the same moment, and each locks what the other one needs.</summary>
public sealed class LessonsInTurnTests() : HomeFixture("M_001ML_Quest02", OilCounter)
{
    private const string OilCounter = "FarmContent17Tutorial";
    private const string Workshop = "FarmContent15Tutorial";

    [Fact]
    public void They_come_one_after_the_other()
    {
        HearPeopleOut();
        Give("2 Bakes2");
        var before = AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/FarmContent14Tutorial")!;
        Get<IProfileManager>().Get<TutorialProfile>().CompleteTutorial(before.Reference);
        Host.Seconds(2.5);
        Restart();

        // The player looks at the first hand, long enough for the second one to come.
        Host.Seconds(5);
        PlayUntil(() => IsPassed(Workshop) && IsPassed(OilCounter));
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void The_game_can_end_while_one_shows_its_hand_and_the_other_is_needed_no_more()
    {
        PlayUntil(() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor == "hud_meta_energy_point");
        var quest = Get<QuestManager>().Quests.Single().Reference;
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(quest).Status = QuestStatus.Concluded;
        Host.Dispose();
    }
}
