/*
 * Checks what of the tutorials survives when the game is ended and started again. Visit ends the
 * running game, starts the next on the saved profile and launches the lessons; Reach saves a key
 * that a lesson waits for; Next finishes the current step of a script. Lessons are followed
 * through the log, by Begun, and the script through the shared Stage. The tests chain these calls,
 * so each result depends on the visits before it.
 */
using Core.ActionQueue;
using Core.Common;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Flows;
using Engine.Injection;
using Game.Requirements;
using Game.Scenario;
using Game.Tutorial;
using Game.Tutorial.Scripts;
using Shared.TaskUtils;

/// <summary>What the player has learned stays learned, and what they were in the middle of goes on.</summary>
public sealed class TutorialProgressTests : PlayFixture
{
    /// <summary>
    /// One object for the whole test: it is put into the container of every visit, so the test and
    /// the script of the moment always meet in it.
    /// </summary>
    private readonly Stage _stage = new();
    /// <summary>
    /// Install reads it, so it has to be set before the visit that it is meant for.
    /// </summary>
    private bool _areSomeBound;

    /// <summary>
    /// "First" has no trigger and begins at launch, until key "one" is saved. "Second" needs "two"
    /// to begin and "three" to be passed. "Third" belongs to another config that is never
    /// registered by hand, and it never ends.
    /// </summary>
    public TutorialProgressTests() => Write("Lessons", """
        [
          {
            "$type": "TutorialConfig",
            "$name": "All",
            "tutorials": ["Lessons/First", "Lessons/Second"],
            "tutorialScripts": ["Lessons/Script"]
          },
          {
            "$type": "TutorialStepConfig",
            "$name": "First",
            "scenarioData": { "scenarioSteps": [{ "$type": "HasTutorialKeyScenarioStepData", "tutorialKey": "one" }] }
          },
          {
            "$type": "TutorialStepConfig",
            "$name": "Second",
            "trigger": { "$type": "StartTutorialByPrevKeyTrigger", "tutorialKey": "two" },
            "scenarioData": { "scenarioSteps": [{ "$type": "HasTutorialKeyScenarioStepData", "tutorialKey": "three" }] }
          },
          { "$type": "TutorialScriptDescriptor", "$name": "Script", "config": { "$type": "LetterScriptConfig" } },
          { "$type": "TutorialConfig", "$name": "Bound", "tutorials": ["Lessons/Third"] },
          {
            "$type": "TutorialStepConfig",
            "$name": "Third",
            "scenarioData": { "scenarioSteps": [{ "$type": "HasTutorialKeyScenarioStepData", "tutorialKey": "never" }] }
          }
        ]
        """);

    /// <summary>
    /// The name is the last word of the line: "[TutorialStepModel] Run First" gives "First". The
    /// log keeps the lines of earlier visits, which is why the tests skip those they have counted.
    /// </summary>
    private IEnumerable<string> Begun => Log.Select(line => line.Text)
        .Where(line => line.StartsWith("[TutorialStepModel] Run ", StringComparison.Ordinal)).Select(line => line.Split(' ')[^1]);

    public override void Dispose()
    {
        ContainerContext.Instance.Container = null;
        base.Dispose();
    }

