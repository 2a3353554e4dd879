using Core.GameState;

namespace Game.Core;

public sealed class CoreStateContext : IGameStateContext
{
    public Transform? UIEffectsContainer { get; set; }

    public string AnalyticsSource => "core";
}
