/*
 * Puts a restriction on the map objects a selector picks when the step starts, and removes it when
 * the step is disposed. The step does not complete itself, so its length is decided from outside.
 */
using Engine.Assets;
using Game.Expedition;
using Game.Tags;

namespace Game.Scenario.ScenarioSteps;

public sealed class RestrictEntityInputScenarioStepData : ScenarioStepData<RestrictEntityInputScenarioStep>
{
    [field: Needed]
    public string Id { get; init; } = "";

    public RestrictionReason Reason { get; init; }

    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    public override bool EndsByItself => false;
}

/// <summary>Keeps the player from some objects of the map while it runs.</summary>
public sealed class RestrictEntityInputScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<RestrictEntityInputScenarioStepData>(data, parameters)
{
    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    protected override void OnExecute()
    {
        // A restriction already held under this id keeps its own reason and selector; those of
        // this step are then not applied.
        if (!RestrictionController.IsRestricted(Data.Id))
        {
            RestrictionController.SetRestriction(Data.Id, Data.Reason, Data.TagSelector);
        }
    }

    protected override void OnDispose() => RestrictionController.RemoveRestriction(Data.Id);
}
