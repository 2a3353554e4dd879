using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Location;
using Game.Tags;

namespace Game.Scenario.ScenarioSteps;

public sealed class PointToEntityScenarioStepData : ScenarioStepData<PointToEntityScenarioStep>
{
    /// <summary>Whether the hand comes without a bubble.</summary>
    public bool IsSimple { get; init; }

    /// <summary>Nothing depends on it: a hand stays until the step ends.</summary>
    public bool HideAfterTap { get; init; }

    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    /// <summary>Whether an arrow comes for a while, instead of a hand that stays.</summary>
    public bool IsArrow { get; init; }

    public float ArrowDuration { get; init; } = 2.5f;

    public override bool EndsByItself => IsArrow;
}

/// <summary>Points at an object of the map.</summary>
public sealed class PointToEntityScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : PointingScenarioStep<PointToEntityScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        if (Context.FindTarget(Data.TagSelector) is not { } entity)
        {
            Complete();
            return;
        }

        var (top, middle) = (entity.GetPivot(PivotType.Top), entity.GetPivot(PivotType.Middle));
        if (Data.IsArrow)
        {
            Show(new MapArrowModel(entity, top, Data.ArrowDuration, hard: false, rotation: 0));
            WaitForArrow().SafeForget();
        }
        else if (Data.IsSimple)
        {
            Show(new TutorialHandEntityModel(entity, Data.TagSelector, middle, hard: true));
        }
        else
        {
            Show(new TutorialHandWithBubbleModel(entity, Data.TagSelector, middle, top, hard: true));
        }
    }

    private async Flow WaitForArrow()
    {
        await Flow.Delay(Data.ArrowDuration, EndToken);
        Complete();
    }
}
