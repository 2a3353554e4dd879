/*
 * Plays single scenario steps and tutorial triggers in a hosted game and checks when they let go.
 * A test hands a step to Run, which starts a one-step scenario and leaves its outcome in
 * _isPassed; Check adds the proof that the step first waits and then passes after a given deed.
 * Watch does the like for triggers, which write their names into _fired. The map and the two
 * lessons that the constructor prepares are shared by the tests. Most deeds go through the real
 * screen, so the merge button has to be activated before the board can be tapped.
 */
using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Injection;
using Engine.Input;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.Merge;
using Game.Module.Tutorial.Triggers;
using Game.Quests;
using Game.Scenario;
using Game.Scenario.ScenarioSteps;
using Game.Scenario.ScenarioSteps.Kovra;
using Game.Settings;
using Game.Tags;
using Game.Tutorial;
using Game.UI;

/// <summary>What steps wait for, and who ends those that wait for nobody.</summary>
public sealed class ScenarioStepTests : MapFixture
{
    /// <summary>
    /// Finds the thing that the constructor tags "Meant". The tag has to stay the same in both
    /// places, or the steps would find nobody and pass at once, as they do for "Nobody".
    /// </summary>
    private static readonly ITagSelector s_tree = ITagSelector.Parse("Meant");

    /// <summary>
    /// Names of the triggers that have fired, in the order in which they did, so that a second
    /// firing shows as a second entry.
    /// </summary>
    private readonly List<string> _fired = [];
    /// <summary>
    /// Null while the step still waits, true once the scenario has completed, false once it has
    /// been terminated.
    /// </summary>
    private bool? _isPassed;

