/*
 * Sends a tutorial event that carries an anchor id, then completes at once or keeps running, as
 * WithComplete says.
 */
using Engine.Assets;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class ActivateButtonUIScenarioStepData : ScenarioStepData<ActivateButtonUIScenarioStep>, IAnchorStepData
{
    [field: Needed]
    public string AnchorId { get; init; } = "";

    public bool WithComplete { get; init; }

    public IEnumerable<string> Anchors => [AnchorId];

    /// <summary>
    /// Has to agree with OnExecute, which calls Complete only when WithComplete is set. Otherwise
    /// the step runs until something outside it ends it.
    /// </summary>
    public override bool EndsByItself => WithComplete;
}

/// <summary>Has a button of the HUD offer itself from now on, whatever it waits for.</summary>
public sealed class ActivateButtonUIScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ActivateButtonUIScenarioStepData>(data, parameters)
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute()
    {
        Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, Data.AnchorId));
        if (Data.WithComplete)
        {
            Complete();
        }
    }
}
