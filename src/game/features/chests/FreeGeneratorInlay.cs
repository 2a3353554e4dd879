/*
 * Shows the wait for a free gift as a timer and, once it is over, as a bubble to tap. The model
 * hands the process and the pivot to the common process inlay and keeps the click action; the view
 * switches between Progress and Finished. InitTimer picks the first state through UpdateState,
 * OnProcessTimedOut ends a wait, and UpdateEachFrame notices a wait that has begun anew while the
 * gift still shows.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips.UI;
using Game.Location;
using Game.Processes;

namespace Game.Expedition.Features;

public sealed class FreeGeneratorInlayModel(IEntity entity, IProcessItem processItem, Action? clickAction, IPivot pivot)
    : ProcessInlayModel(Address, processItem, pivot, entity.InstanceId, showFreeButton: false)
{
    public const string Address = "Assets/GameAssets/UI/Inlays/FreeGenerator";

    public void Click() => clickAction?.Invoke();
}

/// <summary>Counts down to the next gift, and then lets the player take it.</summary>
[Template(FreeGeneratorInlayModel.Address)]
public sealed class FreeGeneratorInlay : ProcessInlay<FreeGeneratorInlayModel>
{
    private StateViewContainer _stateViewContainer = null!;

    public enum StateEnum
    {
        Progress = 0,
        Finished = 1,
    }

    public void Click() => Model.Click();

    public override void OnSpeedUpClick() => throw new NotSupportedException();

    /// <summary>
    /// A call here means wrong wiring: the model asks for no free button, and the gift is taken
    /// through Click.
    /// </summary>
    public override void OnFreeClick() => throw new NotSupportedException();

    protected override void InitTimer() => UpdateState();

    // The gift may also be taken from the thing itself.
    protected override void UpdateEachFrame()
    {
        // Time left while Finished shows means that the process was renewed. The check of the
        // state keeps UpdateState from running in each frame of a countdown.
        if (_stateViewContainer.State == nameof(StateEnum.Finished) && Model.ProcessItem.Remaining > 0)
        {
            UpdateState();
        }
    }

    protected override void OnProcessTimedOut(IProcessItem process)
    {
        // Leaves the event first, so the handler does not stay on a process that goes on to its
        // next wait.
        process.TimedOut -= OnProcessTimedOut;
        SetState(StateEnum.Finished);
    }

    private static SceneObject Build()
    {
        const float Size = Bubbles.SmallHeight;
        var inlay = Ui.New("FreeGeneratorInlay").States(nameof(StateEnum.Progress), nameof(StateEnum.Finished));
        var view = inlay.Add<FreeGeneratorInlay>();
        view.Parts = ProcessInlayParts.Draw(inlay, out var time);
        time.ShownIn(nameof(StateEnum.Progress));
        var gift = inlay.Child("Gift").Anchor(0.5f, 0).Pivot(0.5f, 0).ShownIn(nameof(StateEnum.Finished));
        var paper = gift.BubblePaper(Size, Size, view.Click);
        paper.Add<Anchor>().SetId("EntityProcessInlay_FreeButton");
        paper.Child("Icon").Anchor(0.5f, 0.53f).Size(Size * 0.62f, Size * 0.62f).Icon("ui/hand").Untouchable();
        view._stateViewContainer = inlay.Get<StateViewContainer>();
        return inlay;
    }

    private void SetState(StateEnum state) => _stateViewContainer.State = state.ToString();

    private void UpdateState()
    {
        // Less than 1 left counts as ready, the same limit as in the manager's IsReady. With 0
        // left the gift shows and the base timer is not set up; with 30 left the state is Progress
        // and the base class sets up the timer.
        if (Model.ProcessItem.Remaining < 1)
        {
            SetState(StateEnum.Finished);
        }
        else
        {
            SetState(StateEnum.Progress);
            base.InitTimer();
        }
    }
}
