/*
 * Checks that a talk within a scenario gets through the scenario's own locks and veil, waits for
 * other things that go on, and never holds the player when it cannot be shown. The constructor
 * writes small scenarios built from the three JSON constants, and Run plays one by its name.
 * _isOver turns true when that scenario completes, and IsTalking tells whether the dialog window
 * exists.
 */
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Input;
using Game.Merge;
using Game.Scenario;
using Game.Settings;
using Game.Tutorial;

/// <summary>People who talk in the midst of a scenario.</summary>
public sealed class TalkStepTests : MapFixture
{
    private const string Lock = """{ "$type": "MasterLockScenarioStepData" }""";
    private const string Veil = """{ "$type": "ShowVeilScenarioStepData", "isInstant": true }""";
    private const string Talk = """{ "$type": "DialogScenarioStepData", "dialog": "Admin/Dialogs/Test_Dialog" }""";

    private bool _isOver;

    public TalkStepTests()
    {
        // "Lost" names the veil's asset as the view of its dialog, which cannot be shown as one;
        // the last test needs that failure.
        Write("Test/Talks", $$"""
            [
              { "$type": "ScenarioData", "$name": "Covered", "scenarioSteps": [{{Lock}}, {{Veil}}, {{Talk}}] },
              { "$type": "ScenarioData", "$name": "Locked", "scenarioSteps": [{{Lock}}, {{Talk}}] },
              {
                "$type": "Dialog", "$name": "Lost", "entries": [{ "$type": "Speech", "key": "ui.ok" }],
                "preferences": { "$type": "DialogPreferences", "viewAsset": "Assets/GameAssets/UI/Tutorial/FullVeil" }
              },
              { "$type": "ScenarioData", "$name": "Unseen", "scenarioSteps": [{{Lock}}, { "$type": "DialogScenarioStepData", "dialog": "Test/Talks/Lost" }] }
            ]
            """);
        Enter("ssss", "sZss", "ssss");
        Host.Seconds(2);
    }

    private bool IsTalking => Host.TryFind("DialogWindow") is not null;

    [Theory]
    [InlineData("Covered")]
    [InlineData("Locked")]
    public void What_a_scenario_covers_and_locks_neither_keeps_its_people_from_talking_nor_is_free_before_they_do(string scenario)
    {
        Run(scenario);
        // Taps the merge button every two frames until the talk begins, at most a hundred times.
        // The board must stay closed after each tap, so there is no gap between the lock and the
        // talk.
        for (var i = 0; !IsTalking; i++)
        {
            Assert.True(i < 100, "Nobody talks.");
            Host.Tap(Host.PointOf(Host.Find("Merge board")));
            Host.Frames(2);
            Assert.False(Get<IMergeContext>().IsBoardOpen);
        }

        Host.Seconds(1);
        Host.Tap("DialogWindow/Skip");
        Host.Until(() => _isOver);
    }

    [Fact]
    public void People_wait_for_whatever_else_goes_on_and_meanwhile_the_player_may_close_what_is_open()
    {
        var settings = new SettingsModel();
        Get<WindowManager>().Show(settings);
        Run("Locked");
        Host.Seconds(1);
        // The scenario is already running with its lock, and Escape must still close the window.
        Host.Press(Key.Escape);
        Host.Until(() => settings.HideCompletion.IsCompleted);
        // Taken as soon as the window has closed, so that the talk finds no free moment in
        // between. It may begin once this lock is given back.
        using (Get<TutorialLockManager>().CreateLock(TutorialLockManager.AllFlags))
        {
            Host.Seconds(3);
            Assert.False(IsTalking, "They talk over a lesson that has begun in the same moment.");
        }

        Host.Until(() => IsTalking);
    }

    [Fact]
    public void A_talk_that_cannot_be_shown_keeps_nobody()
    {
        Host.ExpectError("not found on path");
        Run("Unseen");
        Host.Until(() => _isOver);
        // The scenario's own lock must be gone too, although its talk has failed.
        Assert.Equal(TutorialLockFlags.None, Get<TutorialLockManager>().Locks);
    }

    /// <summary>
    /// Nothing is called on termination, so a scenario that is broken off leaves _isOver false and
    /// the waiting test fails.
    /// </summary>
    private void Run(string scenario) => Get<ScenarioManager>().Execute(
        new Scenario(AssetStore.Current.LoadNow<ScenarioData>("Test/Talks/" + scenario)!), progress: null, () => _isOver = true, terminate: null);
}
