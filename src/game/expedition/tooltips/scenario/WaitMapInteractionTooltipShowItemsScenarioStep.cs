/*
 * Ties a data type to a scenario step that completes on the SHOW_ITEMS event; the handler takes no
 * arguments, so it makes no difference which object's wants are shown.
 */
using Game.Scenario;

namespace Game.Expedition.MapTooltips.UI;

public sealed class WaitMapInteractionTooltipShowItemsScenarioStepData
    : ScenarioStepData<WaitMapInteractionTooltipShowItemsScenarioStep>;

/// <summary>Waits until the player looks at something that wants several things.</summary>
public sealed class WaitMapInteractionTooltipShowItemsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitMapInteractionTooltipShowItemsScenarioStepData>(data, parameters)
{
    [EventHandler(MapComplexInteractionTooltipEvent.SHOW_ITEMS)]
    private void OnShowItems() => Complete();
}
