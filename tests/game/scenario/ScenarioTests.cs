/*
 * Checks in which order ScenarioManager begins, ends and disposes the steps of a scenario. The
 * steps are TestSteps, which write down when they begin and when they are disposed, and in between
 * complete, terminate, throw or wait, as their TestData says. Run adds a line for the outcome of
 * the scenario to the same list, _told, so a test can compare one transcript with what it expects.
 */
using Core.Common;
using Core.Events;
using Engine.Injection;
using Game.Scenario;
using Game.UI;

public sealed class ScenarioTests : GameFixture
{
    private readonly Container _container = new();
    /// <summary>
    /// Also put into the container, from which every TestStep receives it.
    /// </summary>
    private readonly List<string> _told = [];

    public ScenarioTests()
    {
        _container.Install<EventsInstaller>();
        _container.AddInstance(_told);
        _container.Add<ScenarioManager>();
        _container.AddInstance(new UITutorialLocker());
        _container.Start();
        // The context is static, so Dispose has to clear it again, or the next test would meet a
        // disposed container.
        ContainerContext.Instance.Container = _container;
    }

    private ScenarioManager Manager => _container.Get<ScenarioManager>();

    public override void Dispose()
    {
        ContainerContext.Instance.Container = null;
        _container.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Each_step_begins_before_the_one_before_it_has_given_everything_back()
    {
        Run(new TestData("a", "complete"), new TestData("b"));
        // "a" completes while it is still beginning, and "b" begins before "a" is disposed.
        Assert.Equal(["a begins", "b begins", "a ends"], _told);
        Manager.Complete();
        // Sorted, because which of these two lines comes first is left open.
        Assert.Equal(["b ends", "complete"], _told.Skip(3).Order());
    }

    /// <summary>
    /// The last column is the expected outcome, and an empty one means that the group still runs.
    /// In the last case one failing step ends the group although the other still waits.
    /// </summary>
    [Theory]
    [InlineData(ScenarioParallelStepFinishType.AtLeastOne, "complete", "", "complete")]
    [InlineData(ScenarioParallelStepFinishType.WhenAll, "complete", "", "")]
    [InlineData(ScenarioParallelStepFinishType.WhenAll, "complete", "complete", "complete")]
    [InlineData(ScenarioParallelStepFinishType.WhenAll, "", "terminate", "terminate")]
    public void A_group_ends_as_its_steps_do(ScenarioParallelStepFinishType type, string first, string second, string end)
    {
        Run(new ScenarioStepParallelGroupData { FinishType = type, ScenarioSteps = [new TestData("a", first), new TestData("b", second)] });
        Assert.Equal(end, _told.Find(line => line is "complete" or "terminate") ?? "");
    }

    [Fact]
    public void A_step_that_fails_in_a_sequence_ends_all_around_it()
    {
        Run(
            new ScenarioStepSequenceGroupData { ScenarioSteps = [new TestData("a", "terminate"), new TestData("b")] },
            new TestData("c"));
        // Neither "b" nor "c" begins: the failure leaves the inner sequence and ends the scenario
        // around it.
        Assert.Equal(["a begins", "terminate", "a ends"], _told);
    }

    [Fact]
    public void A_step_that_throws_gives_everything_back_and_ends_the_scenario()
    {
        // The exception reaches whoever called Execute, and yet both steps are disposed and the
        // terminate callback is called.
        Assert.Throws<InvalidOperationException>(() => Run(new TestData("a", "complete"), new TestData("b", "throw")));
        Assert.Equal(["a begins", "a ends", "b begins", "b ends", "terminate"], _told.Order());
        Assert.True(Manager.Complete());
    }

    [Fact]
    public void A_new_scenario_ends_the_one_before_and_the_scene_ends_the_last()
    {
        Run(new TestData("a"));
        Run(new TestData("b"));
        // The old scenario is terminated and disposed completely before the first step of the new
        // one begins.
        Assert.Equal(["a begins", "terminate", "a ends", "b begins"], _told);
        Manager.Dispose();
        Assert.Equal(["terminate", "b ends"], _told.Skip(4));
    }

    [Fact]
    public void The_queue_goes_on_after_a_scenario_that_throws()
    {
        var action = new ScenarioQueueAction(new Scenario([new TestData("a", "throw")]), progress: null, complete: null, terminate: null);
        // The action is made by hand, so its dependencies have to be injected before it is
        // executed.
        _container.Inject(action);
        action.Execute(() => { }, () => _told.Add("queue goes on"));
        Frames(1);
        Assert.Contains("queue goes on", _told);
        // Here the exception does not reach the caller: it ends up as one logged error, and the
        // queue's second callback still runs.
        Assert.Single(Errors);
    }

    private void Run(params ScenarioStepData[] steps) =>
        Manager.Execute(new Scenario(steps), progress: null, () => _told.Add("complete"), () => _told.Add("terminate"));

    /// <summary>
    /// Without a "then" the step does nothing after it has begun, and waits until somebody else
    /// ends it.
    /// </summary>
    private sealed class TestData(string name, string then = "") : ScenarioStepData<TestStep>
    {
        public override string Name => name;

        public string Then => then;
    }

    private sealed class TestStep(ScenarioStepData data, IReadOnlyList<object> parameters, List<string> told)
        : ScenarioStep<TestData>(data, parameters)
    {
        protected override void OnExecute()
        {
            told.Add(Data.Name + " begins");
            switch (Data.Then)
            {
                case "complete":
                    Complete();
                    break;
                case "terminate":
                    Terminate();
                    break;
                case "throw":
                    throw new InvalidOperationException();
            }
        }

        protected override void OnDispose() => told.Add(Data.Name + " ends");
    }
}
