using Core.GameState;
using Engine.Assets;
using Game.Map.FinalCountdown;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitSwitchExpeditionScenarioStepData : ScenarioStepData<WaitSwitchExpeditionScenarioStep>
{
    /// <summary>A location's id, or <see cref="MapSelectionEvent.Home"/>.</summary>
    [field: Needed]
    public string Key { get; init; } = "";
}

/// <summary>Waits until the player chooses a place on the map of the sea.</summary>
public sealed class WaitSwitchExpeditionScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitSwitchExpeditionScenarioStepData>(data, parameters)
{
    [EventHandler(MapSelectionEvent.GO_TO)]
    private void OnGoTo(string selectedId)
    {
        if (selectedId == Data.Key)
        {
            Complete();
        }
    }
}

public sealed class WaitChangeStateScenarioStateData : ScenarioStepData<WaitChangeStateScenarioState>
{
    /// <summary>The name of the game state's class.</summary>
    [field: Needed]
    public string StateNameType { get; init; } = "";
}

/// <summary>Waits until the player is on the way to a kind of place, or there.</summary>
public sealed class WaitChangeStateScenarioState(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitChangeStateScenarioStateData>(data, parameters)
{
    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    protected override void OnExecute() => CompleteIn(StateManager.State?.GetType());

    [EventHandler(GameStateEvent.CHANGE)]
    private void CompleteIn(Type? currState)
    {
        if (currState?.Name == Data.StateNameType)
        {
            Complete();
        }
    }
}
