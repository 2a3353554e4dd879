using Game.Expedition.Advisor;
using Game.Tutorial.Utils;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class MergeItemsScenarioStepData : ItemScenarioStepData<MergeItemsScenarioStep>
{
    public float Rotation { get; init; }

    /// <summary>Whether the second piece is one that lies in a net.</summary>
    public bool WithLocker { get; init; }

    public override bool EndsByItself => false;
}

/// <summary>A hand shows a merge, and meanwhile the player can do no other.</summary>
public sealed class MergeItemsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<MergeItemsScenarioStepData>(data, parameters)
{
    private IDisposable? _merge;

    [Inject]
    private GuidedMerge GuidedMerge { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute() => _merge = GuidedMerge.Show(this, Data.Reference, Data.WithLocker, Data.Rotation);

    protected override void OnDispose()
    {
        _merge?.Dispose();
        Dispatcher.Dispatch(new TutorialHandEvent(TutorialHandEvent.HIDE));
    }
}
