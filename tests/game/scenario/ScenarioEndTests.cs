/*
 * Runs a scenario that takes nearly everything a scenario can take from the player, ends it in
 * different ways and checks that nothing stays taken. Taken lists what is held at the moment, and
 * EndWith compares that list before and after each ending. A second test works on the tutorial
 * locks directly, with several holders at once.
 */
using Core.Common;
using Core.Common.Components;
using Core.GameState;
using Core.UI.Components.Window;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Location.Input;
using Game.Merge;
using Game.Meta;
using Game.Scenario;
using Game.Scenario.ScenarioSteps;
using Game.Scenario.ScenarioSteps.Kovra;
using Game.Tags;
using Game.Tutorial;
using Game.UI;
using Game.UI.Transition;

/// <summary>However a scenario ends, the player gets everything back.</summary>
public sealed class ScenarioEndTests : MapFixture
{
    /// <summary>
    /// Ties the step that restricts input to the check in Taken, which asks for the same id.
    /// </summary>
    private const string Restriction = "lesson";

    private static readonly ITagSelector s_tree = ITagSelector.Parse("Meant");

    /// <summary>
    /// The single steps finish and leave their effects behind, and the group at the end holds the
    /// scenario open: its wait of 1000 seconds outlasts the test, so only the chosen ending can
    /// stop it. The group has to stay last, because one ending swaps it for a step that throws.
    /// </summary>
    private static readonly ScenarioStepData[] s_taking =
    [
        new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true },
        new MasterLockScenarioStepData(),
        new MergeHintLockScenarioStepData { LockMergeHints = true },
        new FineTunedUILockScenarioStepData { TargetType = UITutorialLockTargetType.QuestWidget },
        new ShowVeilScenarioStepData { IsInstant = true, Transparent = true },
        new ScenarioStepParallelGroupData
        {
            ScenarioSteps =
            [
                new PointToEntityScenarioStepData { IsSimple = true, TagSelector = s_tree },
                new PointToUiScenarioStepData { Anchor = "MergeButtonCenter" },
                new RestrictEntityInputScenarioStepData { Id = Restriction, TagSelector = s_tree },
                new HighlightUiScenarioStepData { Anchor = "HUD MergeButton" },
                new ShowVeilScenarioStepData(),
                new UnlockUIScenarioStepData(),
                new WaitScenarioStepData { Seconds = 1000 },
            ],
        },
    ];

    public ScenarioEndTests()
    {
        // The thing must be defined before Enter reads the map that uses its letter. Its tag is
        // what s_tree selects.
        Thing('T', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """, tags: "\"Meant\"");
        Enter("ssss", "sTZs", "ssss");
    }

    private static ScenarioManager Scenarios => Get<ScenarioManager>();

    [Fact]
    public void Nothing_that_it_has_taken_outlives_a_scenario()
    {
        EndWith("its last step", () => Scenarios.Complete());
        EndWith("a step that fails", Scenarios.Terminate);
        // Running a scenario without steps pushes out the current one and holds nothing itself.
        EndWith("another scenario", () => Run());
        // Replaces the group by a move step without any data, which throws out of Execute after
        // the steps before it have taken their locks.
        EndWith("a step that throws", () => Assert.Throws<InvalidDataException>(() =>
            Run([.. s_taking[..^1], new PointToUiMoveScenarioStepData()])));
        EndWith("another place", () =>
        {
            _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
            Host.Until(() => ContainerContext.Instance.Container?.Find<IMergeContext>() is MetaStateContext);
            Host.Seconds(2);
        });
        EndWith("the end of the game", () => Restart());
    }

    [Fact]
    public void A_switch_stays_off_until_its_last_holder_lets_go_but_for_whoever_leaves_the_player_a_way_out()
    {
        var (locks, locker) = (Get<TutorialLockManager>(), Get<UITutorialLocker>());
        var (first, second) = (locks.CreateLock(TutorialLockFlags.UI), locks.CreateLock(TutorialLockFlags.UI | TutorialLockFlags.Merge));
        // Disposing twice must count once. Otherwise the first lock would also use up the hold of
        // the second, which covers UI as well.
        first.Dispose();
        first.Dispose();
        Assert.True(locker.Locked);

        // A scenario that opens everything opens only what it has locked itself.
        Run(new MasterLockScenarioStepData { LockUI = false });
        Assert.True(locker.Locked);

        using (locks.LiftLocks(TutorialLockFlags.UI))
        {
            Assert.False(locker.Locked);
            // A lock taken while locks are lifted has no effect yet. It is released at the end of
            // this block, before the lift ends, so the lock seen afterwards is that of the second
            // holder.
            using var late = locks.CreateLock(TutorialLockFlags.UI);
            Assert.False(locker.Locked);
        }

        Assert.True(locker.Locked);
        // Asks whether all the flags are locked, not whether any is. With only UI and Merge held
        // the answer is no.
        Assert.False(locks.IsLocked(TutorialLockManager.AllFlags));
        using (locks.CreateLock(TutorialLockManager.AllFlags))
        {
            Assert.True(locks.IsLocked(TutorialLockManager.AllFlags));
        }

        second.Dispose();
        Assert.Equal(TutorialLockFlags.None, locks.Locks);
        Assert.False(locker.Locked || Get<MergeTutorialInputLocker>().Locked);
    }

    private static void Run(params ScenarioStepData[] steps) =>
        Scenarios.Execute(new Scenario(steps), progress: null, complete: null, terminate: null);

    private void EndWith(string end, Action how)
    {
        Run(s_taking);
        Host.Seconds(1);
        // Twelve of the thirteen entries must be taken first, or the check after the ending would
        // pass without proving anything.
        Assert.True(Taken().Count() == 12, $"before {end}, this was taken: {string.Join(", ", Taken())}");
        how();
        // Leaves time for what doesn't vanish in the same frame.
        Host.Seconds(1.5);
        Assert.True(!Taken().Any(), $"after {end}: {string.Join(", ", Taken())}");
    }

    /// <summary>
    /// The states are read into the array on each call, so the result is a snapshot. The names
    /// serve only the failure message, and a new kind of lock needs an entry here and a new count
    /// in EndWith.
    /// </summary>
    private static IEnumerable<string> Taken() => new (string What, bool IsTaken)[]
    {
        ("locks", Get<TutorialLockManager>().Locks != TutorialLockFlags.None),
        ("bubbles", Get<UITutorialLocker>().LockedInteractionTooltip),
        ("HUD", Get<UITutorialLocker>().Locked),
        ("quests", Get<UITutorialLocker>().IsLocked(UITutorialLockTargetType.QuestWidget)),
        ("map", Get<InputController>().InputLocked),
        ("taps on the map", Get<ExpeditionsInputModule>().Locked),
        ("board", Get<MergeTutorialInputLocker>().Locked),
        ("back button", EventSystemContainer.Instance!.BackLocked),
        ("all input", EventSystemContainer.Instance.Counter > 0),
        ("veil", Get<WindowManager>().HasActive),
        ("hand on the map", Get<AdvisorController>().IsActive<TutorialHandEntityModel>()),
        ("hand", Get<AdvisorController>().IsActive<TutorialUiHandModel>()),
        ("restriction", Get<ExpeditionInputRestrictionController>().IsRestricted(Restriction)),
    }.Where(entry => entry.IsTaken).Select(entry => entry.What);
}
