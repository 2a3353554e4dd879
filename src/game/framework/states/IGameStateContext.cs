namespace Core.GameState;

/// <summary>What a state's scene offers to everyone who works in it.</summary>
public interface IGameStateContext
{
    /// <summary>Where effects of the canvas lie.</summary>
    Transform? UIEffectsContainer { get; set; }

    /// <summary>What the state is called in the statistics.</summary>
    string AnalyticsSource { get; }
}
