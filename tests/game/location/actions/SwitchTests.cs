/*
 * Checks the order in which a state switch runs its steps and what happens when a newer request
 * arrives while an older one is still leaving. Every step writes its name to a shared list, so the
 * list is the order of execution. By default no step takes time and a switch is over when Execute
 * returns; a leaving time keeps it open so that it can be interrupted.
 */
using Engine.Flows;
using Engine.Scenes;
using Game.Location.Actions;
using Game.Merge.UI;
using Delay = Game.Location.Actions.Delay;
using Sequence = Game.Location.Actions.Sequence;

public sealed class SwitchTests : GameFixture
{
    private readonly List<string> _steps = [];
    private readonly SceneObject _cell;

    public SwitchTests() => _cell = LoadedScenes.Current.Active.Create("Cell");

    [Fact]
    public void A_state_is_left_before_the_next_one_is_entered()
    {
        var cell = Create();
        cell.Execute(_cell, MergeItemState.Locked);
        Assert.Equal(["leave any", "leave Normal", "enter any", "enter Locked"], _steps);
        Assert.Equal(MergeItemState.Locked, cell.CurrentValue);
    }

    [Fact]
    public void Asking_for_the_present_state_does_nothing_unless_its_case_allows_it()
    {
        Create().Execute(_cell, MergeItemState.Normal);
        Assert.Empty(_steps);

        Create(canReuse: true).Execute(_cell, MergeItemState.Normal);
        Assert.Equal(["leave any", "leave Normal", "enter any", "enter Normal"], _steps);
    }

    [Fact]
    public void A_newer_switch_breaks_off_the_one_that_still_runs_and_leaves_the_old_state_again()
    {
        var cell = Create(leaving: 0.5f);
        var first = cell.Execute(_cell, MergeItemState.Locked);
        Frames(5);
        var second = cell.Execute(_cell, MergeItemState.Hidden);
        // The current value changes only after the old state has been left, so it is still Normal
        // here. That is why the second run goes through leaving again, and "leave any" stands in
        // the list twice.
        Assert.Equal((FlowStatus.Canceled, MergeItemState.Normal), (first.Status, cell.CurrentValue));

        // The leaving delay takes about 30 frames; 40 see the second run through.
        Frames(40);
        Assert.Equal(FlowStatus.Succeeded, second.Status);
        Assert.Equal(["leave any", "leave any", "leave Normal", "enter any", "enter Hidden"], _steps);
    }

    [Fact]
    public void What_is_asked_for_by_whoever_is_broken_off_is_newer_than_what_has_broken_them_off()
    {
        var cell = Create(leaving: 0.5f);
        Flow? newest = null;
        // The continuation runs inside the call that breaks the first run off. So the request for
        // BoardHole first triggers the one for Hidden, which is then the newer of the two, and
        // BoardHole comes back cancelled. The last request for Locked breaks Hidden off in turn
        // and is the one that finishes.
        cell.Execute(_cell, MergeItemState.Locked).ContinueWith(() => newest = cell.Execute(_cell, MergeItemState.Hidden));
        Assert.Equal(FlowStatus.Canceled, cell.Execute(_cell, MergeItemState.BoardHole).Status);
        cell.Execute(_cell, MergeItemState.Locked);
        Assert.Equal(FlowStatus.Canceled, newest!.Status);
        Frames(40);
        Assert.Equal("enter Locked", _steps[^1]);
    }

    [Fact]
    public void A_state_without_a_case_is_reported_and_the_rest_still_runs()
    {
        Create().Execute(_cell, MergeItemState.BoardHole);
        // Only the step of the missing case drops out; leaving and the general entry still run.
        Assert.Equal(["leave any", "leave Normal", "enter any"], _steps);
        Assert.Equal(["Invalid case \"BoardHole\"!"], Log.Select(line => line.Text));
    }

    [Fact]
    public void A_reset_breaks_off_what_runs_and_takes_a_state_without_ado()
    {
        var cell = Create(leaving: 1);
        var run = cell.Execute(_cell, MergeItemState.Locked);
        cell.Reset(MergeItemState.Hidden);

        Assert.Equal((FlowStatus.Canceled, MergeItemState.Hidden), (run.Status, cell.CurrentValue));
        // The one step is left from the run that was broken off; Reset itself sets the value
        // without leaving or entering.
        Assert.Equal(["leave any"], _steps);
    }

    private MergeItemStateSwitch Create(bool canReuse = false, float leaving = 0) => new()
    {
        CurrentValue = MergeItemState.Normal,
        ExitAnyAction = leaving > 0
            ? new Sequence { Actions = [Step("leave any"), new Delay { Duration = leaving }] }
            : Step("leave any"),
        EnterAnyAction = Step("enter any"),
        Cases =
        [
            .. from state in (MergeItemState[])[MergeItemState.Normal, MergeItemState.Locked, MergeItemState.Hidden]
               select new SwitchBase<MergeItemState>.Case
               {
                   Key = state,
                   EnterAction = Step($"enter {state}"),
                   ExitAction = Step($"leave {state}"),
                   CanReuseSameCase = canReuse,
               },
        ],
    };

    private InvokeEngineEvent Step(string name) => new() { Event = () => _steps.Add(name) };
}
