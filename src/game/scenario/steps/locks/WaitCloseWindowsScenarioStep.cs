namespace Game.Scenario.ScenarioSteps;

public sealed class WaitCloseWindowsScenarioStepData : ScenarioStepData<WaitCloseWindowsScenarioStep>;

/// <summary>Waits until the player has closed all windows and the merge board, which nothing locked keeps them from.</summary>
public sealed class WaitCloseWindowsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters, Container container)
    : ScenarioStep<WaitCloseWindowsScenarioStepData>(data, parameters)
{
    private readonly FreeScreen _freeScreen = container.Create<FreeScreen>();

    protected override void OnExecute()
    {
        if (_freeScreen.IsFree)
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
        await _freeScreen.Wait(EndToken);
        Complete();
    }
}
