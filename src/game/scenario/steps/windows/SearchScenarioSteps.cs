using Game.Common;
using Game.Search;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitQuestTooltipSearchClickScenarioStepData : ScenarioStepData<WaitQuestTooltipSearchClickScenarioStep>;

/// <summary>Waits until the player has been led to something on the map.</summary>
public sealed class WaitQuestTooltipSearchClickScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitQuestTooltipSearchClickScenarioStepData>(data, parameters)
{
    [EventHandler(SearchEvent.PERFORMED)]
    private void OnSearch() => Complete();
}

public sealed class WaitSearchSignalScenarioStepData : ScenarioStepData<WaitSearchSignalScenarioStep>;

/// <summary>Waits until the player looks for something in the journal.</summary>
public sealed class WaitSearchSignalScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitSearchSignalScenarioStepData>(data, parameters)
{
    [EventHandler(GameTutorialEvent.SEARCH_CLICK)]
    private void OnSearch() => Complete();
}

public sealed class WaitUIHighlightEventScenarioStepData : ScenarioStepData<WaitUIHighlightEventScenarioStep>;

/// <summary>Waits until a trail shows the player the way to the merge board.</summary>
public sealed class WaitUIHighlightEventScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitUIHighlightEventScenarioStepData>(data, parameters)
{
    [EventHandler(UIHighlightEvent.HIGHLIGHT_WITH_TRAIL)]
    private void OnHighlight() => Complete();
}
