/*
 * Plays the home location at a point where two lessons fall due together, and checks that neither
 * holds the other back for good. The tests reach that moment in different ways: by completing an
 * earlier lesson in the profile and restarting, by hiding a button that one lesson points to, or
 * by playing until a hand stands at it. What counts is then read from the lesson's progress and
 * from the game's attention.
 */
using Core.PlayerProfile;
using Core.UI.Components;
using Engine.Assets;
using Engine.Scenes;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Quests;
using Game.Tutorial;
using Game.UI;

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
        // Completed in the profile instead of being played, so that after the restart this lesson
        // is no longer due.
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
    public void One_whose_button_is_missing_lets_others_have_their_turn_until_it_comes()
    {
        HearPeopleOut();
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Until(() => AnchorManager.HasAnchor("hud_meta_energy"));
        var counter = ((Component)AnchorManager.GetAnchor("hud_meta_energy")!).SceneObject;
        // Only the scene object goes dark. It is looked up through its anchor first, which is why
        // the test waits for the anchor after a start without rest.
        counter.SetActive(false);
        Host.Seconds(15);
        Assert.Equal("Step", StepOf(OilCounter));
        // The lesson stays at its step, yet it must not hold the attention while its button is
        // missing, or no other lesson could begin.
        Assert.True(Get<Attention>().IsFree);
        counter.SetActive(true);
        PlayUntil(() => IsPassed(OilCounter));
    }

    [Fact]
    public void The_game_can_end_while_one_shows_its_hand_and_the_other_is_needed_no_more()
    {
        PlayUntil(() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor == "hud_meta_energy_point");
        var quest = Get<QuestManager>().Quests.Single().Reference;
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(quest).Status = QuestStatus.Concluded;
        // There is no assertion after this: the test fails only if ending the game throws while
        // the hand is still up.
        Host.Dispose();
    }
}
