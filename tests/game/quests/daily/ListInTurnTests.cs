/*
 * Checks that the daily list, or the lesson about it, waits until two talks in a row are over. The
 * game is restarted, each talk is skipped, and the next window to appear is the one that counts.
 */
using Core.Common;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.DailyTasks.Controller;
using Game.Profile;
using Game.Tutorial;

/// <summary>The list of the day and people who have more to say than one talk.</summary>
public sealed class ListInTurnTests() : HomeFixture("M_001ML_Quest12", "QuestScenarioTutorial")
{
    private static bool HasWindow => Get<WindowManager>().HasActive;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_comes_when_they_have_said_everything(bool isFirst)
    {
        Get<IProfileManager>().Get<PlayerRecord>().Level = 20;
        if (!isFirst)
        {
            // With the lesson already completed and the list last shown a day ago, the list itself
            // is due; otherwise the lesson's veil comes first.
            Get<IProfileManager>().Get<TutorialProfile>()
                .CompleteTutorial(AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/DailyTasksTutorial")!.Reference);
            Get<DailyTasksController>().Launch();
            Get<DailyTasksController>().DailyTasksRecord.DailyTasksWindowShown = TimeMachine.Now.AddDays(-1);
        }

        Host.Seconds(2.5);
        Restart(rest: 0);
        for (var talks = 0; talks < 2; talks++)
        {
            Host.Until(() => HasWindow);
            Host.Seconds(1);
            Host.Tap("DialogWindow/Skip");
            Host.Until(() => !HasWindow);
        }

        Host.Until(() => HasWindow);
        Assert.NotNull(Host.TryFind(isFirst ? "FullVeilWindow" : "DailyTasksView"));
    }
}
