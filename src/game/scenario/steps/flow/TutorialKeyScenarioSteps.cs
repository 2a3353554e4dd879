using Core.PlayerProfile;
using Engine.Assets;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

/// <summary>A step about one of the moments that a player passes.</summary>
public interface ITutorialKeyStepData
{
    string TutorialKey { get; }

    /// <summary>Whether the step saves the key, or waits for it.</summary>
    bool IsSaved { get; }
}

public sealed class CheckTutorialKeyScenarioStepData : ScenarioStepData<CheckTutorialKeyScenarioStep>, ITutorialKeyStepData
{
    [field: Needed]
    public string TutorialKey { get; init; } = "";

    public bool IsSaved => false;

    public override bool EndsByItself => false;
}

/// <summary>Goes on if the player has come that far already. If not, somebody else must end it.</summary>
public sealed class CheckTutorialKeyScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<CheckTutorialKeyScenarioStepData>(data, parameters)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    protected override void OnExecute()
    {
        if (ProfileManager.Get<GameTutorialRecord>().HasKey(Data.TutorialKey))
        {
            CompleteNextFrame().SafeForget();
        }
    }

    private async Flow CompleteNextFrame()
    {
        await Flow.NextFrame(EndToken);
        Complete();
    }
}

public sealed class HasTutorialKeyScenarioStepData : ScenarioStepData<HasTutorialKeyScenarioStep>, ITutorialKeyStepData
{
    [field: Needed]
    public string TutorialKey { get; init; } = "";

    public bool IsSaved => false;
}

/// <summary>Waits until the player has come that far.</summary>
public sealed class HasTutorialKeyScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<HasTutorialKeyScenarioStepData>(data, parameters)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    protected override void OnExecute()
    {
        if (ProfileManager.Get<GameTutorialRecord>().HasKey(Data.TutorialKey))
        {
            Complete();
        }
    }

    [EventHandler(GameTutorialEvent.KEY_SAVED)]
    private void OnKeySaved(string value)
    {
        if (value == Data.TutorialKey)
        {
            Complete();
        }
    }
}

public sealed class SaveTutorialKeyScenarioStepData : ScenarioStepData<SaveTutorialKeyScenarioStep>, ITutorialKeyStepData
{
    [field: Needed]
    public string TutorialKey { get; init; } = "";

    /// <summary>Whether the key is saved when somebody else ends the step, instead of at once.</summary>
    public bool Wait { get; init; }

    public bool IsSaved => true;

    public override bool EndsByItself => !Wait;
}

/// <summary>Remembers that the player has come this far.</summary>
public sealed class SaveTutorialKeyScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<SaveTutorialKeyScenarioStepData>(data, parameters)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public override void Complete()
    {
        if (!IsDisposed)
        {
            ProfileManager.Get<GameTutorialRecord>().AddKey(Data.TutorialKey);
            Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.KEY_SAVED, Data.TutorialKey));
        }

        base.Complete();
    }

    protected override void OnExecute()
    {
        if (!Data.Wait)
        {
            Complete();
        }
    }
}
