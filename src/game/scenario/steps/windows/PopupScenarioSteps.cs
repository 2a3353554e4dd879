/*
 * Waits for a window, named by its class, to open or to close. Each step works in two ways: at the
 * end of a frame it asks WindowManager once whether the state is already reached, and its handlers
 * listen for window events. Either way can complete the step. Only the events of the opening step
 * track an analytics key; the check at the end of the frame doesn't.
 */
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

/// <summary>A step about a window.</summary>
public interface IPopupStepData
{
    /// <summary>The name of the window's class.</summary>
    string PopupType { get; }
}

public sealed class WaitPopupOpenScenarioStepData : ScenarioStepData<WaitPopupOpenScenarioStep>, IPopupStepData
{
    /// <summary>
    /// Compared with Type.Name, so it is the bare class name without its namespace, in exact case.
    /// ScenariosLeadOn fails content whose name matches no window class.
    /// </summary>
    [field: Needed]
    public string PopupType { get; init; } = "";

    public string AnalyticsKey { get; init; } = "";

    /// <summary>Whether it is enough that the window begins to show.</summary>
    public bool ListenShowInit { get; init; }
}

/// <summary>Waits until a window is open.</summary>
public sealed class WaitPopupOpenScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitPopupOpenScenarioStepData>(data, parameters)
{
    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    protected override void OnExecute() => CheckOpenWindows().SafeForget();

    private async Flow CheckOpenWindows()
    {
        await Flow.EndOfFrame(EndToken);
        // Must ask for the same stage that the handlers await, or the step would complete too
        // early for one of the two settings.
        if (Data.ListenShowInit ? WindowManager.IsShowInitiated(Data.PopupType) : WindowManager.IsShowCompleted(Data.PopupType))
        {
            Complete();
        }
    }

    /// <summary>
    /// The flag lets just one of the two handlers through. With ListenShowInit true, this one
    /// passes true and OnShowCompletion passes false, which CompleteWith ignores; with false it is
    /// the other way round.
    /// </summary>
    [EventHandler(WindowEvent.SHOW_INITIATION)]
    private void OnShowInitiation(Type window) => CompleteWith(window, Data.ListenShowInit);

    [EventHandler(WindowEvent.SHOW_COMPLETION)]
    private void OnShowCompletion(Type window) => CompleteWith(window, !Data.ListenShowInit);

    private void CompleteWith(Type window, bool isAwaited)
    {
        if (isAwaited && window.Name == Data.PopupType)
        {
            TutorialTracker.Track(Data.AnalyticsKey);
            Complete();
        }
    }
}

public sealed class WaitPopupCloseScenarioStepData : ScenarioStepData<WaitPopupCloseScenarioStep>, IPopupStepData
{
    [field: Needed]
    public string PopupType { get; init; } = "";
}

/// <summary>Waits until a window closes.</summary>
public sealed class WaitPopupCloseScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitPopupCloseScenarioStepData>(data, parameters)
{
    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    protected override void OnExecute() => CheckOpenWindows().SafeForget();

    private async Flow CheckOpenWindows()
    {
        await Flow.EndOfFrame(EndToken);
        // Covers a window that finished closing before this step could hear it, and whose event is
        // therefore past.
        if (WindowManager.IsHideCompleted(Data.PopupType))
        {
            Complete();
        }
    }

    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnHideCompletion(Type window)
    {
        if (window.Name == Data.PopupType)
        {
            Complete();
        }
    }
}
