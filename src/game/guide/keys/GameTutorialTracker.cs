using Core.Analytics;

namespace Game.Tutorial;

/// <summary>Reports how far players come in tutorials.</summary>
public sealed class GameTutorialTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    /// <summary>Reports a step; one without a name isn't reported.</summary>
    public void Track(string? stepId)
    {
        if (!string.IsNullOrWhiteSpace(stepId))
        {
            KTS.LogEvent("tutorial", new() { ["step"] = stepId });
        }
    }
}
