using Game.Expedition.Entities;

namespace Game.Expedition.Features.Interaction.Events;

/// <summary>The player has given one piece of an object's price.</summary>
public sealed class InteractionEvent(string type, IEntity entity, Func<Flow>? animationSource = null) : Event(type)
{
    public const string FILL = "InteractionEvent.FILL";

    /// <summary>It was the last one.</summary>
    public const string READY = "InteractionEvent.READY";

    public IEntity Entity { get; } = entity;

    /// <summary>Ends when the piece has arrived.</summary>
    public Flow AnimationSource => animationSource?.Invoke() ?? Flow.Completed;
}
