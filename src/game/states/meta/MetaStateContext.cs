using Core.GameState;

namespace Game.Meta;

public sealed class MetaStateContext : IGameStateContext
{
    public Transform? UIEffectsContainer { get; set; }

    public string AnalyticsSource => "meta";
}
