/*
 * Opens, hides or holds the bubbles of quests. Apart from OpenQuestTooltipScenarioStep, the steps
 * set off their effect in OnExecute and complete in the same call: one through
 * QuestWidgetController, the others by dispatching a TooltipEvent. OpenQuestTooltipScenarioStep
 * does nothing and doesn't complete by itself.
 */
using Core.Localization;
using Core.UI.Tooltips;
using Engine.Assets;
using Game.Quests;

namespace Game.Scenario.ScenarioSteps;

public sealed class ShowQuestTooltipScenarioStepData : ScenarioStepData<ShowQuestTooltipScenarioStep>
{
    /// <summary>The localization key of the quest's title.</summary>
    [field: Needed]
    [field: LocalizationKey]
    public string QuestName { get; init; } = "";
}

/// <summary>Opens the bubble of a quest.</summary>
public sealed class ShowQuestTooltipScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ShowQuestTooltipScenarioStepData>(data, parameters)
{
    [Inject]
    private QuestWidgetController QuestWidgetController { get; set; } = null!;

    protected override void OnExecute()
    {
        // Not awaited, so the scenario goes on while the bubble may still be opening. A later step
        // that needs it open has to wait for that itself.
        QuestWidgetController.ShowQuestTooltip(Data.QuestName).SafeForget();
        Complete();
    }
}

public sealed class OpenQuestTooltipScenarioStepData : ScenarioStepData<OpenQuestTooltipScenarioStep>
{
    /// <summary>
    /// The step has neither an OnExecute of its own nor a handler. ScenariosLeadOn therefore
    /// reports it when it finds it among the steps of a scenario.
    /// </summary>
    public override bool EndsByItself => false;
}

/// <summary>Only keeps its place in a scenario.</summary>
public sealed class OpenQuestTooltipScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<OpenQuestTooltipScenarioStepData>(data, parameters);

public sealed class HideActiveTooltipScenarioStepData : ScenarioStepData<HideActiveTooltipScenarioStep>;

public sealed class HideActiveTooltipScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<HideActiveTooltipScenarioStepData>(data, parameters)
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute()
    {
        // The event carries no quest or window, so a scenario can't choose here which tooltip
        // goes.
        Dispatcher.Dispatch(new TooltipEvent(TooltipEvent.HIDE_ACTIVE));
        Complete();
    }
}

public sealed class InterruptQuestTooltipAutoHideScenarioStepData : ScenarioStepData<InterruptQuestTooltipAutoHideScenarioStep>;

/// <summary>Lets open bubbles stay until somebody closes them.</summary>
public sealed class InterruptQuestTooltipAutoHideScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<InterruptQuestTooltipAutoHideScenarioStepData>(data, parameters)
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute()
    {
        // The step has no OnDispose that would undo this, so ending it doesn't turn the hiding on
        // again.
        Dispatcher.Dispatch(new TooltipEvent(TooltipEvent.TURN_OFF_AUTO_HIDE));
        Complete();
    }
}
