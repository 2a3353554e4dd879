using Core.UI.Components.Window;
using Game.Module.Tutorial.Triggers;

namespace Game.Scenario.ScenarioSteps;

public sealed class ShowVeilScenarioStepData : ScenarioStepData<ShowVeilScenarioStep>
{
    /// <summary>Whether the veil comes or goes.</summary>
    public bool Status { get; init; } = true;

    /// <summary>Whether the scenario goes on at once, and leaves the veil to a later step.</summary>
    public bool IsInstant { get; init; }

    public bool Transparent { get; init; }

    public override bool EndsByItself => IsInstant;
}

/// <summary>Covers the whole screen, so that the player can touch nothing. No veil outlives its scenario.</summary>
public sealed class ShowVeilScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ShowVeilScenarioStepData>(data, parameters)
{
    private IDisposable? _veil;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    protected override void OnExecute()
    {
        if (Data.Status)
        {
            _veil = WindowManager.ShowVeil(Data.Transparent, Holdings);
        }
        else
        {
            WindowManager.Hide<FullVeilWindow>();
        }

        if (Data.IsInstant)
        {
            if (_veil is not null)
            {
                Holdings.Add(typeof(FullVeilWindow), _veil);
                _veil = null;
            }

            Complete();
        }
    }

    protected override void OnDispose() => _veil?.Dispose();
}
