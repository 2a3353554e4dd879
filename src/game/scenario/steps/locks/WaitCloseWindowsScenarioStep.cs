namespace Game.Scenario.ScenarioSteps;

public sealed class WaitCloseWindowsScenarioStepData : ScenarioStepData<WaitCloseWindowsScenarioStep>;

/// <summary>Waits until the player has closed all windows and the merge board, which nothing locked keeps them from.</summary>
public sealed class WaitCloseWindowsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitCloseWindowsScenarioStepData>(data, parameters)
{
    [Inject]
    private FreeScreen FreeScreen { get; set; } = null!;

    protected override void OnExecute()
    {
        if (FreeScreen.IsFreeFor(Holdings))
        {
            Complete();
        }
        else
        {
            Wait().SafeForget();
        }
    }

    private async Flow Wait()
    {
        await FreeScreen.Wait(Holdings, EndToken);
        Complete();
    }
}
