/*
 * Shows a hand or an arrow at an element of the canvas that is named by its anchor. The data picks
 * the pointer, and the step passes the matching model to Show of its base class, which also takes
 * it away on disposal. Nothing here calls Complete, so something else has to end the step, even
 * after an arrow's time is up.
 */
using Engine.Assets;
using Game.Expedition.Advisor;

namespace Game.Scenario.ScenarioSteps;

public enum Pointer
{
    Hand = 0,
    Arrow = 1,
}

public sealed class PointToUiScenarioStepData : ScenarioStepData<PointToUiScenarioStep>, IAnchorStepData
{
    /// <summary>
    /// Data that leaves this out gets the hand, whose value is 0.
    /// </summary>
    public Pointer Pointer { get; init; }

    [field: Needed]
    public string Anchor { get; init; } = "";

    /// <summary>In degrees.</summary>
    public float Rotation { get; init; }

    /// <summary>Whether an arrow stays as long as the step.</summary>
    public bool Infinite { get; init; }

    /// <summary>How long an arrow stays otherwise.</summary>
    public float Duration { get; init; } = 5;

    public IEnumerable<string> Anchors => [Anchor];

    public override bool EndsByItself => false;
}

/// <summary>Points at an element of the canvas.</summary>
public sealed class PointToUiScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : PointingScenarioStep<PointToUiScenarioStepData>(data, parameters)
{
    protected override void OnExecute()
    {
        if (Data.Pointer == Pointer.Hand)
        {
            // Duration and Infinite play no part here; they only reach the arrow.
            Show(TutorialUiHandModel.CreateObsolete(this, Data.Anchor, Data.Rotation, hard: true));
        }
        else
        {
            Show(new UIArrowModel(this, Data.Anchor, Data.Rotation, Data.Duration, hard: true, Data.Infinite));
        }
    }
}
