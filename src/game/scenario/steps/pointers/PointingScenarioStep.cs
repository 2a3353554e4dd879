/*
 * Ties a pointer to the life of a step: a subclass calls Show, and OnDispose hides the model that
 * was remembered there.
 */
using Game.Expedition.Advisor;

namespace Game.Scenario.ScenarioSteps;

/// <summary>A step whose pointer goes with it.</summary>
public abstract class PointingScenarioStep<TData>(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<TData>(data, parameters)
    where TData : ScenarioStepData
{
    private AdvisorModel? _advisorModel;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    protected void Show<TModel>(TModel model)
        where TModel : AdvisorModel
    {
        // Only the latest model is kept for OnDispose, so a step should show one.
        _advisorModel = model;
        AdvisorController.ShowMarker(model);
    }

    /// <summary>
    /// The model is still null if the step ended without a call of Show.
    /// </summary>
    protected override void OnDispose() => AdvisorController.HideMarker(_advisorModel);
}
