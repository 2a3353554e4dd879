using Core.PlayerProfile;
using Engine.Assets;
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
}