    [Fact]
    public void A_tutorial_begins_again_until_it_has_been_passed_and_then_never()
    {
        Visit();
        Visit();
        // Begun in both visits, because key "one" was never saved in between.
        Assert.Equal(["First", "First"], Begun);
        Reach("one");
        Visit();
        Assert.Equal(2, Begun.Count());

        // The trigger fires once, however often its moment comes.
        Reach("two");
        Assert.Equal(["Second"], Begun.Skip(2));
        Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.CHECK_TRIGGER, "two"));
        Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.CHECK_TRIGGER, "two"));
        Assert.Equal(["Second"], Begun.Skip(2));
        Visit();
        Reach("three");
        Visit();
        // The first visit after "two" begins "Second" again, since it was not passed. After
        // "three" the second visit adds nothing.
        Assert.Equal(["Second", "Second"], Begun.Skip(2));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Tutorials_that_are_bound_in_the_container_begin_by_themselves()
    {
        _areSomeBound = true;
        Visit();
        Assert.Contains("Third", Begun);
    }

    [Fact]
    public void A_script_goes_on_at_the_step_that_was_saved_last()
    {
        var steps = new[] { Visit(), Visit(), Next(), Visit(), Next(), Next(), Visit(), Next(), Visit() };
        // The script begins again at A after a visit that got to B, but at C after one that got to
        // C. B is the step marked true in GetSteps, and reaching it does not move the saved place.
        // The empty strings show that after C nothing is left, in this visit or the next.
        Assert.Equal(["A", "A", "B", "A", "B", "C", "C", "", ""], steps);
        Assert.Empty(Profile.Get<TutorialProfile>().ScriptsRecord.Records);
    }

    [Fact]
    public void A_script_ends_with_its_place_and_goes_on_in_the_next_visit()
    {
        Visit();
        // Ends the script while it stays at A. Finishing that step then leads nowhere, but its
        // place is kept, so the next visit begins at A.
        Container.Get<TutorialManager>().Unregister(AssetStore.Current.LoadNow<TutorialConfig>("Lessons/All"));
        Assert.Equal("", Next());
        Assert.Equal("A", Visit());
    }

    [Fact]
    public void A_script_whose_saved_step_is_gone_counts_as_passed()
    {
        Visit();
        // No step bears this name any more. The script then counts as passed: it does not run, and
        // its record is removed.
        Profile.Get<TutorialProfile>().ScriptsRecord.Records.Single().Step = "old";
        Assert.Equal("", Visit());
        Assert.Empty(Profile.Get<TutorialProfile>().ScriptsRecord.Records);
    }

    [Fact]
    public void A_script_still_knows_in_the_next_visit_what_it_has_noted()
    {
        Visit();
        Profile.Get<TutorialProfile>().ScriptsRecord.Records.Single().CustomRecords = [new TutorialStepPassedMarkerRecord()];
        Assert.Equal("A", Visit());
        // The note has to come back with its own type and not just as some record.
        Assert.IsType<TutorialStepPassedMarkerRecord>(
            Assert.Single(Profile.Get<TutorialProfile>().ScriptsRecord.Records.Single().CustomRecords));
    }

    protected override void Install(Container container)
    {
        container.AddInstance(_stage);
        container.AddInstance(new RecordingKTS());
        container.AddInstance(new Impatience(container));
        container.Add<RequirementChecker>();
        container.Add<GameTutorialTracker>();
        container.Add<ScenarioManager>();
        container.Add<TutorialManager>();
        // Here the config is found in the container, without a call to Register.
        if (_areSomeBound)
        {
            container.AddInstance(LoadAnew<TutorialConfig>("Lessons/Bound"));
        }
    }

    /// <summary>Kills the game two seconds after the last deed, and comes back. Gives the step that the script is at.</summary>
    private string Visit()
    {
        Frames(200);

        // The seconds of a test are too short for the disk.
        for (var i = 0; i < 2; i++)
        {
            // Before the first visit there may be no profile manager, and then nothing is
            // disposed.
            Container.Find<ProfileManager>()?.Dispose();
            Frames(1);
        }

        // Cleared before the start, so that an empty result means that no step has begun in this
        // visit.
        _stage.Step = "";
        Start();
        ContainerContext.Instance.Container = Container;
        Container.Get<TutorialManager>().Register(LoadAnew<TutorialConfig>("Lessons/All"));
        Container.Get<TutorialManager>().Launch(produce: false);
        Frames(3);
        return _stage.Step;
    }

    /// <summary>
    /// Finishes the current step and gives the name of the next, or an empty string if none
    /// follows. The name is cleared first, since otherwise the old one would look like an answer.
    /// </summary>
    private string Next()
    {
        _stage.Step = "";
        _stage.Done.TrySetResult();
        Frames(3);
        return _stage.Step;
    }

    /// <summary>
    /// Does both halves of saving a key: the record keeps it for later visits, and the event tells
    /// those who wait now.
    /// </summary>
    private void Reach(string key)
    {
        Profile.Get<GameTutorialRecord>().AddKey(key);
        Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.KEY_SAVED, key));
    }

    /// <summary>Where a script is, and what it waits for.</summary>
    public sealed class Stage
    {
        public string Step { get; set; } = "";

        public FlowSource Done { get; set; } = new();
    }

    public sealed class LetterScriptConfig : TutorialScriptConfig
    {
        public override Type ScriptType => typeof(LetterScript);
    }

    public sealed class LetterScript(Stage stage) : TutorialScript<LetterScriptConfig>
    {
        /// <summary>
        /// The script sets out a frame later, which is one reason why Visit lets some frames pass
        /// before it reads the stage.
        /// </summary>
        protected override void Initialize() => TriggerNextFrame().SafeForget();

        protected override bool CanRun() => true;

        protected override IEnumerable<TutorialStepData> GetSteps() =>
            [(() => Stay("A"), "A"), (() => Stay("B"), "B", true), (() => Stay("C"), "C")];

        /// <summary>
        /// Announces the step and waits until Next completes the source. Each step needs a new
        /// source, because one that is completed already would let the next step pass at once.
        /// </summary>
        private Flow Stay(string step)
        {
            (stage.Step, stage.Done) = (step, new FlowSource());
            return stage.Done.Flow;
        }
    }

    /// <summary>
    /// Stands in for the queue and runs every action at once, whatever its priority. Producers are
    /// ignored, and nobody is told when an action ends, so nothing here waits for its turn.
    /// </summary>
    private sealed class Impatience(Container container) : IActionQueue
    {
        public void Install(IQueueActionProducer producer)
        {
        }

        public void Uninstall(IQueueActionProducer producer)
        {
        }

        public void Enqueue(string priority, QueueAction action) => Execute(priority, action, immediately: true);

        public void Execute(string priority, QueueAction action, bool immediately)
        {
            container.Inject(action);
            action.Execute(() => { }, () => { });
        }
    }
}