    public ScenarioStepTests()
    {
        // The T of the map below. As an obstacle it can be destroyed by a forced interaction,
        // which the wait for an entity's end relies on.
        Thing('T', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """, tags: "\"Meant\"");
        // The two lessons differ in name and key alone, so whatever sets them apart in a test
        // comes from the key.
        Write("Test/Lessons", $"[{Lesson("Pair", key: "ripe")}, {Lesson("Late", key: "late")}]");
        Enter("ssss", "sTZs", "ssss");

        // The trigger names two kinds of pieces, but its requirement counts Driftwood2 alone and
        // wants two of them. With the two dollar signs single braces stay JSON and double ones
        // take a value.
        static string Lesson(string name, string key) => $$"""
            {
              "$type": "TutorialStepConfig",
              "$name": "{{name}}",
              "trigger": {
                "$type": "WaitMergeItemsCountTrigger",
                "itemReferences": ["Common/Items/Driftwood3", "Common/Items/Driftwood2"],
                "requirement": { "$type": "ItemCountRequirement", "itemReference": "Common/Items/Driftwood2", "amount": 2, "value": true },
                "tutorialKey": "{{key}}"
              }
            }
            """;
    }

    /// <summary>
    /// Looked up at each use, so the record is that of the profile in use at that moment.
    /// </summary>
    private static GameTutorialRecord Keys => Get<IProfileManager>().Get<GameTutorialRecord>();

    [Fact]
    public void A_step_waits_until_the_player_has_done_what_it_is_about()
    {
        // The order of the checks matters from here on: what one deed opens or gives, the next
        // check closes or counts.
        var (twig, log) = (Piece("Driftwood1"), Piece("Driftwood2"));
        // Check lets one second go by first, when 1.5 is not yet reached; the deed brings it to
        // 1.6.
        Check(new WaitScenarioStepData { Seconds = 1.5f }, () => Host.Seconds(0.6));
        Check(new WaitPopupOpenScenarioStepData { PopupType = nameof(SettingsWindow) }, () => Get<WindowManager>().Show(new SettingsModel()));
        // The settings window is still open from the deed before, and Escape closes it.
        Check(new WaitPopupCloseScenarioStepData { PopupType = nameof(SettingsWindow) }, () => Host.Press(Key.Escape));
        // Opened anew, because the next step passes at once when no window is open and Check would
        // then fail.
        Get<WindowManager>().Show(new SettingsModel());
        Check(new WaitCloseWindowsScenarioStepData(), () => Host.Press(Key.Escape));
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        Check(new WaitMergeScreenOpenScenarioStepData(), () => Host.Tap("Merge board"));
        Give(twig, 2);
        // The board is open since the tap above, and the two twigs lie on it as one pair. Merging
        // and giving both count as creating a log.
        Check(new WaitMergeItemCreateScenarioStepData { Reference = log }, () => Merge(twig));
        Check(new WaitMergeItemCreateScenarioStepData { Reference = log }, () => Give(log, 1));
        // One log came from the merge and one from the gift, so the amount stands at 2 while the
        // step waits, and this third one reaches 3.
        Check(new WaitEnoughMergeItemsScenarioStepData { Reference = log, Amount = 3 }, () => Give(log, 1));
        Check(new WaitMergeScreenCloseScenarioStepData(), () => Host.Tap("Page/Home"));
        // The deed executes its scenario directly. Through ScenarioManager it would terminate the
        // scenario that is running, and the step under test would end as failed instead of passed.
        Check(new HasTutorialKeyScenarioStepData { TutorialKey = "one" }, () =>
            new Scenario([new SaveTutorialKeyScenarioStepData { TutorialKey = "one" }]).Execute(null, null, null));
        // The signal comes as an event alone; the key "two" is not saved. The test of things that
        // have happened already covers the other way, by a saved key.
        Check(new WaitCompletedSignalScenarioStepData { TutorialSignalKeyStep = "two" }, () =>
            Get<EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.COMPLETED_STEP, "two")));
        // Again past the manager, so that the waiting step survives while another scenario
        // destroys the thing it watches.
        Check(new WaitEntityDestroyScenarioStepData { TagSelector = s_tree }, () =>
            new Scenario([new ForceEntityInteractionScenarioStepData { TagSelector = s_tree }]).Execute(null, null, null));
    }

    [Fact]
    public void An_arrow_that_any_touch_sends_away_waits_until_all_windows_have_closed()
    {
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        Run(new SoftUIArrowScenarioStepData { Anchor = "HUD MergeButton" });
        // No frame passes between the start of the step and this window, so the arrow has had no
        // time to show itself before.
        Get<WindowManager>().Show(new SettingsModel());
        Host.Seconds(1);
        Assert.False(Get<AdvisorController>().IsActive<UIArrowModel>());
        Host.Press(Key.Escape);
        Host.Seconds(2);
        Assert.True(Get<AdvisorController>().IsActive<UIArrowModel>());
        // A tap somewhere other than the button that the arrow points to is enough to send it
        // away.
        Tap(1, 1);
        Host.Seconds(1.5);
        Assert.False(Get<AdvisorController>().IsActive<UIArrowModel>());
    }

    [Fact]
    public void An_arrow_that_keeps_nobody_from_anything_comes_back_until_the_player_has_followed_it_and_rests_beside_a_hand()
    {
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        Run(new SoftUIArrowScenarioStepData { Anchor = "HUD MergeButton" });
        // Nobody touches anything here: the arrow has to come and go three times by itself.
        for (var round = 0; round < 3; round++)
        {
            Host.Until(() => Get<AdvisorController>().IsActive<UIArrowModel>());
            Host.Until(() => !Get<AdvisorController>().IsActive<UIArrowModel>());
        }

        Host.Until(() => Get<AdvisorController>().IsActive<UIArrowModel>());
        // While another marker is held the arrow remains findable, but its alpha is 0. Leaving the
        // block gives the hand back.
        using (Get<AdvisorController>().HoldMarker(new TutorialUiHandModel(this, "HUD MergeButton", rotation: 0, hard: true)))
        {
            Host.Frames(2);
            Assert.Equal(0, Host.Find("UIArrow").Get<CanvasGroup>()!.Alpha);
        }

        // Opening the board is what the arrow asks for, and going home again gives it the chance
        // to return wrongly.
        Host.Tap("Merge board");
        Host.Seconds(1);
        Host.Tap("Page/Home");
        // Looks once a second for twelve seconds, because the arrow comes and goes and a single
        // look could fall into a pause.
        for (var second = 0; second < 12; second++)
        {
            Host.Seconds(1);
            Assert.False(Get<AdvisorController>().IsActive<UIArrowModel>());
        }
    }

    [Fact]
    public void Whoever_has_gone_to_the_board_by_themselves_needs_no_arrow_to_it()
    {
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        Host.Seconds(1);
        // The arrow is asked for while something else holds the player's attention, and the board
        // is visited within that time. When the hold ends there is nothing left to point out.
        using (Get<Attention>().Hold())
        {
            Run(new SoftUIArrowScenarioStepData { Anchor = "HUD MergeButton" });
            Host.Tap("Merge board");
            Host.Seconds(1);
        }

        Host.Tap("Page/Home");
        Host.Seconds(2);
        Assert.False(Get<AdvisorController>().IsActive<UIArrowModel>());
    }

    [Fact]
    public void Whoever_has_done_meanwhile_what_a_quest_asks_for_needs_no_arrow()
    {
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        // Asks for far more coins than the test hands out, so the quest stays open until the test
        // completes its task by hand.
        Story.Add("Coins", """ "task": { "$type": "ItemCountTaskConfig", "reference": "Common/Items/Coin", "count": 9999, "name": "ui.ok", "icon": "items/coin" } """);
        // The quest is added after the game has started, so the manager is told to look again, and
        // the test waits until the quest is activated.
        Get<QuestManager>().SetDirty();
        Host.Until(() => Get<QuestManager>().Quests.Any(quest => quest.IsActivated));
        Host.Seconds(5);
        using (Get<Attention>().Hold())
        {
            Run(new SoftUIArrowScenarioStepData { Anchor = "HUD MergeButton" });
            Host.Seconds(1);
            // Completed while attention is still held, so the arrow must find its reason gone by
            // the time it could appear.
            Get<QuestManager>().Quests.Single().Task!.Complete();
            Host.Seconds(1);
        }

        for (var i = 0; i < 10; i++)
        {
            Host.Seconds(0.5);
            Assert.False(Get<AdvisorController>().IsActive<UIArrowModel>());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_step_lights_above_a_veil_can_be_pressed_unless_it_is_only_to_be_looked_at(bool onlyLook)
    {
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        Host.Seconds(1);
        // Both run side by side, so that the veil still lies over the screen while the button is
        // lit above it.
        Run(new ScenarioStepParallelGroupData
        {
            ScenarioSteps =
            [
                new ShowVeilScenarioStepData(),
                new HighlightUiScenarioStepData { Anchor = "HUD MergeButton", SkipUiRaycaster = onlyLook },
            ],
        });
        Host.Seconds(1);
        // With onlyLook false the button above the veil takes the tap; with true it is lit but
        // cannot be pressed.
        Assert.Equal(!onlyLook, Host.CanTap("Merge board"));
    }

    [Fact]
    public void The_camera_goes_to_a_thing_and_as_near_as_it_is_told()
    {
        var camera = Camera.Main!;
        var before = camera.Size;
        Run(new ScrollToEntityScenarioStepData { TagSelector = s_tree });
        Host.Seconds(0.5);
        // Without a TargetZoom the camera moves but keeps its size, to the exact number.
        Assert.Equal(before, camera.Size);
        Run(new ScrollToEntityScenarioStepData { TagSelector = s_tree, TargetZoom = before * 0.9f });
        Host.Seconds(0.5);
        // A size of 10 would have to end at 9. Comparing the pair also shows that the step has
        // passed and not merely moved the camera.
        Assert.Equal((true, before * 0.9f), (_isPassed, camera.Size));
    }

    [Fact]
    public void What_has_happened_already_is_not_waited_for()
    {
        // Saved before any step starts and without an event, so the steps about "one" can learn of
        // it from the record alone.
        Keys.AddKey("one");
        Host.Seconds(1);
        foreach (var step in new ScenarioStepData[]
        {
            new WaitCloseWindowsScenarioStepData(),
            new WaitMergeScreenCloseScenarioStepData(),
            new HasTutorialKeyScenarioStepData { TutorialKey = "one" },
            new WaitCompletedSignalScenarioStepData { TutorialSignalKeyStep = "one" },
            new WaitEntityDestroyScenarioStepData { TagSelector = ITagSelector.Parse("Nobody") },
            new PointToEntityScenarioStepData { TagSelector = ITagSelector.Parse("Nobody") },
            new ScrollToEntityScenarioStepData { TagSelector = ITagSelector.Parse("Nobody") },
            new ResourceCollectedScenarioStepData { TagSelector = s_tree },
        })
        {
            // No frame runs between this and the check, so each step has to pass within Execute
            // itself.
            Run(step);
            Assert.True(_isPassed, step.Name);
        }

        // The window has begun to show six frames before the step starts, so the step cannot
        // witness the beginning. With ListenShowInit it still has to pass within two frames.
        Get<WindowManager>().Show(new SettingsModel());
        Host.Frames(6);
        Run(new WaitPopupOpenScenarioStepData { PopupType = nameof(SettingsWindow), ListenShowInit = true });
        Host.Frames(2);
        Assert.True(_isPassed, "a window that has begun to show");
    }

    [Fact]
    public void A_step_that_waits_for_nobody_ends_with_the_one_beside_it()
    {
        // Steps that last until something else ends them. They serve twice, first among themselves
        // and then beside a step that does end.
        ScenarioStepData[] held =
        [
            new PointToEntityScenarioStepData { TagSelector = s_tree },
            new CheckTutorialKeyScenarioStepData { TutorialKey = "never" },
            new SaveTutorialKeyScenarioStepData { TutorialKey = "late", Wait = true },
            new UnlockExpeditionInputScenarioStepData(),
            new SelectMergeItemScenarioStepData { Reference = new ItemReference("") },
        ];
        Assert.DoesNotContain(held, step => step.EndsByItself);
        Run(new ScenarioStepParallelGroupData { ScenarioSteps = held });
        Host.Seconds(2);
        // A group made of such steps alone goes on without end, until somebody terminates it.
        Assert.Null(_isPassed);
        Get<ScenarioManager>().Terminate();
        Assert.False(_isPassed);
        // A step that saves its key with Wait does so when it completes; being terminated must
        // leave the key unsaved.
        Assert.False(Keys.HasKey("late"));

        // The one-second wait ends the whole group. After 0.5 seconds the key is still missing,
        // after 1.5 the group has passed and the key is there.
        Run(new ScenarioStepParallelGroupData { ScenarioSteps = [.. held, new WaitScenarioStepData { Seconds = 1 }] });
        Host.Seconds(0.5);
        Assert.False(Keys.HasKey("late"));
        Host.Seconds(1);
        Assert.True(_isPassed);
        Assert.True(Keys.HasKey("late"));
    }

    [Fact]
    public void A_trigger_fires_once_and_never_after_somebody_has_dropped_it()
    {
        Watch(new TutorialBuildingTrigger(), "at once");
        Watch(new OpenMergeScreenTrigger(), "board");
        // Disposed straight after it was started, so its name must never reach _fired.
        Watch(new OpenMergeScreenTrigger(), "dropped").Dispose();
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        // Two visits to the board, since a trigger that went on listening after the first would be
        // written down twice.
        for (var i = 0; i < 2; i++)
        {
            Host.Tap("Merge board");
            Host.Seconds(1);
            Host.Tap("Page/Home");
            Host.Seconds(1);
        }

        Assert.Equal(["at once", "board"], _fired);
    }

    [Fact]
    public void A_trigger_about_pieces_waits_for_enough_of_them_and_for_its_key()
    {
        var (twig, log) = (Piece("Driftwood1"), Piece("Driftwood2"));
        // One log is one short of the two that both lessons want, and the two twigs can be merged
        // into the missing one.
        Give(log, 1);
        Give(twig, 2);
        foreach (var name in new[] { "Pair", "Late" })
        {
            Watch(AssetStore.Current.LoadNow<TutorialStepConfig>("Test/Lessons/" + name)!.Trigger!, name);
        }

        Run(new SaveTutorialKeyScenarioStepData { TutorialKey = "ripe" });
        // The key of "Pair" is there now, but the second log is not.
        Assert.Empty(_fired);
        Run(new ActivateButtonUIScenarioStepData { AnchorId = "HUD MergeButton", WithComplete = true });
        Host.Tap("Merge board");
        Host.Seconds(1);
        Merge(twig);
        // The merge brings the second log. "Late" has its pieces as well but still lacks its key,
        // which shows that both conditions are needed, in whichever order they come.
        Assert.Equal(["Pair"], _fired);
        Run(new SaveTutorialKeyScenarioStepData { TutorialKey = "late" });
        Assert.Equal(["Pair", "Late"], _fired);
    }

    /// <summary>
    /// References are made from the asset's Guid, so the name is looked up in the catalogue first.
    /// A name that is not there fails here.
    /// </summary>
    private static ItemReference Piece(string name) => new(AssetStore.Current.Catalogue.Find("Common/Items/" + name)!.Guid);

    /// <summary>
    /// Goes straight to the item manager, so it works whether the board is open or not.
    /// </summary>
    private static void Give(ItemReference piece, int amount) =>
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(piece, amount), "test"));

    /// <summary>
    /// Drags one piece of a pair onto the other, as a player would. The callers open the board
    /// first and see to it that two equal pieces are there; without a pair this fails.
    /// </summary>
    private void Merge(ItemReference piece)
    {
        var pair = Get<MergeBoardManager>().GetMergePairPositions(piece, withLocker: false)!;
        Host.Drag(Host.PointOf(pair[0].SceneObject), Host.PointOf(pair[1].SceneObject));
    }

    /// <summary>
    /// The container creates the model that belongs to the trigger and hands it the callback that
    /// notes the name. The model listens from Initialize on, and whoever wants it to stop has to
    /// dispose what is returned.
    /// </summary>
    private TutorialTriggerModel Watch(TutorialTrigger trigger, string name)
    {
        var model = (TutorialTriggerModel)Get<Container>().Create(trigger.ModelType, trigger, (Action)(() => _fired.Add(name)));
        model.Initialize();
        return model;
    }

    private void Run(ScenarioStepData step)
    {
        // Cleared before Execute and not after, because a step may end within that call. A
        // scenario that still waits is terminated by the new one and then writes false here, so
        // let it end first where the result matters.
        _isPassed = null;
        Get<ScenarioManager>().Execute(new Scenario([step]), progress: null, () => _isPassed = true, () => _isPassed = false);
    }

    /// <summary>
    /// Passes if the step is still waiting after one second and has completed two seconds after the
    /// deed. A step that ends too early fails the first assertion, whether it completed or was
    /// terminated.
    /// </summary>
    private void Check(ScenarioStepData step, Action deed)
    {
        Run(step);
        Host.Seconds(1);
        Assert.True(_isPassed is null, $"{step.Name} waits for nothing");
        deed();
        Host.Seconds(2);
        Assert.True(_isPassed, $"{step.Name} goes on waiting");
    }
}
